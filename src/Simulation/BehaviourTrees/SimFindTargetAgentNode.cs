/*
 * Tick gets the candidates from the SimBehaviourTree that Init stored, GetScore turns TargetMode
 * into a number where higher is better, and FindBest keeps the highest. The winner's id stays on
 * the blackboard for later readers, even if a later node of the tree fails. Init must run before
 * Tick, also on a clone, which drops its tree.
 */
namespace Brask.Simulation.BehaviourTrees;

/// <summary>Chooses one of its targets and writes it to the blackboard. A single target is taken whatever it is like.</summary>
public sealed class SimFindTargetAgentNode : IBehaviourTreeNode, IBehaviourTreeInitializableNode
{
    public enum Mode
    {
        LowestHP = 0,
        HighestHP = 1,
        HighestDebuff = 2,
    }

    private SimBehaviourTree? simTree;

    public SimAIUtils.AITarget Target { get; init; }
    public Mode TargetMode { get; init; }
    public string BbAgentId { get; init; } = SimBlackboardKeys.AgentId;
    public string BbTargetId { get; init; } = SimBlackboardKeys.TargetId;

    public void Init(BehaviourTree tree) => simTree = (SimBehaviourTree)tree;

    public Status Tick(BehaviourTree tree)
    {
        var targets = simTree!.GetTargets(Target, BbAgentId);
        // With no targets, or several without a score, the node fails and the blackboard keeps its
        // earlier value.
        if ((targets.Count == 1 ? targets[0] : FindBest(targets)) is not { } chosen)
            return Status.Failure;
        tree.Blackboard.SetValue(BbTargetId, chosen.AgentID);
        return Status.Success;
    }

    // The first of equals stays.
    private SimAgent? FindBest(List<SimAgent> targets)
    {
        SimAgent? best = null;
        int bestScore = 0;
        foreach (var target in targets)
        {
            // The check of best lets the first scored target in, since LowestHP scores can lie
            // below the initial 0. Health of 70, 30 and 30 scores -70, -30 and -30: the second
            // replaces the first, and the third changes nothing.
            if (GetScore(target) is not { } score || (best is not null && score <= bestScore))
                continue;
            best = target;
            bestScore = score;
        }
        return best;
    }

    /// <summary>
    /// Null leaves a target out, as HighestDebuff does with inactive agents. An active one without
    /// debuffs scores 0 and can still be chosen.
    /// </summary>
    private int? GetScore(SimAgent target) => TargetMode switch
    {
        Mode.LowestHP => -target.Registers.HealthPercent,
        Mode.HighestHP => target.Registers.HealthPercent,
        _ => target.Registers is SimMercAgentRegisters { Active: true } registers
            ? registers.PropEffects.GetEffectTypeCount(SimPropertyEffectData.EffectTypes.DEBUFF)
            : null,
    };

    public IBehaviourTreeNode Clone()
    {
        var clone = (SimFindTargetAgentNode)MemberwiseClone();
        clone.simTree = null;
        return clone;
    }

    public override string ToString() => $"[SimFindTargetAgentNode] target={Target}, mode={TargetMode}";
}
