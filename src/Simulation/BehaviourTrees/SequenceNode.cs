/*
 * Remembers in currentIndex the child that returned Running: if child 0 succeeds and child 1 runs
 * on, the next tick starts at child 1. A failure or the end of the list sets it back to 0.
 */
namespace Brask.Simulation.BehaviourTrees;

/// <summary>Runs its children in order until one fails.</summary>
public sealed class SequenceNode : CompositeNode
{
    private int currentIndex;

    public SequenceNode()
    {
    }

    private SequenceNode(SequenceNode source)
    {
        currentIndex = source.currentIndex;
        CloneChildren(source, this);
    }

    public override Status Tick(BehaviourTree tree)
    {
        // This start value makes an empty sequence succeed.
        var result = Status.Success;
        while (currentIndex < children.Count)
        {
            result = children[currentIndex].Tick(tree);
            if (result == Status.Running)
                return result;
            if (result == Status.Failure)
                break;
            currentIndex++;
        }
        currentIndex = 0;
        return result;
    }

    public override IBehaviourTreeNode Clone() => new SequenceNode(this);
}
