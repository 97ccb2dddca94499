/*
 * Copies facts about an event's target and source into its parameter values. Input calls the two
 * entry methods after the source has set the agents and before the record is queued, so the values
 * show the moment of the event even if it has to wait. A fact is added only when the agent, actor
 * or data behind it exists; otherwise its key is left out.
 */
using Brask.Gameplay.Combat;
using Brask.Pellam.RuleTrees;
using Brask.Simulation;

namespace Brask.Pellam.FirstResponder;

// The rule parameters that describe an event's target and source.
public sealed partial class EventInputter
{
    private static void DecorateAgentParams(EventInput input)
    {
        var values = input.parameters;
        if (input.targetSimAgent?.Registers is { } registers)
            values.AddValueInt(BaseEventParams.Team, registers.Team);
        // The team is added for any registers, but the values below need those of a mercenary.
        if (input.targetSimAgent?.Registers is SimMercAgentRegisters merc)
        {
            long maxHealth = merc.StatsData.Health;
            values.AddValueInt(BaseEventParams.AgentType, (int)merc.AgentType);
            values.AddValueInt(BaseEventParams.AIType, (int)merc.AIType);
            values.AddValueInt(BaseEventParams.AgentAttackRange, (int)merc.RangeType);
            // Whole percent, rounded down: 45 of 60 gives 75 and 1 of 300 gives 0. The long factor
            // keeps the product from overflowing an int, and a maximum of 0 gives 0 instead of a
            // division by zero.
            values.AddValueInt(BaseEventParams.AgentHealth, maxHealth == 0 ? 0 : (int)(merc.Health * 100L / maxHealth));
        }
        if (input.targetCombatActor is { } actor)
            DecorateActorParams(values, actor);
    }

    private static void DecorateActorParams(RuleParamValues values, CombatActor actor)
    {
        if (actor.MercenaryData is { } unit)
        {
            values.AddValueString(BaseEventParams.RigType, unit.RigType);
            values.AddValueString(BaseEventParams.Weapon, unit.WeaponType);
            values.AddValueInt(BaseEventParams.Affinity, (int)unit.Affinity);
            values.AddValueString(BaseEventParams.Group, unit.Group);
            values.AddValueString(BaseEventParams.Race, unit.Race);
        }
        if (actor.AnimControl is { } animator)
            values.AddValueBool(BaseEventParams.DestoyOnAgentDeath, animator.DestroyOnDeath);
        if (actor.InteractableData is { } interactable)
            values.AddValueString(BaseEventParams.Interact, interactable.Group);
    }

    /// <summary>
    /// Uses separate keys, so the source's values can stand beside the target's in one set.
    /// </summary>
    private static void DecorateSourceAgentEventParams(EventInput input)
    {
        var values = input.parameters;
        if (input.sourceSimAgent?.Registers is { } registers)
            values.AddValueInt(BaseSourceAgentEventParams.SourceTeam, registers.Team);
        if (input.sourceSimAgent?.Registers is SimMercAgentRegisters merc)
        {
            values.AddValueInt(BaseSourceAgentEventParams.SourceAIType, (int)merc.AIType);
            values.AddValueInt(BaseSourceAgentEventParams.SourceAgentAttackRange, (int)merc.RangeType);
        }
        if (input.sourceCombatActor?.MercenaryData is { } unit)
        {
            values.AddValueString(BaseSourceAgentEventParams.SourceRigType, unit.RigType);
            values.AddValueString(BaseSourceAgentEventParams.SourceWeapon, unit.WeaponType);
            values.AddValueInt(BaseSourceAgentEventParams.SourceAffinity, (int)unit.Affinity);
        }
    }
}
