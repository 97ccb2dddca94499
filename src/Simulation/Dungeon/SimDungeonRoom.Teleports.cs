/*
 * Runs the teleports whose schedule and value match the ones raised. Within the room, a teleport
 * becomes three delayed events on the dungeon: enter, a move to the travel position, and exit at
 * the target. Toward another room, missions are cleared and the agents of four teams killed before
 * the dungeon completes this room and starts the transition.
 */
namespace Brask.Simulation.Dungeon;

// Teleports inside the room, and the way into other rooms.
public sealed partial class SimDungeonRoom
{
    /// <summary>
    /// Ticks between the enter event and the move to TravelPosition. Keep this shorter than
    /// TeleportArrivalMs, or the move away would come due after the arrival and undo it.
    /// </summary>
    private const int TeleportTravelTicks = 2;
    private const int TeleportArrivalMs = 2000;

    // Where the party waits unseen while it travels.
    private const int TravelPosition = 1000;

    private void RunTeleports(int schedule, int value)
    {
        foreach (var teleport in RoomData.Teleports)
        {
            if (Matches(schedule, value, teleport.Schedule, teleport.ScheduleValue))
                RunTeleport(teleport);
        }
    }

    private void RunTeleport(TeleportConfig teleport)
    {
        switch (teleport.TeleportType)
        {
            case SimDungeon.TELEPORT_SAME:
                TeleportInRoom(teleport);
                break;
            case SimDungeon.TELEPORT_NEW:
                ChangeRoom(teleport);
                break;
            case SimDungeon.TELEPORT_NEXT:
                // Changed on a copy, so the room's own configuration keeps its target.
                var next = teleport.Clone();
                next.TargetRoom = RoomIndex + 1;
                ChangeRoom(next);
                break;
        }
    }

    private void ChangeRoom(TeleportConfig teleport)
    {
        // In the last room a change of room wins the battle, whatever its target. With 3 rooms,
        // target 3 wins too, since indices end at 2.
        if (Dungeon.IsLastRoom(this) || teleport.TargetRoom >= Dungeon.DungeonRooms.Count)
        {
            Dungeon.SetVictoryState(true);
            return;
        }

        ClearMissions();
        var controller = Sim.AgentController;
        controller.KillAllAgentsInTeam(SimAgentController.OPPONENT_TEAM);
        controller.KillAllAgentsInTeam(SimAgentController.A_ATK_B_TEAM);
        controller.KillAllAgentsInTeam(SimAgentController.B_ATK_A_TEAM);
        controller.KillAllAgentsInTeam(SimAgentController.ATK_ALL_TEAM);
        Dungeon.CompleteRoom(this);
        Dungeon.StartRoomTransition(teleport);
    }

    private void TeleportInRoom(TeleportConfig teleport)
    {
        int enterTick = Sim.TotalTicks + Sim.MsToTicks(teleport.TransitionDelay);
        // With a delay of 500 ms, enter is due after 500 ms and exit after 2500 ms.
        int exitTick = Sim.TotalTicks + Sim.MsToTicks(teleport.TransitionDelay + TeleportArrivalMs);
        var travel = teleport.Clone();
        travel.PosX = travel.PosY = TravelPosition;

        Dungeon.AddDelayedEvents(new(enterTick, EnterTeleport, teleport));
        Dungeon.AddDelayedEvents(new(enterTick + TeleportTravelTicks, MoveParty, travel));
        Dungeon.AddDelayedEvents(new(exitTick, ExitTeleport, teleport));
    }

    private void EnterTeleport(object? teleport) => Dungeon.SendToParty(SimEventTypes.AGENT_TELEPORT_ENTER, teleport);

    private void MoveParty(object? teleport) => Dungeon.TeleportAgentsToConfig((TeleportConfig)teleport!);

    private void ExitTeleport(object? teleport)
    {
        // The party is moved to the real target before the exit event goes out, and missions hear
        // of the teleport only now.
        MoveParty(teleport);
        Dungeon.SendToParty(SimEventTypes.AGENT_TELEPORT_EXIT, teleport);
        ProcessObjectives(SimDungeon.MISSION_TELEPORT, 0);
    }
}
