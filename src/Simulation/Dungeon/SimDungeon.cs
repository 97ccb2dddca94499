/*
 * Builds the rooms from the dungeon data and drives them tick by tick. The constructor reads the
 * level caps, creates the rooms, brings in siege or coliseum opponents, readies the waves and
 * queues the start of the first room. UpdateTick then runs waiting cinematics, due delayed events
 * and the active room, until SetVictoryState sets Complete and further ticks do nothing. Timed
 * work such as a room change goes through the delayed events, so it happens inside a later tick
 * and not in the caller's.
 */
using System.Globalization;

namespace Brask.Simulation.Dungeon;

/// <summary>Runs the level of a battle: its rooms one after another, and how it ends.</summary>
public sealed partial class SimDungeon : ISimEventListener
{
    private readonly List<SimDungeonRoom> dungeonRooms = [];
    private readonly List<SimDelayedEvent> delayedEvents = [];
    private readonly List<DelayedNISInfo> delayedNIS = [];
    private readonly List<int> completedRooms = [];

    public SimDungeon(SimSystem sim, SimDungeonData data, SimInputCreator.SiegeV3Input? siegeV3Input,
        SimInputCreator.ColiseumInput? coliseumInput)
    {
        Sim = sim;
        Data = data;
        ListenToRoomEvents();
        // The rooms ask for the caps and modifiers of the level.
        maxEvo = sim.GameDataProvider.GetNumericalConstant("chr_max_evo");
        maxLevels = ParseMaxLevels(sim.GameDataProvider.GetConstant("chr_max_level"));
        statMods = ParseStatMods(sim.CurrentConfig.StatMods);
        for (int i = 0; i < data.Rooms.Count; i++)
        {
            // A room is in the list before its Init runs but the later rooms are not, so during
            // Init IsLastRoom is true for the room being set up.
            var room = new SimDungeonRoom(i, this, data.Rooms[i]);
            dungeonRooms.Add(room);
            room.Init();
        }
        // Opponents have to be in place in the rooms before the waves are readied, hence the
        // second loop.
        InitOpponents(siegeV3Input, coliseumInput);
        foreach (var room in dungeonRooms)
            room.InitWaves();
        AddDelayedEvents(new(sim.TotalTicks + 1,
            new SimEvent(null, SimEventTypes.START_ROOM, new SimTransistionConfig(this, false))));
    }

    public DungeonWorldState WorldState { get; } = new();

    [JsonIgnore] public SimSystem Sim { get; }
    [JsonIgnore] public SimDungeonData Data { get; }

    /// <summary>Null until the first tick.</summary>
    public SimDungeonRoom? ActiveRoom { get; private set; }

    public DungeonTypes DungeonType { get; private set; }

    /// <summary>The highest evolution of enemies; 0 for no cap.</summary>
    public int maxEvo { get; }

    /// <summary>The highest level of enemies for each evolution; empty for no cap.</summary>
    public int[] maxLevels { get; }

    public List<SimMercenaryMod> statMods { get; }

    /// <summary>The battle is won or lost.</summary>
    public bool Complete { get; private set; }

    /// <summary>The party is on its way to the next room.</summary>
    public bool InTransition { get; private set; }

    public List<SimDungeonRoom> DungeonRooms => dungeonRooms;

    /// <summary>The castle section of the current siege room.</summary>
    public string? Section { get; private set; }

    /// <summary>The mission that lost the battle.</summary>
    public SimMission? DefeatMission { get; private set; }

    /// <summary>
    /// Siege input wins when both are given, and with neither the type stays PVE. With 3 rooms and
    /// 2 siege entries the third room gets no siege setup.
    /// </summary>
    private void InitOpponents(SimInputCreator.SiegeV3Input? siege, SimInputCreator.ColiseumInput? coliseum)
    {
        if (siege is not null)
        {
            DungeonType = DungeonTypes.SIEGE;
            for (int i = 0; i < Math.Min(dungeonRooms.Count, siege.Rooms.Count); i++)
                dungeonRooms[i].InitSiegeRoom(siege.Rooms[i], Sim.GameDataProvider);
        }
        else if (coliseum is not null)
        {
            DungeonType = DungeonTypes.COLISEUM;
            foreach (var room in dungeonRooms)
                room.InitColiseum(coliseum);
        }
    }

    /// <summary>
    /// An entry that is not a number gets ten levels for each place up to its own: "15,x,40" gives
    /// 15, 20, 40.
    /// </summary>
    private static int[] ParseMaxLevels(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return [];
        string[] entries = text.Split(',');
        int[] levels = new int[entries.Length];
        for (int i = 0; i < entries.Length; i++)
            levels[i] = TryParse(entries[i], out int level) ? level : 10 * (i + 1);
        return levels;
    }

