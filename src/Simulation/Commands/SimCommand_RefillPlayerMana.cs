/*
 * Refills the leader of PLAYER_TEAM, whatever team the command names. The closing event is posted
 * only if there is such a leader.
 */
namespace Brask.Simulation;

public sealed class SimCommand_RefillPlayerMana : SimSystemCommand
{
    public SimCommand_RefillPlayerMana()
    {
    }

    public SimCommand_RefillPlayerMana(int tick, int team) : base(tick, team)
    {
    }

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim)
    {
        if (sim.AgentController.GetLeaderAgentRegForTeam(SimAgentController.PLAYER_TEAM) is not { } leader)
            return;
        // Asks for the full maximum without regard to what is left: at 40 of 100 it still adjusts
        // by 100.
        leader.AdjustMana(leader.ManaMax);
        sim.EventManager.Post(new(null, SimEventTypes.REFILL_MANA_DONE, null));
    }
}
