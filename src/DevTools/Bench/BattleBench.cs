/*
 * Runs battles on the local machine. Open boots the services and then runs Begin, which starts the
 * battle named first in the arguments or else loads the set-up menu. Events drive the rest: a
 * ready battle gets its control mode, its results are recorded, and a ready ProtoMode opens the
 * menu. The static instance links the static members to the component, so Boot has to run before
 * LastReplay or StartHub can find a bench.
 */
using Brask.Client.Gamedata;
using Brask.Client.Service;
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Server;
using Engine;
using static Brask.Sarvik.CombatMode;
using static Brask.Sarvik.GameModeManager;
using static Brask.Simulation.SimSystem;

namespace Brask.Sarvik.DevTools;

/// <summary>Battles without a server: <c>./run --bench</c> opens the set-up menu, and with a name starts that battle at once.</summary>
public sealed class BattleBench : Component
{
    /// <summary>
    /// The battle's name has to come before the options, because Begin looks for it in the first
    /// argument only.
    /// </summary>
    public const string USAGE = "[LEVEL | DUNGEON | siege | coliseum] [--heroes ID,ID] [--max] [--manual] [--quality 0-9] [--online]";

    private static readonly string[] battleBundles =
        ["characters_bundle", "weapons_bundle", "skills_bundle", "fx_bundle", "cinematics_bundle", "misc_bundle", "fte_misc_bundle", "audio_bundle", "firstresponder_bundle"];

    /// <summary>
    /// Set in OnCreate and not reset when StartHub destroys the bench, so readers go through Live()
    /// and handle null.
    /// </summary>
    private static BattleBench? instance;

    /// <summary>
    /// FULL unless Boot finds --manual; OnBattleReady applies it to each battle.
    /// </summary>
    private AutoControlStates controlType = AutoControlStates.FULL;
    private SimReplay.SimReplayData? lastReplay;

    /// <summary>The record of the last battle that was fought to its end in this run.</summary>
    public static SimReplay.SimReplayData? LastReplay => instance.Live()?.lastReplay;

    /// <summary>
    /// Usable only after the services are registered and the game data is loaded; the
    /// null-forgiving operator checks nothing at run time.
    /// </summary>
    private static GamedataWrapper Gamedata => ServiceLocator.Require<IGamedataProvider>().Gamedata!;

    /// <summary>Adds what a battle needs beyond the services of a screen.</summary>
    public static void AddBattleServices(SceneObject boot)
    {
        // Bundles without a folder in the content are skipped instead of being requested.
        foreach (string bundle in battleBundles.Where(bundle => Directory.Exists(Path.Combine(Assets.FindContentFolder()!, "bundles", bundle))))
            AssetManager.Instance!.LoadBundleSync(bundle);
        boot.GetOrAdd<RenderGlobalsSelector>();
        boot.GetOrAdd<LevelInfoList>();
        boot.GetOrAdd<SarvikTimelineManager>();
        boot.GetOrAdd<GameModeManager>();
    }

    /// <param name="args">See <see cref="USAGE"/>.</param>
    public static void Open(string[] args)
    {
        var bench = Boot(args);
        bench.Run(bench.Begin(args));
    }

    /// <summary>Boots the bench in a running engine, without a battle.</summary>
    public static BattleBench Boot(string[] args)
    {
        var boot = ScreenBoot.CreateBootObject();
        // The services go in before the bench, which reads the game data through the service
        // locator.
        ScreenBoot.AddOfflineServices(boot);
        ScreenBoot.AddSound(boot, "UI");
        AddBattleServices(boot);
        // Passes the word after --quality, so "--quality 5" gives "5"; null if the option or its
        // value is missing.
        OfflineRenderProfiles.Use(boot, args.SkipWhile(arg => arg != "--quality").ElementAtOrDefault(1));
        var bench = boot.Add<BattleBench>();
        // Set before Open runs Begin, and therefore before a battle can ask for the control mode.
        if (args.Contains("--manual"))
            bench.controlType = AutoControlStates.MANUAL;
        DeveloperPanel.Create();
        return bench;
    }

    /// <summary>Enters the battle, which returns to the set-up menu.</summary>
    public static void Start(CombatModeConfig config)
    {
        // The battle's end then leads to ProtoMode, whose ready event opens the menu again in
        // OnModeReady.
        config.ReturnMode = GameModeType.ProtoMode;
        // Without a GameModeManager nothing starts; AddBattleServices puts one on the boot object.
        GameModeManager.Instance?.SetMode(GameModeType.CombatMode, config);
    }

