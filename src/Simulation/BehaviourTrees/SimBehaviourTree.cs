namespace Brask.Simulation.BehaviourTrees;

/// <summary>A skill's condition tree, bound to its battle.</summary>
public sealed class SimBehaviourTree : BehaviourTree
{
    private readonly List<SimAgent> targetAgentsCache = new(12);

    public SimBehaviourTree(SimSystem sim) => Sim = sim;

    /// <summary>Takes over the nodes of a tree that nobody else ticks.</summary>
    public SimBehaviourTree(SimSystem sim, BehaviourTree tree)
        : this(sim)
    {
        Name = tree.Name;
        SetRoot(tree.Root);
    }

    public SimSystem Sim { get; }

    /// <summary>The agents that a node looks at, seen from the tree's owner. The next call refills the list.</summary>
    public List<SimAgent> GetTargets(SimAIUtils.AITarget target, string ownerKey)
    {
        targetAgentsCache.Clear();
        if (Sim.GetAgentFromID(Blackboard.GetValueInt(ownerKey)) is { } owner)
            SimAIUtils.GetTargets(Sim, target, owner, targetAgentsCache);
        return targetAgentsCache;
    }
}
