using Brask.Pellam.RuleTrees;
using Brask.Pellam.TriggerSystem;
using Brask.Simulation;

namespace Brask.Gameplay.Combat.TriggerSystem;

/// <summary>The names that the rule tree of a battle's trigger volume can test.</summary>
public sealed class CombatTriggerRuleParams : TriggerRuleParams
{
    [RuleParam(typeof(SimMercAgentRegisters.AITypes))] public const string AIType = "AIType";
    [RuleParam(typeof(TriggerParams.Status))] public const string Status = "Status";
}