    /// <summary>Leaves the bench for the game itself, as a prepared player on a server in memory.</summary>
    public static void StartHub()
    {
        if (instance.Live() is not { } bench)
            return;
        // The session needs the bench's scene object, so it is created while the bench still
        // exists.
        var session = PreparedSession.Create(bench.Object, new() { NewPlayers = PlayerPreset.Veteran });
        bench.Destroy();
        session.Run(SignInAndStart(session));
    }

    /// <param name="name">A campaign level, a dungeon, "siege" or "coliseum".</param>
    public static CombatModeConfig CreateNamedBattle(string name, TestRoster roster) => name switch
    {
        "siege" => BenchBattles.Siege(roster, SiegePathRules.Load(Gamedata), castleLevel: 0),
        "coliseum" => BenchBattles.Coliseum(roster, roster.CopyAsOpponents()),
        _ when Gamedata.ChapterLevels.FindByPK(name) is { } level => BenchBattles.Campaign(roster, level),
        _ when Gamedata.Dungeons.FindByPK(name) != null => BenchBattles.Dungeon(roster, name),
        _ => throw new CommandException(
            $"There is no level or dungeon '{name}'. Levels: {string.Join(", ", Gamedata.ChapterLevels.Items.Select(level => level.ID))}"),
    };

    protected override void OnCreate()
    {
        // A bench created later takes the place of the earlier one.
        instance = this;
        this.Listen(GameEventsConstants.ON_EVENT_MATCH_RESULTS, OnMatchResults);
        this.Listen<GameModeType>(GameEventsConstants.ON_GAME_MODE_READY, OnModeReady);
        this.Listen<CombatGameManager>(GameEventsConstants.ON_COMBAT_GAME_MANAGER_READY, OnBattleReady);
    }

    /// <summary>With --online a server keeps the replays of all battles until the end of the run.</summary>
    private IEnumerator<Wait> Begin(string[] args)
    {
        // Waits for the connection, so a battle named in the arguments starts only after the
        // sign-in.
        if (args.Contains("--online"))
            yield return Wait.For(PreparedSession.Create(Object, new() { NewPlayers = PlayerPreset.Veteran }).Connect());
        // "siege --max" starts a siege at once, while "--max siege" opens the menu, because its
        // first argument is an option.
        if (args is [var name, ..] && !name.StartsWith("--"))
            Start(CreateNamedBattle(name, CreateRoster(args)));
        else
            ProtoMode.LoadDebugMenu();
    }

    /// <summary>
    /// Keep the order: the modes are prepared only once the session is connected, and the main mode
    /// starts only once they are ready.
    /// </summary>
    private static IEnumerator<Wait> SignInAndStart(PreparedSession session)
    {
        yield return Wait.For(session.Connect());
        yield return Wait.For(VimoGameStartService.PrepareModes(session.Object));
        VimoGameStartService.StartMainGameMode();
    }

    /// <summary>
    /// Reads the word after --heroes: "--heroes a,b --max" gives a maximised roster of a and b. If
    /// the option or its value is missing, the roster comes from TestRoster.Load.
    /// </summary>
    private static TestRoster CreateRoster(string[] args)
    {
        string? heroes = args.SkipWhile(arg => arg != "--heroes").ElementAtOrDefault(1);
        var roster = heroes == null ? TestRoster.Load(Gamedata) : TestRoster.Create(Gamedata, heroes.Split(','));
        if (args.Contains("--max"))
            roster.Maximize();
        return roster;
    }

    /// <summary>
    /// Driven by the event rather than by Start, so battles started from the menu get the same
    /// control mode.
    /// </summary>
    private void OnBattleReady(CombatGameManager battle) => battle.SetAutoControls(controlType);

    private void OnMatchResults()
    {
        var battle = CombatGameManager.Instance!;
        // Recorded with or without a server, and replaces the record of the battle before.
        lastReplay = SimReplay.Record(battle.Sim);
        // A registered ReplayService shows that there is a server to upload to. Playing back a
        // replay does not upload it again.
        if (ServiceLocator.Get<ReplayService>() != null && !battle.Sim.IsReplayPlayback)
            battle.SimDebugManager?.SaveAndUploadReplay(null);
    }

    /// <summary>
    /// Reacts to ProtoMode only, which includes the return from a battle that Start configured.
    /// </summary>
    private static void OnModeReady(GameModeType mode)
    {
        if (mode == GameModeType.ProtoMode)
            DebugGameSetupMenu.Open();
    }
}
