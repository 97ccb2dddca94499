using System.Numerics;
using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Engine;
using static Brask.Sarvik.CombatMode;
using static Brask.Sarvik.DevTools.DebugGameSetupHelper;
using static Brask.Sarvik.DevTools.MenuWidgets;

namespace Brask.Sarvik.DevTools;

/// <summary>Sets up test battles and starts them without a server. It remembers every choice for the next start.</summary>
public sealed partial class DebugGameSetupMenu : Component
{
    public enum DesyncCheckStateType
    {
        Off = 0,
        On = 1,
        Multi = 2,
    }

    // The values are stored.
    private enum MenuMode
    {
        Dungeon = 0,
        Hub = 1,
        Siege = 2,
        Coliseum = 3,
        Replay = 4,
        Campaign = 5,
        Options = 6,
    }

    private static readonly (MenuMode Mode, Color Color)[] modeButtons =
    [
        (MenuMode.Hub, Cyan), (MenuMode.Dungeon, Green), (MenuMode.Siege, Magenta), (MenuMode.Coliseum, Yellow),
        (MenuMode.Replay, Red), (MenuMode.Campaign, Blue), (MenuMode.Options, Cyan),
    ];

    private GamedataWrapper gamedata = null!;
    private MenuMode _menuMode;
    private string _sceneName = "";
    private bool _gameStarted;

    // Draws in place of the main view while it is open.
    private Action? subScreen;
    private Vector2 mainScroll;
    private Vector2 _optionscroll;

    public static bool PrioritizeLocalPlayfield { get; private set; }

    public static bool PrioritizeLocalDungeon { get; private set; }

    public static bool LoadIntroForAllies { get; private set; }

    public static DesyncCheckStateType DesyncCheckState { get; private set; }

    public static DebugGameSetupMenu Open()
    {
        var menu = new SceneObject(nameof(DebugGameSetupMenu)).Add<DebugGameSetupMenu>();
        menu.OpenDebug();
        return menu;
    }

    protected override void OnFrame()
    {
        if (_gameStarted)
            return;
        (DevGui.FontSize, DevGui.Align) = (Y / 48, Align.Center);
        DebugGUI.Area();
        (subScreen ?? DrawLanding)();
        DebugGUI.XArea();
    }

    private void OpenDebug()
    {
        var camera = new SceneObject("screen_cam", Object).Add<Camera>();
        (camera.Background, camera.LayerMask) = (new Color(0.1f, 0.1f, 0.1f, 1), 0);
        gamedata = ServiceLocator.Require<IGamedataProvider>().Gamedata!;
        ReadChoices();
        roster = TestRoster.Load(gamedata);
        _coliseumMercs = roster.Rows.ConvertAll(row => row.Clone());
        _siegeInput = SiegePathRules.Load(gamedata);
    }

    private void ReadChoices()
    {
        _menuMode = (MenuMode)Prefs.GetInt(BenchPrefs.MODE);
        _sceneName = Prefs.GetText(BenchPrefs.COMBAT_SCENE);
        _dungeonLevel = Prefs.GetText(BenchPrefs.DUNGEON);
        _campaignLevel = Prefs.GetText(BenchPrefs.CAMPAIGN_LEVEL);
        _siegeOverride = Prefs.GetText(BenchPrefs.SIEGE_OVERRIDE);
        _overrideLevel = Prefs.GetText(BenchPrefs.OVERRIDE_SCENE);
        _siegeCastleLevel = Math.Clamp(Prefs.GetInt(BenchPrefs.CASTLE_LEVEL), 0, MAX_CASTLE_LEVEL);
        _favLevels = [.. Prefs.GetText(BenchPrefs.FAVOURITES).Split(',', StringSplitOptions.RemoveEmptyEntries)];
        CombatModeConfig.Sandbox = Prefs.GetInt(BenchPrefs.SANDBOX) == 1;
        LoadIntroForAllies = Prefs.GetInt(BenchPrefs.ALLY_INTRO) == 1;
        DesyncCheckState = (DesyncCheckStateType)Math.Clamp(Prefs.GetInt(BenchPrefs.DESYNC_CHECK, 1), 0, 2);
    }

