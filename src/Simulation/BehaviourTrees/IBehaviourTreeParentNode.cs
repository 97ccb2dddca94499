/*
 * Lets traversal and cloning reach a node's children, whatever its kind.
 */
namespace Brask.Simulation.BehaviourTrees;

public interface IBehaviourTreeParentNode : IBehaviourTreeNode
{
    List<IBehaviourTreeNode> GetChildren();

    void AddChild(IBehaviourTreeNode child);
}
