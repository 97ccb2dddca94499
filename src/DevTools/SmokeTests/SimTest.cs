using System.Globalization;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam;
using Engine;
using Newtonsoft.Json;
using static Brask.Sarvik.CombatMode;
using static Brask.Sarvik.GameModeManager;

namespace Brask.Sarvik.DevTools;

/// <summary>Prepares one test battle and enters it. Each choice is written to a log of its own.</summary>
public sealed partial class SimTest : Component
{
    private static SimTest? instance;
    private static string logFilePath = "";
    private static string logFileFullName = "";

    /// <summary>False takes the battle that the set-up menu has stored.</summary>
    [Stored] private bool offlineMode = true;

    /// <summary>Loaded instead of the dungeon's own scene.</summary>
    [Stored] private string sceneName = "";

    private List<UserMercenary> userMercs = [];
    private string dungeonLevel = "";
    private int sandboxMode;

    /// <summary>The row of the test table.</summary>
    [Stored] private int smokeLevelCount = 0;

    public static SimTest? Instance => instance.Live();

    public static bool Exists => Instance != null;

    /// <summary>Empty before the first battle was prepared.</summary>
    public static string LogFile => logFileFullName;

    public bool screenshotTaken { get; private set; }

    public bool IsUserDataValid => userMercs.Count > 0 && (dungeonLevel != "" || sceneName != "");

    // The battle's files differ only in their type.
    private string FilePath => $"{logFilePath}{smokeLevelCount:0000}_{FileNames.MakePlain(dungeonLevel)}";

    /// <summary>Logs the line, and adds it to the battle's file without its colour tags.</summary>
    public static void WriteLog(string line)
    {
        Log.Info(line);
        if (logFileFullName == "")
            return;
        Directory.CreateDirectory(logFilePath);
        File.AppendAllText(logFileFullName, SimConsoleLog.StripColorTags(line) + "\n");
    }

    [Handler]
    public void SetupSmokeTest()
    {
        SetupSmokeTestData();
        this.Listen(GameEventsConstants.ON_EVENT_MATCH_RESULTS, OnEndMatchResults);
        this.Listen(GameEventsConstants.ON_COMBAT_RESULTS_SKIPPED, OnEndMatchResults);
    }

    [Handler]
    public void ChangeModeCombat()
    {
        var config = new CombatModeConfig();
        config.Player.SetMercenaries(userMercs, supportMerc: null, supportTalismans: null);
        if (dungeonLevel != "")
            config.DebugDungeonModelID = dungeonLevel;
        if (sceneName != "")
            config.SceneName = sceneName;
        CombatModeConfig.Sandbox = sandboxMode == 1;
        GameModeManager.Instance?.SetMode(GameModeType.CombatMode, config);
    }

    [Handler]
    public void ChangeModeSetup() => ProtoMode.LoadDebugMenu();

    /// <summary>Puts a picture of the window beside the battle's log.</summary>
    [Handler]
    public async Task TakeScreenshot()
    {
        byte[] picture = await Screen.Capture();
        Directory.CreateDirectory(logFilePath);
        await File.WriteAllBytesAsync(FilePath + ".png", picture);
        screenshotTaken = true;
    }

    /// <param name="time">Has no effect.</param>
    public IEnumerator<Wait> WaitAndChangeLevel(float time)
    {
        yield return Wait.Frame;
    }

    public bool ReadGameDataJSON() => false;

    protected override void OnCreate()
    {
        if (Exists)
            LogManager.LogError("Multiple SimTest instances detected!");
        else
            instance = this;
        Object.Persist();
        string time = DateTime.Now.ToString("MM-dd-yyyy_HH-mm", CultureInfo.InvariantCulture);
        logFilePath = Path.Combine(Device.Current.DataFolder, "Smokes", time) + "/";
    }

    protected override void OnStart() => Init();

    private void Init()
    {
        if (!offlineMode)
            LoadPlayerData();
        if (!BraskBootParams.HasAppLaunched)
            Scenes.Load(VimoBoot.SCENE);
    }

    private void LoadPlayerData()
    {
        sandboxMode = Prefs.GetInt(BenchPrefs.SANDBOX);
        dungeonLevel = Prefs.GetText(BenchPrefs.DUNGEON);
        try
        {
            userMercs = JsonConvert.DeserializeObject<List<UserMercenary>>(Prefs.GetText(BenchPrefs.ROSTER)) ?? userMercs;
        }
        catch (JsonException failure)
        {
            LogManager.LogError("Error parsing Mercenary local data! e=" + failure.Message);
        }
    }

    /// <summary>The result is judged by whoever started the test.</summary>
    private static void OnEndMatchResults(object? result)
    {
    }
}
