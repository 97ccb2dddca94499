namespace Brask.Simulation;

/// <summary>Orders the leader, and on the second time the party, to attack an agent.</summary>
public sealed class SimCommand_PlayerTarget : SimSystemCommand
{
    [JsonProperty("target_id")] public int TargetId;

    public SimCommand_PlayerTarget()
    {
    }

    public SimCommand_PlayerTarget(int tick, int team, int targetId) : base(tick, team) => TargetId = targetId;

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim)
    {
        if (sim.AgentController.GetLeaderAgentRegForTeam(Team) is { } leader)
            sim.AITargetController.AssignLeaderTarget(leader, TargetId, true);
    }
}
