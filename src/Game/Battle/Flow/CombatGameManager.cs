using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Events;
using Brask.Gameplay.Combat.NIS;
using Brask.Pellam.Services;
using Brask.Pellam.Sim;
using Brask.Sarvik.Managers;
using Brask.Simulation;
using Engine;
using static Brask.Events.GameEventsConstants;
using static Brask.Sarvik.CombatMode;

namespace Brask.Gameplay.Combat;

/// <summary>
/// Owns one battle: its simulation, the event bridge through which the presentation follows it, and the per-battle
/// managers. Everything that changes a running battle goes through here.
/// </summary>
public sealed partial class CombatGameManager : Component, ISimEventListener
{
    public enum GameStates
    {
        LOADING = 0,
        RUNNING = 1,
        ENDING = 2,
    }

    private static readonly SimEventTypes[] handledEvents =
    [
        SimEventTypes.COMPLETE_DUNGEON, SimEventTypes.END_MATCH, SimEventTypes.PAUSE_SIM, SimEventTypes.TICK_NEXT_PHASE,
        SimEventTypes.START_ROOM, SimEventTypes.TRANSIT_ROOM, SimEventTypes.ALL_ALLIES_DEAD, SimEventTypes.ALL_ALLIES_REVIVE,
        SimEventTypes.PENDING_MATCH_END, SimEventTypes.START_DIALOGUE,
    ];

    private static WeakReference<CombatGameManager>? instance;

    /// <summary>Initialised and cleaned up in this order.</summary>
    public List<GameManager?> Managers = [];

    /// <summary>The template of the walls that light up when the leader runs into them.</summary>
    public SceneObject? collisionPlane;

    private SimSystem? _simSystem;
    private SimManager? simManager;
    private CombatModeConfig? _gameConfig;

    /// <summary>Null outside battles.</summary>
    public static CombatGameManager? Instance => instance.Live();

    /// <summary>Sends the simulation's event log with the result.</summary>
    public static bool SaveSimInput { get; set; }

    public SimSystem Sim => _simSystem ?? throw NotInitialised();

    /// <summary>False until the battle's loading has created the simulation.</summary>
    public bool HasSim => _simSystem != null;

    public SimManager SimManager => simManager ?? throw NotInitialised();

    public CombatModeConfig GameConfig => _gameConfig ?? throw NotInitialised();

    /// <summary>The presentation's bridge. It gets each tick's events after the simulation's own listeners.</summary>
    public SimEventBridge EventReceiver { get; private set; } = null!;

    public CombatDungeonManager DungeonManager { get; private set; } = null!;

    public CombatActorManager ActorManager { get; private set; } = null!;

    /// <summary>Null until the managers and scenes are ready, like the other sub-systems.</summary>
    public SarvikNISManager? NISManager { get; private set; }

    public CombatLootManager? LootManager { get; private set; }

    public SimSnapshotManager? SnapshotManager { get; private set; }

    public CombatSimDebugManager? SimDebugManager { get; private set; }

    /// <summary>Copies of the party as it entered the battle.</summary>
    public List<UserMercenary> Party { get; private set; } = [];

    public GameStates GameState { get; private set; }

    /// <summary>Called once, when all managers are initialised and the scenes are loaded.</summary>
    public Action? OnGameManagersCreated { get; set; }

    public float LastLevelLoadTime { get; set; }

    /// <summary>The match has ended or is about to.</summary>
    public bool HasMatchEnded { get; private set; }

    /// <summary>Whether the HUD accepts battle input.</summary>
    public bool AllowInput { get; set; } = true;

    /// <summary>Unlike the simulation's own flag, this stays set after the recording's last tick.</summary>
    public bool IsReplay => _gameConfig?.ReplayData != null;

    private static GamedataWrapper Gamedata =>
        ServiceLocator.Require<IGamedataProvider>().Gamedata ?? throw new InvalidOperationException("A battle needs the game data");

    private ChapterLevelData? LevelData => Gamedata.ChapterLevels.FindByPK(GameConfig.LevelDataID);

    public void ChangeState(GameStates state) => GameState = state;

    public void OnSimEvent(SimEvent e)
    {
        switch (e.EventType)
        {
            case SimEventTypes.START_ROOM when GameState == GameStates.LOADING:
                ChangeState(GameStates.RUNNING);
                break;
            case SimEventTypes.TICK_NEXT_PHASE:
                tickNextPhase = Clock.Frame;
                break;
            case SimEventTypes.TRANSIT_ROOM:
                Run(DisableBackButtonDuringTransit());
                break;
            case SimEventTypes.COMPLETE_DUNGEON:
                OnDungeonCompleted();
                break;
            // A recording needs no pauses, and one of them could last for ever.
            case SimEventTypes.PAUSE_SIM when !IsReplay:
                StartTimedPause(e.GetIntArgValue());
                break;
            case SimEventTypes.ALL_ALLIES_DEAD:
                OnAllAlliesDead();
                break;
            case SimEventTypes.ALL_ALLIES_REVIVE:
                OnAllAlliesRevived();
                break;
            case SimEventTypes.START_DIALOGUE when HasMatchEnded:
                closingDialogue = e.Arg as string;
                break;
            case SimEventTypes.START_DIALOGUE:
                StartDialogue(e.Arg as string);
                break;
            case SimEventTypes.END_MATCH:
                StopStepping((SimEvent.EndMatchInfo)e.Arg!);
                break;
            case SimEventTypes.PENDING_MATCH_END:
                HasMatchEnded = true;
                // There is nobody left to try a lesson on.
                FtueManager.CompleteLevelTutorial();
                break;
        }
    }

    protected override void OnCreate()
    {
        instance = new(this);
        this.Listen(ON_COMBAT_DUNGEON_COMPLETE, OnDungeonCompletedVisual);
        this.Listen(ON_COMBAT_SIM_SOFTPAUSE, SoftPauseSim);
        this.Listen(ON_COMBAT_SIM_SOFTPAUSEPARTY, SoftPausePartySim);
        this.Listen(ON_COMBAT_SIM_SOFTRESUME, SoftResumeSim);
        this.Listen(ON_GLOAMRENDER_MOVE_TO_WAYPOINT, GloamrenderMoveToWaypoint);
        this.Listen(ON_PALADIN_MOVE_TO_WAYPOINT, PaladinMoveToWaypoint);
        BackButtonEventManager.OnQuitDialogOpened += OnQuitOpened;
        BackButtonEventManager.OnQuitDialogClosed += OnQuitClosed;
    }

    protected override void OnDestroy()
    {
        BackButtonEventManager.OnQuitDialogOpened -= OnQuitOpened;
        BackButtonEventManager.OnQuitDialogClosed -= OnQuitClosed;
    }

    protected override void OnFrame()
    {
        if (_simSystem == null || isCleanedUp)
            return;
        UpdateVictoryMove();
        UpdateFramerateHistory();
        SetNextSimTickPhases();
        RunPendingPhase();
        UpdateTimedPause();
        UpdateDungeonCompletion();
    }

    private static InvalidOperationException NotInitialised() => new("The battle has not been initialised yet");
}
