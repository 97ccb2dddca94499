namespace Brask.Simulation.BehaviourTrees;

public static class SimBlackboardKeys
{
    /// <summary>The agent that owns the tree.</summary>
    public const string AgentId = "AgentId";

    /// <summary>The agent that a target finder chose.</summary>
    public const string TargetId = "TargetId";
}
