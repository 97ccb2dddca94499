using Brask.Pellam.RuleTrees;

namespace Brask.Gameplay.Combat.TriggerSystem;

/// <summary>The names that the rule tree of any trigger can test.</summary>
public class TriggerRuleParams
{
    /// <summary>How often the trigger has passed before.</summary>
    [RuleParam(typeof(int))] public const string ExecutionCount = "ExecutionCount";
}
