/*
 * Runs the set-up menu from its creation to the start of a game. Open adds the component and calls
 * OpenDebug at once, which loads the game data, the stored choices and the roster that the drawing
 * code relies on. OnFrame then redraws the current view in each frame, and a press changes fields
 * and usually Prefs on the spot. StartBattle and StartHub hand over to BattleBench and set
 * _gameStarted, which stops the drawing. The static options outlive the menu object.
 */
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
    /// <summary>
    /// The numbers are stored, clamped to 0 to 2 and cycled modulo 3, so they must stay contiguous
    /// from zero.
    /// </summary>
    public enum DesyncCheckStateType
    {
        Off = 0,
        On = 1,
        Multi = 2,
    }

    // The values are stored.
    private enum MenuMode
    {
        DUNGEON_MENU_MODE = 0,
        HUB_MENU_MODE = 1,
        SIEGE_MENU_MODE = 2,
        COLISEUM_MODE = 3,
        REPLAY_MENU_MODE = 4,
        CAMPAIGN_MENU_MODE = 5,
        OPTIONS_MENU_MODE = 6,
    }

    /// <summary>
    /// The order here is the order on screen and is independent of the stored enum values.
    /// </summary>
    private static readonly (MenuMode Mode, string Caption, Color Color)[] modeButtons =
    [
        (MenuMode.HUB_MENU_MODE, "Hub", Cyan),
        (MenuMode.DUNGEON_MENU_MODE, "Dungeon", Green),
        (MenuMode.SIEGE_MENU_MODE, "Siege", Magenta),
        (MenuMode.COLISEUM_MODE, "Coliseum", Yellow),
        (MenuMode.REPLAY_MENU_MODE, "Replay", Red),
        (MenuMode.CAMPAIGN_MENU_MODE, "Campaign", Blue),
        (MenuMode.OPTIONS_MENU_MODE, "Options", Cyan),
    ];

    private GamedataWrapper gamedata = null!;
    private MenuMode _menuMode;
    private string _sceneName = "";
    private bool _gameStarted;
    private int _sandboxMode;
    private Vector2 mainScroll;

    /// <summary>
    /// This and PrioritizeLocalDungeon aren't written to Prefs, so both are false again in a new
    /// process.
    /// </summary>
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
        // The view is looked up before it draws, so a press inside it can't switch views halfway
        // through the area.
        GetCurrentView()();
        DebugGUI.XArea();
    }

    private void OpenDebug()
    {
        var camera = new SceneObject("screen_cam", Object).Add<Camera>();
        (camera.Background, camera.LayerMask) = (new Color(0.1f, 0.1f, 0.1f, 1), 0);
        gamedata = ServiceLocator.Require<IGamedataProvider>().Gamedata!;
        // Everything below needs gamedata, and the opponents are copied from the roster, so this
        // order matters.
        ReadChoices();
        roster = TestRoster.Load(gamedata);
        _coliseumMercs = roster.CopyAsOpponents();
        _status = ReadCharacterStatus();
        _talismanDict = PopulateTalismanDict();
        // A lookup gives an empty sequence for a slot without talents, where a dictionary would
        // throw.
        _talentSlotDict = gamedata.CastleTalents.Items.ToLookup(talent => (SlotKind)talent.Slot);
        _siegeInput = SiegePathRules.Load(gamedata);
    }

    private void ReadChoices()
    {
        // The number isn't checked. An unknown one lights no mode button and shows the dungeon
        // panel, the default arm in DrawLanding.
        _menuMode = (MenuMode)Prefs.GetInt(BenchPrefs.MODE);
        _sceneName = Prefs.GetText(BenchPrefs.COMBAT_SCENE);
        _dungeonLevel = Prefs.GetText(BenchPrefs.DUNGEON);
        _campaignLevel = Prefs.GetText(BenchPrefs.CAMPAIGN_LEVEL);
        _siegeOverride = Prefs.GetText(BenchPrefs.SIEGE_OVERRIDE);
        _overrideLevel = Prefs.GetText(BenchPrefs.OVERRIDE_SCENE);
        _replayFilename = Prefs.GetText(BenchPrefs.REPLAY_FILE);
        _siegeCastleLevel = Math.Clamp(Prefs.GetInt(BenchPrefs.CASTLE_LEVEL), 0, MAX_CASTLE_LEVEL);
        // Empty entries are dropped, so "a,,b" gives two favourites.
        _favLevels = [.. Prefs.GetText(BenchPrefs.FAVOURITES).Split(',', StringSplitOptions.RemoveEmptyEntries)];
        // Going through the setter also brings CombatModeConfig.Sandbox in line with the stored
        // value.
        SetSandboxMode(Prefs.GetInt(BenchPrefs.SANDBOX));
        LoadIntroForAllies = Prefs.GetInt(BenchPrefs.ALLY_INTRO) == 1;
        // Clamping keeps the cast within the enum: a stored 7 becomes 2, which is Multi.
        DesyncCheckState = (DesyncCheckStateType)Math.Clamp(Prefs.GetInt(BenchPrefs.DESYNC_CHECK, 1), 0, 2);
    }

    private void DrawLanding()
    {
        DrawModeButtons();
        // The mode buttons take up Y16 of the height, and the scroll area gets the rest. Its
        // position is separate from that of the sub-screens, so coming back from one keeps the
        // place.
        using var scroll = Scroll(ref mainScroll, X + 4, Y - Y16);
        if (_menuMode is not (MenuMode.HUB_MENU_MODE or MenuMode.REPLAY_MENU_MODE or MenuMode.OPTIONS_MENU_MODE))
            DrawMercs();
        // The mode is read after the buttons were drawn, so a press shows its panel in the same
        // frame.
        Action panel = _menuMode switch
        {
            MenuMode.HUB_MENU_MODE => DrawHub,
            MenuMode.SIEGE_MENU_MODE => DrawSiege,
            MenuMode.COLISEUM_MODE => DrawColiseum,
            MenuMode.REPLAY_MENU_MODE => DrawReplay,
            MenuMode.CAMPAIGN_MENU_MODE => DrawCampaign,
            MenuMode.OPTIONS_MENU_MODE => DrawOptions,
            _ => DrawDungeon,
        };
        panel();
    }

    private void DrawModeButtons()
    {
        using var row = Row();
        foreach (var (mode, caption, color) in modeButtons)
        {
            if (!DrawButton(caption, X7, Y16, color, lit: mode == _menuMode))
                continue;
            // The first press on Hub selects it and a second one starts it. The test must precede
            // the assignment below, or the first press would start it too.
            if (mode == MenuMode.HUB_MENU_MODE && _menuMode == MenuMode.HUB_MENU_MODE)
                StartHub();
            _menuMode = mode;
            Prefs.SetInt(BenchPrefs.MODE, (int)mode);
        }
    }

    private void DrawHub()
    {
        DrawTitle("Hub", X, Y16, Magenta);
        DrawSandboxSwitch(X, Y12);
        if (DrawStartButton("Start Hub"))
            StartHub();
    }

    private void StartHub()
    {
        BattleBench.StartHub();
        _gameStarted = true;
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
            // Cycles Off, On, Multi and back to Off, as (2 + 1) % 3 is 0.
            DesyncCheckState = (DesyncCheckStateType)(((int)DesyncCheckState + 1) % 3);
            SaveOption(BenchPrefs.DESYNC_CHECK, (int)DesyncCheckState);
        }
    }

    /// <summary>
    /// Saves at once, because the options panel has no start button whose StartBattle would do it.
    /// </summary>
    private static void SaveOption(string key, int value)
    {
        Prefs.SetInt(key, value);
        Prefs.Save();
    }

    private void DrawSandboxSwitch(float width, float height)
    {
        if (!DrawButton($"Sandbox {(_sandboxMode == 1 ? "ON" : "OFF")}", width, height, Yellow))
            return;
        SetSandboxMode(_sandboxMode == 1 ? 0 : 1);
        Prefs.SetInt(BenchPrefs.SANDBOX, _sandboxMode);
    }

    /// <summary>
    /// Keeps the field and the static battle setting in step. Only 1 means on.
    /// </summary>
    private void SetSandboxMode(int mode) => (_sandboxMode, CombatModeConfig.Sandbox) = (mode, mode == 1);

    private static void DrawPrioritySwitches(float width, float height)
    {
        // DrawButton returns true on a press, so the XOR flips the flag then and leaves it alone
        // otherwise.
        PrioritizeLocalPlayfield ^= DrawButton($"Playfield Prioritize: {Source(PrioritizeLocalPlayfield)}", width, height, Magenta);
        PrioritizeLocalDungeon ^= DrawButton($"Dungeon Prioritize: {Source(PrioritizeLocalDungeon)}", width, height, Magenta);

        static string Source(bool local) => local ? "Local" : "Server";
    }

    private void StartBattle(CombatModeConfig config)
    {
        // The roster writes its entries first so that Prefs.Save includes them, and both precede
        // the start so that the choices are kept even if it fails.
        roster.SaveMercPrefs();
        Prefs.Save();
        BattleBench.Start(config);
        _gameStarted = true;
    }
}
