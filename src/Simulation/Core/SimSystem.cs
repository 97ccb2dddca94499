namespace Brask.Simulation;

/// <summary>
/// One running battle. It owns everything in it, advances in fixed ticks and changes only by commands; equal input and
/// equal commands give equal ticks, events, hashes and results.
/// </summary>
public sealed partial class SimSystem : ISimEventListener, ISimHashStateProvider
{
    /// <summary>The centimetres in a metre.</summary>
    public const int CM_PER_M = 100;

    private const int NoTimeout = -1;

    public readonly SimAgentController AgentController;
    public readonly SimAITargetController AITargetController;
    public readonly SimAIWorld AIWorld;
    [JsonIgnore] public readonly SimEventLogController LogController;
    public readonly SimEventManager EventManager;
    public readonly SimEventBridge EventReceiver;
    public readonly IPseudoRandomable Random;
    public readonly SimSandboxData Sandbox = new();
    public readonly List<string> RevivedPotions = [];
    public readonly SimLoot Loot;
    public readonly Config CurrentConfig;

    /// <summary>With single-tick mode on, a tick runs only after <see cref="ApplySingleTick"/> is set.</summary>
    public bool SingleTickMode;
    public bool ApplySingleTick;

    /// <summary>Drops the player's commands, once a battle is decided.</summary>
    public bool StopUserCommands;

    /// <summary>The parts into which the next ticks are split; below 1 leaves it as it is.</summary>
    [JsonIgnore] public int desiredNumTickPhases = -1;

    private readonly List<SimSystemCommand> serializedCommands = [];
    private readonly State _state;
    private readonly int _ticksPerSecond;
    private readonly int _msPerTick;
    private readonly bool _isSandboxMode;
    private readonly SimPlayerSkillController? _simPlayerSkillController;
    private int _totalFixedUpdateCount;
    private bool _paused;
    private int _matchTickTimeout = NoTimeout;
    private bool _matchEndCalled;
    // The ids of party heroes between DEATH and DESTROY. Their role can change meanwhile, so it is not asked twice.
    private readonly HashSet<int> deathToDestroyBuffer = [];
    private string? inputJson;

    /// <summary>"main", or "desync_" and a number for a copy that runs beside it.</summary>
    [JsonIgnore] public string Id { get; set; } = "";

    public SimDungeon Dungeon { get; }
    public SimBuffManager BuffManager { get; }
    public SimEventPool EventPool { get; } = new();
    public SimGameEventLog GameEventLog { get; } = new();
    public BehaviourTreeLoader SkillTreeLoader { get; }
    [JsonIgnore] public SimSkillScratch SkillScratch { get; } = new();
    public SimInput OriginalInput { get; }

    // The game data is the same for every copy and far larger than the battle.
    [JsonIgnore] public ISimGameDataProvider GameDataProvider { get; }

    /// <summary>Never set; the driver hands it on to the copies.</summary>
    public SimDungeonData? DebugPayload => null;

    public State CurrentState => _state;
    public long InputHash { get; }
    public bool ShouldTick { get; private set; }
    public ResultTypes MatchResult { get; private set; }
    public int BossSpawnWaitTicks { get; }
    public int MinibossSpawnWaitTicks { get; }

    public bool Paused => _paused;
    public bool IsSoftPaused => AgentController.SoftPause;
    public bool IsAutoMove => GetPlayerByTeam(SimAgentController.PLAYER_TEAM)?.autoMove == 1;
    public bool MatchOver => MatchResult != ResultTypes.NONE;
    public bool MatchTimedOut => MatchResult == ResultTypes.LOSS && _matchTickTimeout == 0;

    public bool IsReplayPlayback { get; private set; }
    public int NumReplayTicks { get; private set; }
    public string? ReplayGameDataVersion { get; private set; }
    public string? ReplayFilename { get; private set; }

    /// <summary>Marks the battle as playing back a recording, until it has as many ticks.</summary>
    public void SetupReplay(int numTicks, string? gameDataVersion, string? replayFilename)
    {
        IsReplayPlayback = true;
        NumReplayTicks = numTicks;
        ReplayGameDataVersion = gameDataVersion;
        ReplayFilename = replayFilename;
    }

    public void TogglePause(bool paused) => _paused = paused;

    public void SetAutoControl(int autoMove, int autoAttack, int autoSkill)
    {
        if (GetPlayerByTeam(SimAgentController.PLAYER_TEAM) is not { } player)
            return;
        player.autoMove = autoMove;
        player.autoAttack = autoAttack;
        player.autoSkill = autoSkill;
    }

    public SimPlayer? GetPlayerByTeam(int team)
    {
        foreach (var player in _state.players)
        {
            if (player.team == team)
                return player;
        }
        return null;
    }

    public SimAgent? GetAgentFromID(int id) => AgentController.GetAgentFromID(id);

    public SimAgentRegisters? GetAgentRegFromID(int id) => AgentController.GetAgentRegFromID(id);

    public void CleanUp()
    {
        EventReceiver.UnregisterFromAllEventTypes(this);
        LogController.Cleanup();
        AgentController.CleanUp(this);
        Dungeon.CleanUp(this);
        BuffManager.CleanUp(this);
        ShouldTick = false;
    }
}
