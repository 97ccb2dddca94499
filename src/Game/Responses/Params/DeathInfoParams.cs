using Brask.Pellam.RuleTrees;
using Brask.Simulation;

namespace Brask.Pellam.FirstResponder;

[InputEvent(typeof(SimEventInputter), (int)SimEventTypes.DEATH)]
public sealed class DeathInfoParams
{
    [RuleParam(typeof(string))] public const string DeathBySkillId = "DeathBySkillId";

    /// <summary>All living agents on the player's side, summons included.</summary>
    [RuleParam(typeof(int))] public const string ActiveAgentsOnPlayerTeam = "ActiveAgentsOnPlayerTeam";
}
