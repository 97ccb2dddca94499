namespace Brask.Simulation.Dungeon;

/// <summary>
/// One room of a running battle: its world objects, the schedules that drive them, and the reports that missions
/// count. Only the dungeon's active room ticks.
/// </summary>
public sealed partial class SimDungeonRoom
{
    /// <summary>Seconds until <see cref="SimDungeon.SCHEDULE_DEFAULT"/> is raised.</summary>
    private const int defaultWaveSpawnTime = 1;

    private bool defaultSpawned;

    /// <summary>A mission has decided the battle.</summary>
    private bool stopTicking;

    public SimDungeonRoom(int roomIndex, SimDungeon dungeon, RoomConfig roomData)
    {
        RoomIndex = roomIndex;
        Dungeon = dungeon;
        Sim = dungeon.Sim;
        RoomData = roomData;
        Playfield = Sim.GameDataProvider.GetPlayfieldData(roomData.PlayfieldID)?.playfield.CloneForBattle() ?? new();
    }

    public RoomWorldState WorldState { get; } = new();

    [JsonIgnore]
    public SimSystem Sim { get; }

    [JsonIgnore]
    public SimDungeon Dungeon { get; }

    [JsonIgnore]
    public RoomConfig RoomData { get; }

    [JsonIgnore]
    public PlayfieldConfig Playfield { get; }

    /// <summary>Where the party appears.</summary>
    public FIntVector2 EntrancePosition { get; private set; }

    /// <summary>Where the party walks to after it appeared.</summary>
    public FIntVector2 EntranceTargetPosition { get; private set; }

    /// <summary>Where the party looks when it doesn't run in.</summary>
    public FIntVector2 EntranceFacing { get; private set; }

    public bool NoRunIn { get; private set; }

    public int RoomIndex { get; }

    public void Init()
    {
        CheckRoomData();
        InitGates();
        InitCinematics();
        InitMissions();
        InitInteractables();
        InitEscorts();
        InitWaveSequences();
        InitializeWaypoints();
        InitEntrance();
    }

    public void StartRoom()
    {
        UpdateSchedule(SimDungeon.SCHEDULE_ROOM_START, 0);
        RegisterAllBuffs();
        if (SiegeRoomInput != null)
            Dungeon.SetSection(SiegeRoomInput.RoomID);
    }

    public void UpdateTick()
    {
        if (stopTicking)
            return;

        if (!defaultSpawned && WorldState.RoomTimerTicks == Sim.SecondsToTicks(defaultWaveSpawnTime))
        {
            UpdateSchedule(SimDungeon.SCHEDULE_DEFAULT, 0);
            defaultSpawned = true;
        }

        UpdateWaves();
        UpdateMissions();
        UpdateWaveSequences();
        UpdateDelayedSchedules();
        UpdateRoomBehaviors();
        WorldState.RoomTimerTicks++;
    }

    public RoomWorldState CreateSnapshotData()
    {
        WorldState.Gates = gates.ConvertAll(gate => gate.WorldState);
        WorldState.WaveSequences = waveSequences.ConvertAll(sequence => sequence.WorldState);
        WorldState.WaveInstances = simWaveInstances.ConvertAll(wave => wave.CreateSnapshotData());
        WorldState.Waves = waves.ConvertAll(wave => wave.CreateSnapshotData());
        return WorldState;
    }

    /// <summary>In a siege only scouted rooms show the way.</summary>
    public bool CanDisplayWaypointIndicator() => SiegeRoomInput == null || SiegeRoomInput.Espionaged;

    private void InitEntrance()
    {
        var spawn = Playfield.spawnConfig;
        EntrancePosition = new(spawn.IntroStartPositionX, spawn.IntroStartPositionY);
        EntranceTargetPosition = new(spawn.IntroEndPositionX, spawn.IntroEndPositionY);
        NoRunIn = spawn.NoRunIn;
        if (NoRunIn)
            EntranceFacing = new(spawn.FacingPositionX, spawn.FacingPositionY);
    }

    /// <summary>Listeners may keep the event.</summary>
    private void Post(SimEventTypes type, object? arg) => Sim.EventManager.Post(new SimEvent(null, type, arg));
}
