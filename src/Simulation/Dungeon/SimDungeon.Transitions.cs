/*
 * Moves the party to another room by queueing steps in the dungeon's delayed events, which the
 * tick loop runs when their tick comes. StartRoomTransition raises InTransition and picks one of
 * two timelines. Both clear agents and escorts, switch rooms through TransitionToRoom, place the
 * party, lower InTransition and start the room, and end by raising SCHEDULE_PLAYER_READY in it.
 * The placing methods further down act at once, without the queue.
 */
namespace Brask.Simulation.Dungeon;

// The way into the next room, plain or with a cinematic, in four timed steps.
public sealed partial class SimDungeon
{
    private const int FadeMs = 500;
    private const int NISFadeMs = 1000;
    private const int NISDelayMs = 2000;

    /// <summary>Where the party waits unseen.</summary>
    private static readonly FIntVector2 parkingPosition = new(1000, 1000);

    /// <summary>
    /// The flag of the room being left picks the timeline, not that of the target. TargetRoom must
    /// be a valid index: a bad one throws here, before InTransition is raised.
    /// </summary>
    public void StartRoomTransition(TeleportConfig config)
    {
        var room = dungeonRooms[config.TargetRoom];
        InTransition = true;
        if (ActiveRoom?.RoomData.TransitionNISFlow == true)
            StartNISTransition(room, config);
        else
            StartPlainTransition(room, config);
    }

    /// <summary>
    /// With no delay the steps are due 0, 2, 2 + fade and 8 + fade ticks from now. Events due on
    /// the same tick run newest first, so the gaps are what keeps the steps in this order.
    /// </summary>
    private void StartPlainTransition(SimDungeonRoom room, TeleportConfig config)
    {
        int fade = Sim.MsToTicks(FadeMs);
        int leave = Sim.TotalTicks + Sim.MsToTicks(config.TransitionDelay);
        RunAt(leave, () => SendToParty(SimEventTypes.AGENT_TELEPORT_ENTER, config));
        RunAt(leave + 2, () => SetPlayerTeamPositionAndFacing(parkingPosition, new(0, 1)));
        RunAt(leave + 2 + fade, () =>
        {
            Sim.AgentController.ClearAgentsForTransition();
            Sim.AgentController.ClearEscorts();
            TransitionToRoom(room);
            Sim.EventManager.Post(new(null, SimEventTypes.FADE_ROOM, this));
        });
        RunAt(leave + fade + 8, () =>
        {
            // Rooms drop the schedules of a party on its way, and the new room starts with one.
            InTransition = false;
            room.StartRoom();
            PlaceAtExit(room, config);
            SendToParty(SimEventTypes.AGENT_TELEPORT_EXIT, config);
            room.UpdateSchedule(SCHEDULE_PLAYER_READY, 0);
        });
    }

    /// <summary>
    /// With no delay the party leaves at 2000 ms, the room changes at 3000 ms, the party stands in
    /// it at 3500 ms, and the ready schedule follows two ticks later. Here the party is placed
    /// before the room starts; the plain route places it after.
    /// </summary>
    private void StartNISTransition(SimDungeonRoom room, TeleportConfig config)
    {
        int leave = Sim.TotalTicks + Sim.MsToTicks(config.TransitionDelay + NISDelayMs);
        int change = leave + Sim.MsToTicks(NISFadeMs);
        int arrive = change + Sim.MsToTicks(FadeMs);
        RunAt(leave, () =>
        {
            Sim.AgentController.ClearAgentsForTransition();
            Sim.EventManager.Post(new(null, SimEventTypes.FADE_ROOM, this));
        });
        RunAt(change, () =>
        {
            Sim.AgentController.ClearEscorts();
            TransitionToRoom(room);
        });
        RunAt(arrive, () =>
        {
            SetPlayerAgentsToRoom(room.EntrancePosition, room.EntranceFacing, room);
            InTransition = false;
            room.StartRoom();
        });
        RunAt(arrive + 2, () => room.UpdateSchedule(SCHEDULE_PLAYER_READY, 0));
    }

    /// <summary>
    /// The step closes over what it needs, so the delayed event's argument is ignored. It runs in
    /// the first UpdateTick that finds TotalTicks at or past the tick, and not at all once the
    /// dungeon is Complete.
    /// </summary>
    private void RunAt(int tick, Action step) => AddDelayedEvents(new(tick, _ => step(), null));

    public void SendToParty(SimEventTypes type, object? arg)
    {
        foreach (var agent in Sim.AgentController.Agents.Values)
        {
            if (agent.Registers is SimMercAgentRegisters { IsPartyHero: true } hero)
                hero.SendEvent(type, arg);
        }
    }

