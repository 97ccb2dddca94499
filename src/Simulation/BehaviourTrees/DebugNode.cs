/*
 * Returns its status field on each tick; the message has no influence on the result.
 */
namespace Brask.Simulation.BehaviourTrees;

public sealed class DebugNode(string message, Status status) : IBehaviourTreeNode
{
    public string message = message;
    public Status status = status;

    public Status Tick(BehaviourTree tree) => status;

    public IBehaviourTreeNode Clone() => new DebugNode(message, status);
}
