/*
 * Gives the combat heal event the parameters of its source agent.
 */
using Brask.Events;

namespace Brask.Pellam.FirstResponder;

[InputEvent(typeof(GameEventInputter), GameEventsConstants.ON_COMBAT_HEAL)]
public sealed class CombatHealEventParams : BaseSourceAgentEventParams;
