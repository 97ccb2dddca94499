namespace Brask.Simulation.BehaviourTrees;

public interface IBehaviourTreeNode
{
    Status Tick(BehaviourTree tree);

    /// <summary>A node of the same kind with the same settings; parents clone their children too.</summary>
    IBehaviourTreeNode Clone();
}
