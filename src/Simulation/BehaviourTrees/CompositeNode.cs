/*
 * Holds an ordered list of children for nodes that combine several results; subclasses decide in
 * Tick which of them run.
 */
namespace Brask.Simulation.BehaviourTrees;

public abstract class CompositeNode : IBehaviourTreeParentNode
{
    protected readonly List<IBehaviourTreeNode> children = [];

    public virtual List<IBehaviourTreeNode> GetChildren() => children;

    public virtual void AddChild(IBehaviourTreeNode child) => children.Add(child);

    public abstract Status Tick(BehaviourTree tree);

    public abstract IBehaviourTreeNode Clone();

    /// <summary>
    /// Clones each child and adds it through AddChild, so the clone's own AddChild decides the
    /// order.
    /// </summary>
    public static IBehaviourTreeParentNode CloneChildren(IBehaviourTreeParentNode source, IBehaviourTreeParentNode clone)
    {
        foreach (var child in source.GetChildren())
            clone.AddChild(child.Clone());
        return clone;
    }
}
