/*
 * Returns its status field on each tick; unless set, that is Success, the enum's 0.
 */
namespace Brask.Simulation.BehaviourTrees;

public sealed class StatusNode : IBehaviourTreeNode
{
    public Status status;

    public Status Tick(BehaviourTree tree) => status;

    public IBehaviourTreeNode Clone() => new StatusNode { status = status };
}
