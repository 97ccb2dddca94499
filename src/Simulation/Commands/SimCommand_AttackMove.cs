/*
 * Pushes the team's leader forward by the speed of the current combo step, unless the combat
 * target is already in reach.
 */
namespace Brask.Simulation;

/// <summary>The leader's step forward in a combo.</summary>
public sealed class SimCommand_AttackMove : SimSystemCommand
{
    public SimCommand_AttackMove()
    {
    }

    public SimCommand_AttackMove(int tick) : base(tick)
    {
    }

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim)
    {
        if (sim.AgentController.GetLeaderAgentRegForTeam(Team) is not { } leader)
            return;
        // The combo key joins skill and step: skill "slash" at step 2 gives "slash_2".
        var combo = sim.GameDataProvider.GetComboData($"{leader.SkillLoadout.AttackSkillID}_{leader.AttackSkillCombo}");
        if (combo is not { MoveSpeed: > 0 } || TargetInReach(sim, leader) || sim.TicksPerSecond == 0)
            return;
        // Turns speed per second into speed per tick: 300 at 30 ticks per second gives 10. The
        // check above keeps the divisor from being 0.
        leader.ApplyForwardForce(combo.MoveSpeed / sim.TicksPerSecond);
    }

    /// <summary>
    /// Without a target this is false, so the leader still steps forward.
    /// </summary>
    private static bool TargetInReach(SimSystem sim, SimMercAgentRegisters leader) =>
        sim.GetAgentRegFromID(leader.CombatTargetID) is { } target
        && leader.CombatTargetDistance <= leader.GetRangeFor(target) + leader.RangeThreshold;
}
