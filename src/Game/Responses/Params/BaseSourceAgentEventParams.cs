/*
 * Names the parameters that describe the agent behind an event, apart from those of its target.
 * CombatHealEventParams and CombatHitEventParams derive from it, and each names its own event,
 * because the InputEvent attribute is not inherited. The prefix keeps the keys distinct from those
 * in BaseEventParams.
 */
using Brask.Gameplay.Combat;
using Brask.Pellam.RuleTrees;
using Brask.Simulation;

namespace Brask.Pellam.FirstResponder;

/// <summary>The rule parameters that describe an event's source.</summary>
public class BaseSourceAgentEventParams
{
    [RuleParam(typeof(SimMercAgentRegisters.AITypes))] public const string SourceAIType = "SourceAIType";
    [RuleParam(typeof(SimMercAgentRegisters.RangeTypes))] public const string SourceAgentAttackRange = "SourceAgentAttackRange";
    [RuleParam(typeof(CombatActor.RIG_TYPES_ENUM), FieldType.EnumAsString)] public const string SourceRigType = "SourceRigType";
    [RuleParam(typeof(CombatActor.AFFINITY_TYPES_ENUM))] public const string SourceAffinity = "SourceAffinity";
    [RuleParam(typeof(CombatActor.WEAPON_TYPES_ENUM), FieldType.EnumAsString)] public const string SourceWeapon = "SourceWeapon";
    [RuleParam(typeof(SimAgentRegisters.Teams))] public const string SourceTeam = "SourceTeam";
}
