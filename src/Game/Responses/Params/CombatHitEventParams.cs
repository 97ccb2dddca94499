/*
 * Gives the combat hit event the parameters of its source agent and adds the ids of skill and
 * effect.
 */
using Brask.Events;
using Brask.Pellam.RuleTrees;

namespace Brask.Pellam.FirstResponder;

[InputEvent(typeof(GameEventInputter), GameEventsConstants.ON_COMBAT_HIT)]
public sealed class CombatHitEventParams : BaseSourceAgentEventParams
{
    [RuleParam(typeof(string))] public const string SkillId = "SkillId";
    [RuleParam(typeof(string))] public const string EffectId = "EffectId";
}
