namespace Engine;

/// <summary>What a parameter must be.</summary>
/// <param name="Parameter">Its place.</param>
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
