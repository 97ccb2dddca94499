/*
 * Looks through the living agents of the player's team for a hero whose DataID contains the given
 * part of a name, and requests the move to the waypoint from that hero alone.
 */
using Brask.Pellam;

namespace Brask.Simulation;

/// <summary>Sends a hero of the party to a waypoint of a cinematic.</summary>
public sealed class SimCommand_RequestNisMove : SimSystemCommand
{
    public string? partialCharacterName = "";
    public int waypointIndex;

    public SimCommand_RequestNisMove()
    {
    }

    public SimCommand_RequestNisMove(int tick, string? charName, int waypoint) : base(tick)
    {
        partialCharacterName = charName;
        waypointIndex = waypoint;
    }

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim)
    {
        // Contains throws on a null argument, so a missing name is logged and ends the command
        // here.
        if (partialCharacterName is null)
        {
            LogManager.LogError("A cinematic move names no character", LogChannel.GAMEPLAY);
            return;
        }
        foreach (var agent in sim.AgentController.GetAllLivingAgentsByTeam(SimAgentController.PLAYER_TEAM))
        {
            // Comparing with true also skips a hero whose DataID is null. Case matters.
            if (agent.Registers is not SimMercAgentRegisters hero
                || hero.DataID?.Contains(partialCharacterName, StringComparison.Ordinal) != true)
                continue;
            hero.SetNisMoveRequested(true, waypointIndex);
            // The first match ends the search, even if the name fits several heroes.
            return;
        }
    }
}
