/*
 * Names the parameters shared by the events of a source and gives the type of each. The class has
 * no InputEvent attribute of its own; BaseGameEventParams and BaseSimEventParams attach it to
 * their sources. RuleResolver writes the two execution counts before it evaluates each candidate.
 */
using Brask.Gameplay.Combat;
using Brask.Pellam.RuleTrees;
using Brask.Simulation;

namespace Brask.Pellam.FirstResponder;

/// <summary>The rule parameters that describe an event's target.</summary>
public class BaseEventParams
{
    /// <summary>
    /// The constant's text is the key of the parameter in the cache and in the values of an input,
    /// so changing it breaks lookups by the former text.
    /// </summary>
    [RuleParam(typeof(SimAgentRegisters.AgentTypes))] public const string AgentType = "AgentType";
    [RuleParam(typeof(SimMercAgentRegisters.AITypes))] public const string AIType = "AIType";
    [RuleParam(typeof(SimMercAgentRegisters.RangeTypes))] public const string AgentAttackRange = "AgentAttackRange";
    /// <summary>
    /// EnumAsString means that a rule is offered the enum's names as values, not its members, so
    /// renaming a member changes the value.
    /// </summary>
    [RuleParam(typeof(CombatActor.RIG_TYPES_ENUM), FieldType.EnumAsString)] public const string RigType = "RigType";
    [RuleParam(typeof(CombatActor.AFFINITY_TYPES_ENUM))] public const string Affinity = "Affinity";
    [RuleParam(typeof(CombatActor.WEAPON_TYPES_ENUM), FieldType.EnumAsString)] public const string Weapon = "Weapon";
    [RuleParam(typeof(CombatActor.INTERACT_TYPES_ENUM), FieldType.EnumAsString)] public const string Interact = "Interact";
    [RuleParam(typeof(CombatActor.GROUP_TYPES_ENUM), FieldType.EnumAsString)] public const string Group = "Group";
    [RuleParam(typeof(CombatActor.RACE_TYPES_ENUM), FieldType.EnumAsString)] public const string Race = "Race";
    [RuleParam(typeof(SimAgentRegisters.Teams))] public const string Team = "Team";
    [RuleParam(typeof(bool))] public const string DestoyOnAgentDeath = "DestoyOnAgentDeath";

    /// <summary>In percent.</summary>
    [RuleParam(typeof(int))] public const string AgentHealth = "AgentHealth";

    /// <summary>How often the response has run in this battle.</summary>
    [RuleParam(typeof(int))] public const string ExecutionCount = "ExecutionCount";

    /// <summary>The same for this target alone.</summary>
    [RuleParam(typeof(int))] public const string ExecutionCountPerTarget = "ExecutionCountPerTarget";
}
