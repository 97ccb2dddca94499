/*
 * Holds three on/off settings in a cache, applies them to the screen and sound, and stores them as
 * preferences. On creation the component registers its message handlers, fills the cache and
 * applies the stored values. After that, a message to its object or the F11 key leads to one of
 * three setters, which apply the value and pass it to SetPref. Toggles and queries read only the
 * cache.
 */
using Engine;

namespace Brask.Pellam;

/// <summary>The device settings for full screen, sound and music. They are accessed through messages to its object.</summary>
public sealed class GlobalSettings : Component
{
    private const string s_ObjectName = "GlobalSettings";
    /// <summary>
    /// These texts are the stored preference names, so changing one loses the players' saved
    /// choice.
    /// </summary>
    private const string IS_FULL_SCREEN = "IsFullScreen";
    private const string IS_AUDIO_MUTED = "IsAudioMuted";
    private const string IS_MUSIC_MUTED = "IsMusicMuted";

    /// <summary>The preferences in which they are kept.</summary>
    public static readonly IReadOnlyList<string> Keys = [IS_FULL_SCREEN, IS_AUDIO_MUTED, IS_MUSIC_MUTED];

    private static SceneObject? s_GlobalSettingsObject;

    /// <summary>
    /// Filled by CachePrefs with exactly the names in Keys. Reading another name, or reading before
    /// that, throws.
    /// </summary>
    private readonly Dictionary<string, bool> m_CachedPrefs = [];

    public static SceneObject GetGlobalSettingsObject()
    {
        SetUpGlobalGameSettingsObject();
        return s_GlobalSettingsObject!;
    }

    public static void SetUpGlobalGameSettingsObject()
    {
        // Repeated calls keep the one live object. If it has been destroyed, a new one is made and
        // reads the preferences again.
        if (s_GlobalSettingsObject.Live() != null)
            return;
        s_GlobalSettingsObject = new SceneObject(s_ObjectName);
        s_GlobalSettingsObject.Persist();
        s_GlobalSettingsObject.Add<GlobalSettings>();
    }

    public void SetFullScreen(bool DoFullScreen)
    {
        Screen.FullScreen = DoFullScreen;
        SetPref(IS_FULL_SCREEN, DoFullScreen);
    }

    public void MuteAudio(bool DoMuteAudio)
    {
        // Muting uses a volume just above zero. Unmuting sets 1, not an earlier volume.
        Sound.Volume = DoMuteAudio ? 0.0001f : 1;
        SetPref(IS_AUDIO_MUTED, DoMuteAudio);
    }

    public void MuteMusic(bool DoMuteMusic)
    {
        // A local is needed because the argument goes by ref. Listeners of this message must take
        // two bools.
        bool OnlyIfIsForMusic = true;
        Messenger.BroadcastToAllListeners("MuteAudioJukebox", ref DoMuteMusic, ref OnlyIfIsForMusic);
        SetPref(IS_MUSIC_MUTED, DoMuteMusic);
    }

    public bool GetCachedPref(string key) => m_CachedPrefs[key];

    protected override void OnCreate()
    {
        RegisterMessageHandlers();
        // Must come before the setters, because GetCachedPref and SetPref both expect the key in
        // the cache.
        CachePrefs();
        // Full screen is only ever switched on here: a stored "off" leaves the window as it
        // started. The two sound settings are applied either way.
        if (GetCachedPref(IS_FULL_SCREEN))
            SetFullScreen(true);
        MuteAudio(GetCachedPref(IS_AUDIO_MUTED));
        MuteMusic(GetCachedPref(IS_MUSIC_MUTED));
    }

    protected override void OnFrame()
    {
        if (!Input.IsPressed(Key.F11))
            return;
        OnToggleIsFullScreen();
        // The setters only set the preference, so the key press saves it itself. Changes made
        // through messages are not saved in this class.
        Prefs.Save();
    }

    protected override void OnDestroy() => UnregisterMessageHandlers();

    private void RegisterMessageHandlers()
    {
        Messenger.AddListener(Object, "ToggleIsFullScreen", OnToggleIsFullScreen);
        Messenger.AddListener<bool>(Object, "GetIsFullScreen", OnGetIsFullScreen);
        Messenger.AddListener<bool>(Object, "SetIsFullScreen", OnSetIsFullScreen);
        Messenger.AddListener(Object, "ToggleIsAudioMuted", OnToggleIsAudioMuted);
        Messenger.AddListener<bool>(Object, "GetIsAudioMuted", OnGetIsAudioMuted);
        Messenger.AddListener(Object, "ToggleIsMusicMuted", OnToggleIsMusicMuted);
        Messenger.AddListener<bool>(Object, "GetIsMusicMuted", OnGetIsMusicMuted);
    }

    /// <summary>
    /// Has to mirror RegisterMessageHandlers, since removing a message that was never added throws.
    /// The new delegates match the old ones because they have the same target and method.
    /// </summary>
    private void UnregisterMessageHandlers()
    {
        Messenger.RemoveListener(Object, "ToggleIsFullScreen", OnToggleIsFullScreen);
        Messenger.RemoveListener<bool>(Object, "GetIsFullScreen", OnGetIsFullScreen);
        Messenger.RemoveListener<bool>(Object, "SetIsFullScreen", OnSetIsFullScreen);
        Messenger.RemoveListener(Object, "ToggleIsAudioMuted", OnToggleIsAudioMuted);
        Messenger.RemoveListener<bool>(Object, "GetIsAudioMuted", OnGetIsAudioMuted);
        Messenger.RemoveListener(Object, "ToggleIsMusicMuted", OnToggleIsMusicMuted);
        Messenger.RemoveListener<bool>(Object, "GetIsMusicMuted", OnGetIsMusicMuted);
    }

    private void OnToggleIsFullScreen() => SetFullScreen(!GetCachedPref(IS_FULL_SCREEN));

    /// <summary>
    /// Answers by writing to the sender's variable, which the sender reads after the broadcast.
    /// </summary>
    private void OnGetIsFullScreen(ref bool isFullScreen) => isFullScreen = GetCachedPref(IS_FULL_SCREEN);

    private void OnSetIsFullScreen(ref bool isFullScreen) => SetFullScreen(isFullScreen);

    private void OnToggleIsAudioMuted() => MuteAudio(!GetCachedPref(IS_AUDIO_MUTED));

    private void OnGetIsAudioMuted(ref bool isMuted) => isMuted = GetCachedPref(IS_AUDIO_MUTED);

    private void OnToggleIsMusicMuted() => MuteMusic(!GetCachedPref(IS_MUSIC_MUTED));

    private void OnGetIsMusicMuted(ref bool isMuted) => isMuted = GetCachedPref(IS_MUSIC_MUTED);

    private void CachePrefs()
    {
        // Only a stored 1 counts as on; any other number is off.
        foreach (string key in Keys)
            m_CachedPrefs[key] = Prefs.GetInt(key) == 1;
    }

    private void SetPref(string key, bool value)
    {
        // Applying the stored values at startup writes nothing. With IsAudioMuted stored as 1, the
        // cache is already true when MuteAudio(true) gets here.
        if (m_CachedPrefs[key] == value)
            return;
        m_CachedPrefs[key] = value;
        Prefs.SetInt(key, value ? 1 : 0);
    }
}
