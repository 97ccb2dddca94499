namespace Brask.Simulation.BehaviourTrees;

/// <summary>Changes the result of one child, the one added last.</summary>
public abstract class DecoratorNode : IBehaviourTreeParentNode
{
    protected readonly List<IBehaviourTreeNode> children = new(1);

    public virtual List<IBehaviourTreeNode> GetChildren() => children;

    public virtual void AddChild(IBehaviourTreeNode child) => children.Insert(0, child);

    public abstract Status Tick(BehaviourTree tree);

    public abstract IBehaviourTreeNode Clone();
}
