namespace Engine;

/// <summary>A comparison of a parameter with a value.</summary>
/// <param name="Parameter">The parameter's index.</param>
internal readonly record struct TransitionCondition(int Parameter, Relation Relation, float Value)
{
    public bool IsMet(float value) => Relation switch
    {
        Relation.Equal => value == Value,
        Relation.Unequal => value != Value,
        Relation.Greater => value > Value,
        _ => value < Value,
    };
}
