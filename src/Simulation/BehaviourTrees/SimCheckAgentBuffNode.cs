/*
 * Gets its targets from the SimBehaviourTree that Init stored, counts those with an effect of
 * EffectType and checks the count as Owner demands. Init must run before Tick, and a clone needs
 * an Init of its own because it drops the tree.
 */
namespace Brask.Simulation.BehaviourTrees;

/// <summary>Looks for effects of one type on its targets.</summary>
public sealed class SimCheckAgentBuffNode : IBehaviourTreeNode, IBehaviourTreeInitializableNode
{
    /// <summary>How many of the targets have to carry the effect.</summary>
    public enum OwnerType
    {
        Nobody = 0,
        Everybody = 1,
        Anybody = 2,
    }

    private SimBehaviourTree? simTree;

    public SimAIUtils.AITarget Target { get; init; }
    public SimPropertyEffectData.EffectTypes EffectType { get; init; }
    public OwnerType Owner { get; init; }
    public string BbAgentId { get; init; } = SimBlackboardKeys.AgentId;

    public void Init(BehaviourTree tree) => simTree = (SimBehaviourTree)tree;

    public Status Tick(BehaviourTree tree)
    {
        var targets = simTree!.GetTargets(Target, BbAgentId);
        // An empty list fails in every mode, even Nobody, which would otherwise hold for a count
        // of 0.
        if (targets.Count == 0)
            return Status.Failure;
        int count = 0;
        foreach (var target in targets)
        {
            // Targets with other registers count as lacking the effect, so one of them makes
            // Everybody fail.
            if (target.Registers is SimMercAgentRegisters registers && registers.PropEffects.HasEffectType(EffectType))
                count++;
        }
        // With 2 of 3 targets affected, Anybody holds, while Nobody and Everybody fail.
        bool holds = Owner switch
        {
            OwnerType.Nobody => count == 0,
            OwnerType.Anybody => count > 0,
            _ => count == targets.Count,
        };
        return holds ? Status.Success : Status.Failure;
    }

    public IBehaviourTreeNode Clone()
    {
        var clone = (SimCheckAgentBuffNode)MemberwiseClone();
        clone.simTree = null;
        return clone;
    }

    public override string ToString() => $"[CheckAgentBuffNode] effectType={EffectType}, target={Target}";
}
