/*
 * Shows a start menu in which a developer picks a server and boot switches before the game loads.
 * Open puts the component in a scene, OnCreate prepares the HTTP client, and OnStart loads the
 * stored choices and then asks the servers for their versions. From then on OnFrame draws either
 * the server list or the main selector. The choices reach the game through static members of
 * ClientManager and VimoBootParams, which ReadSelections fills from Prefs, so they outlive the
 * menu when StartGame loads the next scene.
 */
using Brask.Client;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary><c>--launcher</c>: chooses the game server and some switches of the boot, then starts the game.</summary>
public sealed partial class SelectorMenu : Component
{
    private const string DEBUG_USER_PREFS = "debug_user";
    private const string SELECTED_SERVER_PREF = "server_pref";
    private const string FTE_ENABLED_PREF = "fte_enabled_pref";
    private const string LOCAL_HOST_PREF = "local_host_pref";
    private const string RECONNECT_PREF = "reconnect_pref";
    private const string INACTIVE_ENV_PREF = "inactive_env_pref";
    private const string ENV_PREF = "env_pref";
    private const string SECONDARY_DL_ENABLED_PREF = "secondary_dl_enabled_pref";

    private SelectedServer currentServer = SelectedServer.DEV_1;
    private string _username = "";

    /// <summary>Makes the launcher's scene: this menu over a black background.</summary>
    public static void Open() => new SceneObject(nameof(SelectorMenu)).Add<SelectorMenu>();

    /// <summary>Deletes the downloaded content, but no settings.</summary>
    public static void ClearDLC()
    {
        Log.Error("Clearing persistent path");
        DLCManager.DeleteDownloads();
    }

    /// <summary>Forgets every setting, the launcher's own too.</summary>
    public static void DeleteData()
    {
        Prefs.DeleteAll();
        Prefs.Save();
    }

    public static void StartSarvik()
    {
        // Set here as well as in OnCreate, because this static method can run without a menu
        // having been created.
        BraskBootParams.LaunchType = BraskBootParams.LAUNCH_TYPE.LAUNCH_SELECTOR;
        DeveloperPanel.Create();
        StartGame();
    }

    public void ToggleInactive()
    {
        // The presence of the key is the stored state, not its value: with the key there, the
        // switch goes off and the key is deleted; without it, the switch goes on and 1 is written.
        ClientManager.InactiveEnvironment = !Prefs.Has(INACTIVE_ENV_PREF);
        if (ClientManager.InactiveEnvironment)
            Prefs.SetInt(INACTIVE_ENV_PREF, 1);
        else
            Prefs.Delete(INACTIVE_ENV_PREF);
    }

    public void SaveCurrentSelections()
    {
        Prefs.SetText(DEBUG_USER_PREFS, _username);
        Prefs.SetInt(SELECTED_SERVER_PREF, (int)currentServer);
        Prefs.SetInt(FTE_ENABLED_PREF, VimoBootParams.FTEEnabled ? 1 : 0);
        Prefs.SetInt(RECONNECT_PREF, VimoBootParams.ReconnectMatch ? 1 : 0);
        Prefs.Save();
    }

    protected override void OnCreate()
    {
        BraskBootParams.LaunchType = BraskBootParams.LAUNCH_TYPE.LAUNCH_SELECTOR;
        // A request that takes over 30 seconds throws, which GetServerInfo catches, leaving that
        // server unanswered. Disposing the client with the menu cancels requests still running.
        HttpClient = DisposeOnDestroy(new HttpClient(new SocketsHttpHandler { UseProxy = false }) { Timeout = TimeSpan.FromSeconds(30) });
    }

    protected override void OnStart()
    {
        Debug.Initialize();
        var camera = Object.Add<Camera>();
        (camera.Background, camera.LayerMask) = (Color.Black, 0);
        RenderProfileManager.gfxQualitySetting = RenderProfileManager.GFXQualitySetting.SERVER;
        // Has to come before InitServerInfo, since it may replace the LOCAL address that is asked
        // there.
        ReadSelections();
        ClientManager.SetURI(GetServerURI(currentServer));
        // Not awaited, so the menu is drawn while requests run. GetServerInfo catches request
        // failures itself.
        _ = InitServerInfo();
    }

    protected override void OnFrame()
    {
        Pellam.Utils.DebugFontUpdate();
        DebugGUI.Area();
        if (ShowServerDropdown)
            DrawServers();
        else
            DrawSelector();
        DebugGUI.XArea();
    }

    private static void StartGame() => Scenes.Load(VimoBoot.SCENE);

    private void ReadSelections()
    {
        _username = Prefs.GetText(DEBUG_USER_PREFS);
        VimoBootParams.FTEEnabled = ReadSwitch(FTE_ENABLED_PREF, VimoBootParams.FTEEnabled);
        VimoBootParams.SecondaryDownloadEnabled = ReadSwitch(SECONDARY_DL_ENABLED_PREF, VimoBootParams.SecondaryDownloadEnabled);
        if (Prefs.Has(LOCAL_HOST_PREF))
            ClientManager.Servers.LOCAL = Prefs.GetText(LOCAL_HOST_PREF);
        var stored = (SelectedServer)Prefs.GetInt(SELECTED_SERVER_PREF, (int)currentServer);
        // A number outside the enum, such as 15, keeps the default DEV_1.
        currentServer = Enum.IsDefined(stored) ? stored : currentServer;
        // The key can only turn the switch on; without it, a value that is already true stays.
        ClientManager.InactiveEnvironment |= Prefs.Has(INACTIVE_ENV_PREF);
        ClientManager.IsPointingToGreenEnv = ReadSwitch(ENV_PREF, ClientManager.IsPointingToGreenEnv);
    }

    /// <summary>
    /// A missing key gives the fallback; of the stored numbers, 1 alone means on.
    /// </summary>
    private static bool ReadSwitch(string key, bool fallback) => Prefs.GetInt(key, fallback ? 1 : 0) == 1;

    private static void SaveSwitch(string key, bool value)
    {
        Prefs.SetInt(key, value ? 1 : 0);
        Prefs.Save();
    }
}
