namespace Brask.Simulation.BehaviourTrees;

/// <summary>A node that takes services from its tree's owner before the first tick.</summary>
public interface IBehaviourTreeInitializableNode
{
    void Init(BehaviourTree tree);
}