    private void DrawLanding()
    {
        DrawModeButtons();
        using var scroll = Scroll(ref mainScroll, X + 4, Y - Y16);
        if (_menuMode is not (MenuMode.Hub or MenuMode.Replay or MenuMode.Options))
            DrawMercs();
        Action panel = _menuMode switch
        {
            MenuMode.Hub => DrawHub,
            MenuMode.Siege => DrawSiege,
            MenuMode.Coliseum => DrawColiseum,
            MenuMode.Replay => DrawReplay,
            MenuMode.Campaign => DrawCampaign,
            MenuMode.Options => DrawOptions,
            _ => DrawDungeon,
        };
        panel();
    }

    private void DrawModeButtons()
    {
        using var row = Row();
        foreach (var (mode, color) in modeButtons)
        {
            if (!DrawButton(mode.ToString(), X7, Y16, color, lit: mode == _menuMode))
                continue;
            if (mode == MenuMode.Hub && _menuMode == MenuMode.Hub)
                StartHub();
            _menuMode = mode;
            Prefs.SetInt(BenchPrefs.MODE, (int)mode);
        }
    }

    private static void DrawHub()
    {
        DrawTitle("Hub", X, Y16, Magenta);
        DrawSandboxSwitch(X, Y12);
        if (DrawStartButton("Start Hub"))
            StartHub();
    }

    private static void StartHub() =>
        GameModeManager.Instance?.SetMode(GameModeManager.GameModeType.HubMode, new HubMode.HubModeConfig { IsLogin = true });

    private void DrawReplay()
    {
        DrawTitle("Replay", X, Y16, Red);
        if (DrawStartButton("Replay Last Battle", enabled: BattleBench.LastReplay != null))
            StartBattle(BattleReplayController.CreatePlaybackConfig(BattleBench.LastReplay!, replayFilename: null));
    }

    private static void DrawOptions()
    {
        using var row = Row();
        if (DrawSwitch("Show Intro for Allies", X2, Y16, LoadIntroForAllies))
        {
            LoadIntroForAllies = !LoadIntroForAllies;
            SaveOption(BenchPrefs.ALLY_INTRO, LoadIntroForAllies ? 1 : 0);
        }
        string state = DesyncCheckState switch { DesyncCheckStateType.Off => "OFF", DesyncCheckStateType.On => "ON", _ => "ON (10x)" };
        if (DrawButton($"Sim Desync Check {state}", X2, Y16, DesyncCheckState == DesyncCheckStateType.Off ? Red : Green))
        {
            DesyncCheckState = (DesyncCheckStateType)(((int)DesyncCheckState + 1) % 3);
            SaveOption(BenchPrefs.DESYNC_CHECK, (int)DesyncCheckState);
        }
    }

    private static void SaveOption(string key, int value)
    {
        Prefs.SetInt(key, value);
        Prefs.Save();
    }

    private static void DrawSandboxSwitch(float width, float height)
    {
        if (!DrawButton($"Sandbox {(CombatModeConfig.Sandbox ? "ON" : "OFF")}", width, height, Yellow))
            return;
        CombatModeConfig.Sandbox = !CombatModeConfig.Sandbox;
        Prefs.SetInt(BenchPrefs.SANDBOX, CombatModeConfig.Sandbox ? 1 : 0);
    }

    private static void DrawPrioritySwitches(float width, float height)
    {
        PrioritizeLocalPlayfield ^= DrawButton($"Playfield Prioritize: {Source(PrioritizeLocalPlayfield)}", width, height, Magenta);
        PrioritizeLocalDungeon ^= DrawButton($"Dungeon Prioritize: {Source(PrioritizeLocalDungeon)}", width, height, Magenta);

        static string Source(bool local) => local ? "Local" : "Server";
    }

    private void OpenSubScreen(Action draw) => (subScreen, _optionscroll) = (draw, Vector2.Zero);

    private void CloseSubScreen() => subScreen = _editRoomInput == null ? null : DrawSiege_EditRoom;

    private void DrawBackButton(float width, float height)
    {
        if (DrawButton("Back", width, height, Red))
            CloseSubScreen();
    }

    /// <summary>A scrolling list of buttons. Pressing one picks its item and closes the sub-screen.</summary>
    private void DrawPickList<T>(IEnumerable<T> items, Func<T, string> caption, Action<T> pick, float height, Color color)
    {
        using var scroll = Scroll(ref _optionscroll, X, height);
        foreach (var item in items)
        {
            if (!DrawButton(caption(item), X - X24, Y16, color))
                continue;
            pick(item);
            CloseSubScreen();
        }
    }

    private void StartBattle(CombatModeConfig config)
    {
        roster.SaveMercPrefs();
        Prefs.Save();
        BattleBench.Start(config);
        _gameStarted = true;
    }
}
