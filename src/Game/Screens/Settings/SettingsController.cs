/*
 * Loads the stored options into checkboxes, volume and quality controls, and carries the player's
 * changes to the live settings, the local preferences and the server. OnStart copies the settings
 * into fields; the click handlers then change fields and settings together and note in
 * _optionsChanged that something is left to send. OnDestroy applies the quality, writes the
 * preferences and sends the options, while OnQuit hands unsent options on to the next session.
 * Leaving goes through OnBackButton, which asks first if the quality was changed.
 */
using System.Globalization;
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Pellam.UI;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The settings screen. Options change in place while it is open and are saved once, when it is destroyed.</summary>
public sealed partial class SettingsController : SarvikWindowController
{
    public const string QUALITY_SETTINGS_LIMIT_FPS_KEY = SettingsManager.LimitFpsKey;

    [Stored] private PlayerInfoWidget _PlayerInfo = null!;
    [Stored] private CheckboxWidgetController _MarketingCheckbox = null!;
    [Stored] private CheckboxWidgetController _LimitFpsCheckbox = null!;

    private TopBarMainMenuButton? _topbarHomeButton;
    private bool hasStarted;

    /// <summary>An option that the server stores has changed and is not sent yet.</summary>
    private bool _optionsChanged;
    private bool _marketingChecked;
    private bool marketingChanged;
    private bool _limitFpsChecked;
    /// <summary>
    /// The limit as it was when the screen opened. OnDestroy compares with it, so switching on, off
    /// and on again reports no event.
    /// </summary>
    private bool _originalLimitFpsSetting;

    private static UserSettings UserSettings => SettingsManager.Instance!.Settings;

    private static Options Options => UserSettings.Options;

    [SampleScreen(Player = "Veteran")]
    public static void Settings() => WindowsManager.Open(Const.SETTINGS_PREFAB, UILayer.POPUP);

    [Handler]
    public void OnClickMarketingCheckbox()
    {
        _marketingChecked = !_marketingChecked;
        marketingChanged = true;
        _MarketingCheckbox.SetCheck(_marketingChecked);
        // Once set, the flag stays: two clicks bring Options.email back to its old value, yet the
        // options are still sent.
        _optionsChanged |= Options.email != _marketingChecked;
        Options.email = _marketingChecked;
    }

    [Handler]
    public void OnClickLimitFps() => SetLimitFps(!_limitFpsChecked);

    public void SetLimitFps(bool isLimited)
    {
        _limitFpsChecked = isLimited;
        _LimitFpsCheckbox.SetCheck(isLimited);
        // A reset with the limit already on ends here, with neither the flag nor the frame rate
        // touched.
        if (UserSettings.limitFps == isLimited)
            return;

        UserSettings.limitFps = isLimited;
        _optionsChanged = true;
        App.TargetFrameRate = isLimited ? 30 : 60;
    }

    [Handler]
    public void OnClickReset()
    {
        ResetVolumes();
        SetLimitFps(true);
        ResetQuality();
        // Set here as well, because SetLimitFps(true) leaves the flag alone when the limit is
        // already on.
        _optionsChanged = true;
    }

    public override void OnBackButton()
    {
        if (IsQualityChanged)
            ShowAlertPopup();
        else
            ClosePopup();
    }

    /// <summary>
    /// Calls the base method, because this class's own OnBackButton would ask about the changed
    /// quality again.
    /// </summary>
    public void ClosePopup()
    {
        base.OnBackButton();
        HubMode.ShowHubMode(new());
    }

    protected override void OnStart()
    {
        base.OnStart();
        _topbarHomeButton = _topBar.Live()?.GetWidgetInstance<TopBarMainMenuButton>(OverlayWidgetConfig.WidgetType.MenuButton);
        _topbarHomeButton?.SetBeforeMenuAction(OnBackButton);

        _PlayerInfo.Init(UserInfo.GetLocalUserInfo(), showOnline: false);
        RefreshAuthState();
        _MarketingCheckbox.SetCheck(_marketingChecked = Options.email);
        _LimitFpsCheckbox.SetCheck(_originalLimitFpsSetting = _limitFpsChecked = UserSettings.limitFps);
        ShowVolumes();
        ShowQuality();
        SetVersionString();
        hasStarted = true;
    }

    protected override void OnQuit()
    {
        // While the app quits, OnDestroy returns before SaveOptions, so unsent changes are handed
        // over here.
        if (_optionsChanged)
            SettingsManager.Instance?.KeepOptionsForNextSession();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // A window destroyed before OnStart still has its default fields, and saving them would
        // store a limit of 0 that the player never chose.
        if (!hasStarted)
            return;

        _topbarHomeButton.Live()?.ClearBeforeMenuAction();
        ApplyQuality();
        SavePreferences();
        if (App.Quitting)
            return;

        SaveOptions();
        if (_limitFpsChecked != _originalLimitFpsSetting)
            ServiceLocator.Get<IAnalyticsManager>()?.ReportEvent(new LimitFramerateChanged_AnalyticEvent(_limitFpsChecked.ToString(CultureInfo.InvariantCulture)));
    }

    private void SaveOptions(Action? then = null)
    {
        // Worked out before the flag is cleared. A second call then has nothing to send and runs
        // its callback at once.
        bool isSending = _optionsChanged && ClientManager.Instance?.Client != null && SettingsManager.Instance != null;
        _optionsChanged = false;
        if (isSending)
            SettingsManager.Instance!.SaveOptions(then);
        else
            then?.Invoke();
    }

    private void SavePreferences()
    {
        // The account's option may come from another device, so an untouched box must not overwrite a refusal given on this one.
        if (marketingChanged)
            Prefs.SetInt(LoginConsentController.MARKETING_PREFS_KEY, _marketingChecked ? 1 : 0);
        Prefs.SetInt(QUALITY_SETTINGS_LIMIT_FPS_KEY, _limitFpsChecked ? 1 : 0);
        Prefs.Save();
    }
}
