/*
 * Remembers in currentIndex the child that returned Running, so the next tick resumes there and
 * doesn't repeat the children that failed before it. A success or the end of the list sets it back
 * to 0.
 */
namespace Brask.Simulation.BehaviourTrees;

/// <summary>Runs its children in order until one succeeds.</summary>
public sealed class SelectorNode : CompositeNode
{
    private int currentIndex;

    public SelectorNode()
    {
    }

    private SelectorNode(SelectorNode source)
    {
        // A clone taken in mid-run goes on at the same child.
        currentIndex = source.currentIndex;
        CloneChildren(source, this);
    }

    public override Status Tick(BehaviourTree tree)
    {
        // Without this check an empty selector would return the Failure set below.
        if (children.Count == 0)
            return Status.Success;
        var result = Status.Failure;
        while (currentIndex < children.Count)
        {
            result = children[currentIndex].Tick(tree);
            if (result == Status.Running)
                return result;
            if (result == Status.Success)
                break;
            currentIndex++;
        }
        currentIndex = 0;
        return result;
    }

    public override IBehaviourTreeNode Clone() => new SelectorNode(this);
}
