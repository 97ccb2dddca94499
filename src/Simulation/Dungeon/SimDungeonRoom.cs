namespace Brask.Simulation.Dungeon;

/// <summary>
/// One room of a running battle: its world objects, the schedules that drive them, and the reports that missions
/// count. Only the dungeon's active room ticks.
/// </summary>
public sealed partial class SimDungeonRoom
{
    /// <summary>Seconds until <see cref="SimDungeon.SCHEDULE_DEFAULT"/> is raised.</summary>
    private const int defaultWaveSpawnTime = 1;

    private readonly List<SimWave> waves = [];
    private readonly List<SimNIS> nis = [];
    private readonly List<SimGate> gates = [];
    private readonly List<SimWaypoint> waypoints = [];
    private readonly List<SimMission> missions = [];
    private readonly List<SimDelayedSchedule> delayedSchedules = [];
    private readonly List<SimInteractable> interactables = [];
    private readonly List<SimEscort> escorts = [];
    private readonly List<SimMission> activeMissions = [];
    private readonly List<SimWaveSequence> waveSequences = [];
    private readonly List<SimRoomBuffInfo> roomBuffInfos = [];
    private readonly List<ClearEscortSchedule> clearEscortSchedules = [];
    private readonly List<SimRoomBehavior> roomBehaviors = [];
    private readonly List<SimWave> simWaveInstances = [];
    private readonly List<SimTemplateList> talentTemplates = [];

    /// <summary>For each boss or catapult that uses a skill: the agents that it reached.</summary>
    private readonly Dictionary<int, List<int>> bossSkillTargetList = [];

    private readonly Queue<SimWaveEnemy> coliseumEnemies = new();
    private readonly List<SimGate> closedGates = [];
    private readonly List<SimMission> missionBufferCache = [];
    private bool defaultSpawned;
    private bool stopTicking;

    public SimDungeonRoom(int roomIndex, SimDungeon dungeon, RoomConfig roomData) => throw new NotImplementedException();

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

    /// <summary>The defenders of a siege's room; null in every other battle.</summary>
    [JsonIgnore]
    public SimInputCreator.SiegeRoomInput? SiegeRoomInput { get; private set; }

    public List<SimWave> WaveInstances => simWaveInstances;

    public List<SimNIS> NIS => nis;

    public List<SimGate> Gates => gates;

    public List<SimWaypoint> Waypoints => waypoints;

    public List<SimMission> Missions => missions;

    public void Init() => throw new NotImplementedException();

    public void StartRoom() => throw new NotImplementedException();

    public void UpdateTick() => throw new NotImplementedException();

    public RoomWorldState CreateSnapshotData() => throw new NotImplementedException();

    /// <summary>In a siege only scouted rooms show the way.</summary>
    public bool CanDisplayWaypointIndicator() => SiegeRoomInput == null || SiegeRoomInput.Espionaged;
}
