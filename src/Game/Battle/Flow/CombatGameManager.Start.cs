/*
 * Turns a configuration into a running battle. Init is a coroutine that spreads the work over
 * frames: simulation and event bridge first, then the managers, the scenes and the sub-systems,
 * and at last the stepping and the ready message. Each stage reads fields that earlier ones have
 * set, so their order matters. The static methods CreateSimConfig and CreateSimInput derive the
 * simulation's input from the configuration and the game data, while a replay brings its own
 * input.
 */
using System.Globalization;
using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Gameplay.Combat.NIS;
using Brask.Pellam.Sim;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Simulation;
using Engine;
using static Brask.Events.GameEventsConstants;
using static Brask.Sarvik.CombatMode;

namespace Brask.Gameplay.Combat;

// Building the battle, from the configuration to the first scheduled step.
public sealed partial class CombatGameManager
{
    private const string POOLED_HIT_FLASH = "ec_pulse_white_default";
    private const int DEFAULT_TICKS_PER_SECOND = 30;

    /// <summary>Builds the battle while the screen is faded out. The dungeon manager fades in when the first room starts.</summary>
    public IEnumerator<Wait> Init(CombatModeConfig? gameConfig)
    {
        // In an iterator this runs at the first step, so a null configuration throws then and not
        // at the call. Cleanup can return to the hub only once this field is set.
        _gameConfig = gameConfig ?? throw new ArgumentNullException(nameof(gameConfig), "A battle needs a configuration");
        Object.Persist();
        var provider = new SimSystemClientGameDataProvider(Gamedata);
        InitTimeScales(provider);
        yield return Wait.Frame;

        AudioManager.Instance?.ClearAudioLastPlayedTime();
        ChangeState(GameStates.LOADING);
        Object.Add<GameTickManager>();
        PrepareEffects();
        ApplySavedControlType();
        CreateSimulation(gameConfig, provider);
        // Needs the simulation's event manager, and must exist before InitManagers hands it to
        // each manager.
        EventReceiver = new SimEventBridge(Sim.EventManager, isPresentation: true);
        yield return Wait.Frame;

        // Has to finish before LoadScenes, which uses the DungeonManager found here.
        yield return Wait.For(InitManagers());
        yield return Wait.For(LoadScenes());
        // A battle without a level has an empty id and no tutorial. Level "campaign_normal_ch0_1"
        // looks for "fte_level_campaign_normal_ch0_1_01".
        if (gameConfig.LevelDataID != "")
            FtueManager.CheckAndStartLevelSequence($"fte_level_{gameConfig.LevelDataID}_01");
        OnGameManagersCreated?.Invoke();
        yield return Wait.For(SetupPrewarmMaterials());

        CreateSubSystems();
        StartStepping();
        AnnounceReady();
    }

    public static SimSystem.Config CreateSimConfig(CombatModeConfig config, ISimGameDataProvider provider) => new()
    {
        IsSandboxMode = CombatModeConfig.Sandbox,
        DebugDungeonModelIDs = config.DebugDungeonModelIDs,
        Seed = config.Seed,
        Modifiers = config.Modifiers,
        AddEnemyLevel = config.AddEnemyLevel,
        AddEnemyEvo = config.AddEnemyEvo,
        StatMods = config.StatMods,
        LevelId = config.LevelDataID,
        AutoAllySkill = config.DisableAutoAllySkill ? 0 : 2,
        LootCount = config.Loot?.Count ?? 0,
        Location = GetLocation(config.CombatModeType),
        TicksPerSecond = FindIntConstant(provider, "battle_game_ticks_per_second") ?? DEFAULT_TICKS_PER_SECOND,
    };

    private static string? GetLocation(CombatModeTypes kind) => kind switch
    {
        CombatModeTypes.CAMPAIGN => "Campaign",
        CombatModeTypes.SIEGE => "Castle Siege",
        CombatModeTypes.TIMEDUNGEON => "Event Dungeon",
        CombatModeTypes.TOWERDUNGEON => "Pit of Despair",
        CombatModeTypes.COLISEUM_APVP => "Coliseum",
        _ => null,
    };

    /// <summary>
    /// Null, not 0, for a missing or unreadable number, so that the caller can choose its default:
    /// "abc" leads to 30 ticks a second. The invariant culture keeps the player's locale out of it.
    /// </summary>
    private static int? FindIntConstant(ISimGameDataProvider provider, string id) =>
        int.TryParse(provider.GetConstant(id), CultureInfo.InvariantCulture, out int value) ? value : null;

