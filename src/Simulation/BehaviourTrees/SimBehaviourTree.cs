namespace Brask.Simulation.BehaviourTrees;

/// <summary>A skill's condition tree, bound to its battle.</summary>
public sealed class SimBehaviourTree : BehaviourTree
{
    public SimBehaviourTree(SimSystem sim) => Sim = sim;

    /// <summary>Takes over the nodes of a tree that nobody else ticks.</summary>
    public SimBehaviourTree(SimSystem sim, BehaviourTree tree)
        : this(sim)
    {
        Name = tree.Name;
        SetRoot(tree.Root);
    }

    public SimSystem Sim { get; }

    /// <summary>Scratch space of the check nodes.</summary>
    public List<SimAgent> targetAgentsCache = new(12);
}
