/*
 * Swaps the success and failure of its child and passes Running through, since an unfinished child
 * has no result to swap.
 */
namespace Brask.Simulation.BehaviourTrees;

public sealed class NegationNode : DecoratorNode
{
    public override Status Tick(BehaviourTree tree)
    {
        // A missing child is a plain failure, not a negated one.
        if (children.Count == 0)
            return Status.Failure;
        return children[0].Tick(tree) switch
        {
            Status.Failure => Status.Success,
            Status.Success => Status.Failure,
            var running => running,
        };
    }

    public override IBehaviourTreeNode Clone() => CompositeNode.CloneChildren(this, new NegationNode());
}
