using Brask.Events;
using Brask.Pellam.RuleTrees;

namespace Brask.Pellam.FirstResponder;

[InputEvent(typeof(GameEventInputter), GameEventsConstants.ON_COMBAT_AGENT_DIE)]
public sealed class AgentDieParams
{
    /// <summary>The heroes that the player can still control.</summary>
    [RuleParam(typeof(int))] public const string ActiveAgentsOnPlayerTeam = "ActiveAgentsOnPlayerTeam";
}
