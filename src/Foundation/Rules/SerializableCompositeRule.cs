namespace Brask.Pellam.RuleTrees;

/// <summary>A <see cref="CompositeRule"/> as it is stored: its children stand by id.</summary>
public sealed class SerializableCompositeRule
{
    public int id;
    public CompositeRule.LogicOp logicOp;
    public List<int> childrenIds = [];
}
