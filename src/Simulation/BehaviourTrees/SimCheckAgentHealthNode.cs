namespace Brask.Simulation.BehaviourTrees;

/// <summary>Compares the health percentage of its first target with a limit. For trees that are built by hand.</summary>
public sealed class SimCheckAgentHealthNode(string name, int health, SimConditional.Op opType, SimAIUtils.AITarget target)
    : IBehaviourTreeNode, IBehaviourTreeInitializableNode
{
    private SimBehaviourTree? simTree;

    public void Init(BehaviourTree tree) => simTree = (SimBehaviourTree)tree;

    public Status Tick(BehaviourTree tree) =>
        simTree!.GetTargets(target, SimBlackboardKeys.AgentId) is [var first, ..]
        && SimConditional.Condition.Evaluate(first.Registers.HealthPercent, health, opType)
            ? Status.Success
            : Status.Failure;

    public IBehaviourTreeNode Clone() => new SimCheckAgentHealthNode(name, health, opType, target);

    public override string ToString() => $"{base.ToString()} [{name}]";
}
