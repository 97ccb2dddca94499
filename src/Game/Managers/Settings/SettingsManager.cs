using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Simulation;
using Engine;

/// <summary>Owns the settings that the server stores for the player, and the list of completed tutorial steps.</summary>
public sealed partial class SettingsManager : ClientListener
{
    /// <summary>The preference for the frame-rate limit; above 0 means limited.</summary>
    public const string LimitFpsKey = "QUALITY_SETTINGS_LIMIT_FPS";

    private static SettingsManager? _instance;

    private readonly PendingSaves optionSaves = new();
    private readonly PendingSaves controlTypeSaves = new();

    private UserSettings _settings = new();

    public static SettingsManager? Instance => _instance.Live();

    /// <summary>Whether the frame rate is limited until the player chooses.</summary>
    public static bool FirstLimitFps => GameConstants.GetInt("limit_framerate", 0) > 0;

    /// <summary>The defaults until the server has answered. Every answer replaces the object.</summary>
    public UserSettings Settings => _settings;

    private static UserSettingsService Service => ServiceLocator.Require<UserSettingsService>();

    public void GetSettings(Action<ResponseError?, UserSettings?>? callback) =>
        Service.GetSettings((error, settings) => SettingsCallback(error, settings, callback));

    /// <summary>Applies an answer. A failed or empty one leaves the held settings as they are.</summary>
    public void SettingsCallback(ResponseError? error, UserSettings? settings, Action<ResponseError?, UserSettings?>? callback)
    {
        if (error != null || settings == null)
        {
            LogManager.LogError(error != null ? "Error getting Settings" : "Error got null Settings");
            callback?.Invoke(error ?? ClientUtils.ProcessingError(), null);
            return;
        }
        _settings = settings;
        SendKeptOptions();
        if (settings.FTE != null)
            ReplaceCompletedIds(settings.FTE);
        callback?.Invoke(null, settings);
        ApplyFrameRateLimit();
    }

    /// <param name="then">Runs when the server has answered, also after a failure.</param>
    public void SaveOptions(Action? then = null)
    {
        RememberVolumes();
        optionSaves.Begin();
        Service.SaveOptions(Settings, error =>
        {
            if (optionSaves.End() && error == null)
                SaveOptions();
            then?.Invoke();
        });
    }

    public void SaveControlType(SimSystem.AutoControlStates controlType)
    {
        if (Settings.ControlType == controlType)
            return;
        Settings.ControlType = controlType;
        SaveControlType();
    }

    protected override void OnCreate()
    {
        _instance = this;
        base.OnCreate();
    }

    private void SaveControlType()
    {
        controlTypeSaves.Begin();
        Service.SaveControlType(Settings, error =>
        {
            if (controlTypeSaves.End() && error == null)
                SaveControlType();
        });
    }

    // The limit belongs to the device, not to the account: the game data only gives its first value.
    private void ApplyFrameRateLimit()
    {
        if (!Prefs.Has(LimitFpsKey))
        {
            Prefs.SetInt(LimitFpsKey, FirstLimitFps ? 1 : 0);
            Prefs.Save();
        }
        Settings.limitFps = Prefs.GetInt(LimitFpsKey) > 0;
        App.TargetFrameRate = Settings.limitFps ? 30 : 60;
    }
}
