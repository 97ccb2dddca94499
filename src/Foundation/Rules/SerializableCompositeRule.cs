namespace Brask.Pellam.RuleTrees;

/// <summary>The stored form of a <see cref="CompositeRule"/>, which refers to its children by id.</summary>
public sealed class SerializableCompositeRule
{
    public int id;
    public CompositeRule.LogicOp logicOp;
    public List<int> childrenIds = [];
}
