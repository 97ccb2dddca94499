/*
 * Holds a condition that comes from ParseCondition or else from Stat, OpType and Value. Tick asks
 * the SimBehaviourTree for the targets, reduces several of them to one number with Calculate and
 * evaluates the condition. Init must come before Tick; a clone keeps the condition but drops the
 * tree, so it needs an Init of its own.
 */
namespace Brask.Simulation.BehaviourTrees;

/// <summary>Compares the health of its targets with a limit.</summary>
public sealed class SimCheckAgentStatNode : IBehaviourTreeNode, IBehaviourTreeInitializableNode
{
    public enum CalculationMethod
    {
        Average = 0,
        Min = 1,
        Max = 2,
    }

    private SimConditional.Condition? condition;
    private SimBehaviourTree? simTree;

    // The condition field by field, for nodes that parse none.
    public int Value { get; init; }
    public string Stat { get; init; } = "";
    public SimConditional.Op OpType { get; init; }

    public SimAIUtils.AITarget Target { get; init; }

    /// <summary>How several targets become one value.</summary>
    public CalculationMethod Calculation { get; init; }

    public string BbAgentId { get; init; } = SimBlackboardKeys.AgentId;

    /// <returns>False when the text is no condition.</returns>
    public bool ParseCondition(string data, string? statOverride = null)
    {
        condition = SimConditional.ParseCondition(data);
        // Swaps only the stat; operator and limit stay as they were read.
        if (condition is not null && statOverride is not null)
            condition = condition with { stat = statOverride };
        return condition is not null;
    }

    public void Init(BehaviourTree tree)
    {
        simTree = (SimBehaviourTree)tree;
        // A parsed condition wins; the fields count only when there is none.
        condition ??= new(Stat, OpType, Value);
    }

    public Status Tick(BehaviourTree tree)
    {
        var targets = simTree!.GetTargets(Target, BbAgentId);
        // No targets means failure whatever the operator. A single target is evaluated directly,
        // so Calculation plays no part.
        bool holds = targets.Count switch
        {
            0 => false,
            1 => condition!.Evaluate(targets[0]),
            _ => condition!.Evaluate(Calculate(targets)),
        };
        return holds ? Status.Success : Status.Failure;
    }

    private int Calculate(List<SimAgent> targets)
    {
        int sum = 0;
        int min = int.MaxValue;
        int max = int.MinValue;
        foreach (var target in targets)
        {
            int value = condition!.GetValue(target, out _);
            sum += value;
            min = Math.Min(min, value);
            max = Math.Max(max, value);
        }
        // The average is an integer division that drops the remainder: 40 and 45 give 85 / 2 = 42,
        // which still meets '<43'. Tick calls this for two or more targets, so the divisor isn't
        // 0.
        return Calculation switch
        {
            CalculationMethod.Min => min,
            CalculationMethod.Max => max,
            _ => sum / targets.Count,
        };
    }

    public IBehaviourTreeNode Clone()
    {
        var clone = (SimCheckAgentStatNode)MemberwiseClone();
        clone.simTree = null;
        return clone;
    }

    public override string ToString() => $"[CheckAgentStatNode] condition={condition}, target={Target}";
}