    /// <summary>Entries read "tag:id:value" or "id:value"; others are skipped.</summary>
    private static List<SimMercenaryMod> ParseStatMods(List<string>? entries)
    {
        List<SimMercenaryMod> mods = [];
        foreach (string entry in entries ?? [])
        {
            // Id and value are counted from the end, so they are found with or without a tag:
            // "boss:hp:50" and "hp:50" both give id "hp" and value 50.
            string[] parts = entry.Split(':');
            if (parts.Length is 2 or 3 && TryParse(parts[^1], out int value))
                mods.Add(new(parts.Length == 3 ? parts[0] : "", parts[^2], value));
        }
        return mods;
    }

    /// <summary>
    /// The invariant culture keeps the machine's regional settings out of the result. Text that is
    /// no number or does not fit an int gives false.
    /// </summary>
    private static bool TryParse(string text, out int value) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);

    /// <summary>
    /// Events come before the room, so a room made active by one is updated in the same tick.
    /// Delayed work goes on when no controllable agent remains; only the room stands still.
    /// </summary>
    public void UpdateTick(SimSystem sim)
    {
        if (Complete)
            return;
        RunDelayedNIS();
        RunDelayedEvents();
        if (Sim.AgentController.HasRemainingPlayerControllableAgents())
            ActiveRoom?.UpdateTick();
    }

    private void RunDelayedNIS()
    {
        // Walking backwards, removing an entry does not shift those still to be visited.
        for (int i = delayedNIS.Count - 1; i >= 0; i--)
        {
            var info = delayedNIS[i];
            info.CurrentDelay -= Sim.MsPerTick;
            if (info.CurrentDelay >= 1)
                continue;
            info.NIS.RunNIS(Sim);
            delayedNIS.RemoveAt(i);
        }
    }

    // What an action adds waits for the next tick.
    private void RunDelayedEvents()
    {
        // An event added by Execute lands behind i, so RemoveAt(i) still hits the one just run.
        // Events due on the same tick run in reverse order of adding.
        for (int i = delayedEvents.Count - 1; i >= 0; i--)
        {
            var delayed = delayedEvents[i];
            if (Sim.TotalTicks < delayed.Tick)
                continue;
            delayed.Execute(Sim);
            delayedEvents.RemoveAt(i);
        }
    }

    public void AddDelayedEvents(SimDelayedEvent delayedEvent) => delayedEvents.Add(delayedEvent);

    public void AddDelayedNIS(DelayedNISInfo info) => delayedNIS.Add(info);

    public void SetActiveRoom(int index) => SetActiveRoom(dungeonRooms[index]);

    /// <summary>
    /// Keeps the snapshot's index in step with ActiveRoom, so change rooms through here. It does
    /// not start the room.
    /// </summary>
    public void SetActiveRoom(SimDungeonRoom room)
    {
        ActiveRoom = room;
        WorldState.ActiveRoomIndex = room.RoomIndex;
    }

    public bool IsLastRoom(SimDungeonRoom room) => room.RoomIndex + 1 >= dungeonRooms.Count;

    public void CompleteRoom(SimDungeonRoom room)
    {
        if (!completedRooms.Contains(room.RoomIndex))
            completedRooms.Add(room.RoomIndex);
    }

    /// <summary>
    /// Hands out the list itself and not a copy; its order is the order of completion.
    /// </summary>
    public List<int> GetCompletedRoomIndexes() => completedRooms;

    public void SetDefeatMission(SimMission? mission) => DefeatMission = mission;

    public void SetSection(string? section) => Section = section;

    public void OnBossHealthChange(int beforeHp, int afterHp, int maxHp) =>
        ActiveRoom?.OnBossHealthChange(beforeHp, afterHp, maxHp);

    /// <summary>
    /// Complete is set first, so a call that comes back here while the last enemies fall returns at
    /// once and the first result stands. WinDungeon and LoseDungeon do not set it themselves.
    /// </summary>
    public void SetVictoryState(bool win)
    {
        if (Complete)
            return;
        Complete = true;
        if (win)
            WinDungeon();
        else
            LoseDungeon();
    }

    /// <summary>The enemies that are left fall first; then the victory is announced.</summary>
    public void WinDungeon()
    {
        // The loop walks a copy, so a kill that changes Agents cannot break it.
        foreach (var agent in new List<SimAgent>(Sim.AgentController.Agents.Values))
        {
            if (agent.Registers.Team == SimAgentController.OPPONENT_TEAM
                && agent.Registers is not SimMercAgentRegisters { AIType: AITypes.INTERACTABLE })
                agent.Registers.ApplyKill(true);
        }
        Sim.EventManager.Post(new(null, SimEventTypes.COMPLETE_DUNGEON, ActiveRoom?.RoomData.AssetName));
    }

    public void LoseDungeon() => Sim.EndMatch(SimSystem.ResultTypes.LOSS);

    /// <summary>
    /// Refills and returns the same object each time, so an earlier snapshot that is still held
    /// changes too.
    /// </summary>
    public DungeonWorldState CreateSnapshotData()
    {
        WorldState.Rooms.Clear();
        foreach (var room in dungeonRooms)
            WorldState.Rooms.Add(room.CreateSnapshotData());
        return WorldState;
    }

    public void CleanUp(SimSystem sim) => sim.EventReceiver.UnregisterFromAllEventTypes(this);
}