    /// <summary>
    /// The cinematic flag belongs to the room being left, so it is read before SetActiveRoom
    /// replaces that room.
    /// </summary>
    public void TransitionToRoom(SimDungeonRoom room)
    {
        bool withNIS = ActiveRoom?.RoomData.TransitionNISFlow == true;
        Sim.EventManager.Post(new(null, SimEventTypes.TRANSIT_ROOM, new SimTransistionConfig(this, withNIS)));
        SetActiveRoom(room);
    }

    /// <summary>Without an exit to arrive at the party stands at the room's entrance.</summary>
    private void PlaceAtExit(SimDungeonRoom room, TeleportConfig config)
    {
        // TargetExit counts in the teleports of the new room. The range is tested before the entry
        // is read, so -1, or 3 in a list of 3, leads to the entrance.
        var teleports = room.RoomData.Teleports;
        if (config.TargetExit >= 0 && config.TargetExit < teleports.Count
            && teleports[config.TargetExit].TeleportType == TELEPORT_EXIT)
            TeleportAgentsToConfig(teleports[config.TargetExit]);
        else
            SetPlayerTeamPositionAndFacing(room.EntrancePosition, GetEntranceFacing(room));
    }

    /// <summary>A party that runs in has no facing of its own and looks up the room.</summary>
    public static FIntVector2 GetEntranceFacing(SimDungeonRoom room) =>
        room.EntranceFacing == FIntVector2.Zero ? new(0, 1) : room.EntranceFacing;

    public void TeleportAgentsToConfig(TeleportConfig config)
    {
        // Data positions are scaled by 100: PosX 3 and PosY 4 with facing (0, 1) give position
        // (300, 400) and facing (300, 401).
        var position = new FIntVector2(config.PosX * 100, config.PosY * 100);
        // The party looks away from the room's origin; the data's facing only turns it a little.
        SetPlayerTeamPositionAndFacing(position, new FIntVector2(config.FacingX, config.FacingY) + position);
    }

    /// <summary>
    /// The leader takes the exact position, then each ally goes where its own CalculateFollowDest
    /// puts it. Without a leader only the allies move.
    /// </summary>
    public void SetPlayerTeamPositionAndFacing(FIntVector2 position, FIntVector2 facing)
    {
        Sim.AgentController.GetLeaderAgentRegForTeam(SimAgentController.PLAYER_TEAM)
            ?.SetPositionAndFacing(position, facing);
        foreach (var agent in Sim.AgentController.Agents.Values)
        {
            if (agent is SimAgentMercenary
                {
                    MercRegisters: { Team: SimAgentController.PLAYER_TEAM, AIType: AITypes.ALLY } ally,
                })
                ally.SetPositionAndFacing(ally.CalculateFollowDest(), facing);
        }
    }

    /// <summary>The leader takes the position, allies their places behind, others wait unseen.</summary>
    public void SetPlayerAgentsToRoom(FIntVector2 position, FIntVector2 orientation, SimDungeonRoom room)
    {
        foreach (var agent in Sim.AgentController.GetAllLivingTargetableAgentsByTeam(SimAgentController.PLAYER_TEAM))
        {
            if (agent.Registers is not SimMercAgentRegisters hero)
                continue;
            switch (hero.AIType)
            {
                case AITypes.LEADER:
                    hero.SetPosition(position);
                    hero.Dest = room.EntranceTargetPosition;
                    hero.StaticMoveTimer = 0;
                    break;
                case AITypes.ALLY:
                    hero.SetPosition(hero.CalculateFollowDest());
                    break;
                default:
                    hero.SetPosition(parkingPosition);
                    break;
            }
            Face(agent, hero, orientation);
        }
    }

    /// <summary>
    /// The position must be set before this call, since the teleport event carries it as both start
    /// and end. Likewise the facing is set before the orientation event reads it.
    /// </summary>
    private void Face(SimAgent agent, SimMercAgentRegisters hero, FIntVector2 orientation)
    {
        hero.SetFacing(orientation, true);
        hero.Velocity = FIntVector2.Zero;
        hero.FaceType = FacingTypes.FACE_MOVEMENT;
        var place = hero.GetPosition();
        Sim.EventManager.Post(new(agent, SimEventTypes.TELEPORT, Sim.EventPool.GetMoveInfoArg().Init(place, place, 0)));
        Sim.EventManager.Post(new(agent, SimEventTypes.ORIENTATION,
            Sim.EventPool.GetOrientationInfoArg().Init(hero.Facing, false)));
    }
}
