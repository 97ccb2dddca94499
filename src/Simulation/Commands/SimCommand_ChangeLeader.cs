/*
 * Asks the agent controller to make another member of the team its leader.
 */
namespace Brask.Simulation;

public sealed class SimCommand_ChangeLeader : SimSystemCommand
{
    /// <summary>
    /// Stays -1 if the record holds no index, and is handed on unchanged.
    /// </summary>
    [JsonProperty("teamIndex")] public int teamIndex = -1;

    public SimCommand_ChangeLeader()
    {
    }

    public SimCommand_ChangeLeader(int tick, int team, int teamIndex) : base(tick, team) => this.teamIndex = teamIndex;

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim) => sim.AgentController.ChangeLeader(Team, teamIndex);
}