    /// <summary>
    /// A siege needs SimInputSiegeV3 and a coliseum battle SimInputColiseum in the configuration.
    /// Modes without a case of their own, NONE among them, get campaign input.
    /// </summary>
    public static SimInput CreateSimInput(CombatModeConfig config, ISimGameDataProvider provider)
    {
        var simConfig = CreateSimConfig(config, provider);
        var player = config.Player.CreatePlayerInput();
        return config.CombatModeType switch
        {
            CombatModeTypes.SIEGE => SimInputCreator.CreateSiege(simConfig, config.SimInputSiegeV3!, player, provider),
            CombatModeTypes.COLISEUM_APVP => SimInputCreator.CreateColiseum(simConfig, config.SimInputColiseum!, player, provider),
            _ => SimInputCreator.CreateCampaign(simConfig, player, provider),
        };
    }

    private void PrepareEffects()
    {
        FXManager.Instance.Clear();
        FXManager.Instance.RegisterPooledFX(POOLED_HIT_FLASH);
        FXTimeScaleEventManager.Create();
    }

    private void CreateSimulation(CombatModeConfig config, ISimGameDataProvider provider)
    {
        Party = CombatPlayerInfo.CloneMercList(config.Player.Mercs);
        // The recorded input takes precedence over the configuration, so a replay runs with the
        // seed and tick rate in its own record.
        CreateSimSystem(config.ReplayData?.Input ?? CreateSimInput(config, provider), provider, config);
    }

    private void CreateSimSystem(SimInput input, ISimGameDataProvider provider, CombatModeConfig config)
    {
        // The rate comes from game data or a replay, so it can be any number. One that TickRates
        // doesn't define is refused before a simulation exists.
        if (!Enum.IsDefined((GameTickManager.TickRates)input.Config.TicksPerSecond))
            throw new NotSupportedException($"A battle can't run at {input.Config.TicksPerSecond} ticks a second");
        _simSystem = new SimSystem(input, provider);
        simManager = new SimManager(_simSystem, new SimManager.Config());
        if (config.ReplayData is { } replay)
            StartPlayback(replay, config.ReplayFilename);
        // Without a level the limit is 1, but TryOfferRevive makes no offer then anyway.
        _reviveLimit = LevelData?.ReviveLimit ?? 1;
    }

    private void StartPlayback(SimReplay.SimReplayData replay, string? filename)
    {
        // Commands remember that they ran, and the same record may be played again.
        SimManager.AddReplayCommands(replay.SerializedCommands.ConvertAll(command => SimManager.CloneCommand(command)!));
        Sim.SetupReplay(replay.SimResult.TotalTicks, replay.GameDataVersion, filename);
        Sim.desiredNumTickPhases = NextTickNumPhases = 1;
        TickPhaseState = DefaultTickPhaseState = TickPhaseStates.MANUAL;
    }

    private IEnumerator<Wait> InitManagers()
    {
        // Single throws unless there is exactly one of each. Both are found before the loop, so
        // any manager's Init can already reach them through this object.
        ActorManager = Managers.OfType<CombatActorManager>().Single();
        DungeonManager = Managers.OfType<CombatDungeonManager>().Single();
        foreach (var manager in Managers)
        {
            if (manager is not { Enabled: true })
                continue;
            // Added before its Init has run, so that a battle left halfway through still cleans
            // this manager up. CleanUpManagers goes through this list alone.
            initialisedManagers.Add(manager);
            yield return Wait.For(manager.Init(this, EventReceiver, GameConfig));
        }
    }

    private IEnumerator<Wait> LoadScenes()
    {
        bool loaded = false;
        DungeonManager.LoadAllScenes(GameConfig, () => loaded = true);
        // Waits for as long as the callback is outstanding; if it has already run, no frame is
        // lost.
        while (!loaded)
            yield return Wait.Frame;
    }

    private static IEnumerator<Wait> SetupPrewarmMaterials() => ShaderWarmUp.Run();

    /// <summary>
    /// Runs after InitManagers, since the loot manager is given the ActorManager found there.
    /// </summary>
    private void CreateSubSystems()
    {
        StartResponses();
        NISManager = new SarvikNISManager(this);
        LootManager = new CombatLootManager(ActorManager, CombatHudManager.Instance, Sim.EventReceiver, GameConfig.Loot);
    }

    private void AnnounceReady()
    {
        // Registered last, so that the managers have handled an event before this does.
        foreach (var type in handledEvents)
            EventReceiver.RegisterForEventType(this, type);
        GameEventsManager.Instance.BroadcastMessage(ON_COMBAT_GAME_MANAGER_READY, this);
        SimDebugManager = Object.Add<CombatSimDebugManager>();
        SimDebugManager.Init(Sim);
        CombatHudManager.Instance?.UpdateAutoModeButtons();
        PerformanceStats.Instance?.StartFPSData();
        // The flag starts out false, so until this call PauseSimFromNIS ignores a cinematic's
        // request to pause.
        EnableNISPausing(true);
        // Ticks are not split until the room's intro is over.
        TickPhaseState = TickPhaseStates.MANUAL;
    }
}
