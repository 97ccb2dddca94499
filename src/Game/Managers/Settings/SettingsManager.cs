using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Simulation;
using Engine;

/// <summary>Owns the settings that the server stores for the player, and the list of completed tutorial steps.</summary>
public sealed partial class SettingsManager : ClientListener
{
    /// <summary>The preference for the frame-rate limit; above 0 means limited.</summary>
    public const string LimitFpsKey = "QUALITY_SETTINGS_LIMIT_FPS";

    private static SettingsManager? _instance;

    /// <summary>For the answers with all settings.</summary>
    private readonly AnswerOrder answers = new();

    private readonly AnswerOrder optionAnswers = new();
    private readonly AnswerOrder controlTypeAnswers = new();

    private UserSettings _settings = new();

    public static SettingsManager? Instance => _instance.Live();

    /// <summary>The defaults until the server has answered. Every answer replaces the object.</summary>
    public UserSettings Settings => _settings;

    private static UserSettingsService Service => ServiceLocator.Require<UserSettingsService>();

    public void GetSettings(Action<ResponseError?, UserSettings?>? callback) =>
        ClientUtils.RunAsync<UserSettings?>(
            () => answers.GetLatest(() => BaseService.AsTask<UserSettings>(Service.GetSettings)),
            (error, settings) => SettingsCallback(error, settings, callback));

    /// <summary>Applies an answer. A failed or empty one leaves the held settings as they are.</summary>
    public void SettingsCallback(ResponseError? error, UserSettings? settings, Action<ResponseError?, UserSettings?>? callback)
    {
        if (error != null || settings == null)
        {
            LogManager.LogError(error != null ? "Error getting Settings" : "Error got null Settings");
            callback?.Invoke(error ?? ClientUtils.ProcessingError(), null);
            return;
        }
        answers.Changed();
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
        Save(optionAnswers, done => Service.SaveOptions(Settings, done), then);
    }

    public void SaveControlType(SimSystem.AutoControlStates controlType)
    {
        if (Settings.ControlType == controlType)
            return;
        Settings.ControlType = controlType;
        Save(controlTypeAnswers, done => Service.SaveControlType(Settings, done));
    }

    protected override void OnCreate()
    {
        _instance = this;
        base.OnCreate();
    }

    private static void Save(AnswerOrder order, Action<Action<ResponseError?>> request, Action? then = null) => ManagerRequests.Save(
        order, () => BaseService.AsTask<UserSettings>(done => request(error => done(error, null))), (_, _) => then?.Invoke());

    // The limit belongs to the device, not to the account: the game data only gives its first value.
    private void ApplyFrameRateLimit()
    {
        if (!Prefs.Has(LimitFpsKey))
        {
            Prefs.SetInt(LimitFpsKey, GameConstants.GetInt("limit_framerate", 0) > 0 ? 1 : 0);
            Prefs.Save();
        }
        Settings.limitFps = Prefs.GetInt(LimitFpsKey) > 0;
        App.TargetFrameRate = Settings.limitFps ? 30 : 60;
    }
}
