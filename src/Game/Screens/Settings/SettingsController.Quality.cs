/*
 * Shows the graphics level on a slider and warns about levels that are too high. ShowQuality loads
 * the level and sets up the slider, and from then on the slider alone holds the player's choice.
 * Nothing reaches PlayerGFXLevel until ApplyQuality runs, so IsQualityChanged can compare the
 * choice with the level in use.
 */
using Engine;

namespace Brask.Sarvik.UI;

// The graphics quality, which is applied only when the screen closes.
public sealed partial class SettingsController
{
    public const string QUALITY_SETTINGS_RESTART_POPUP_TITLE = "ID_SETTINGS_QUALITY_RESTART_POPUP_TITLE";
    public const string QUALITY_SETTINGS_RESTART_POPUP_BODY = "ID_SETTINGS_QUALITY_RESTART_POPUP_BODY";
    public const string QUALITY_SETTINGS_TOO_HIGH_WARNING_POPUP_TITLE = "ID_SETTINGS_QUALITY_TOO_HIGH_WARNING_POPUP_TITLE";
    public const string QUALITY_SETTINGS_TOO_HIGH_WARNING_POPUP_BODY = "ID_SETTINGS_QUALITY_TOO_HIGH_WARNING_POPUP_BODY";
    public const string QUALITY_SETTINGS_WARNING_POPUP_SHOWN_KEY = "QUALITY_SETTINGS_WARNING_POPUP_SHOWN";

    [Stored] private Slider _QualitySlider = null!;
    [Stored] private SceneObject _QualityDisabledLabel = null!;
    [Stored] private Sprite? _QualityEnabledBarSprite = null;
    [Stored] private Sprite? _QualityEnabledHandleSprite = null;
    [Stored] private Sprite? _QualityDisabledBarSprite = null;
    [Stored] private Sprite? _QualityDisabledHandleSprite = null;

    /// <summary>
    /// Null if the slider has no bar or the bar has no image; ShowQuality then skips the change of
    /// sprite.
    /// </summary>
    private Image? _QualitySliderBarImage => _QualitySlider.Bar?.Object.Get<Image>();

    private Image? _QualitySliderHandleImage => _QualitySlider.Handle?.Object.Get<Image>();

    /// <summary>
    /// The cast drops any fraction, so 2.9 counts as level 2.
    /// </summary>
    private int ChosenQuality => (int)_QualitySlider.Value;

    /// <summary>
    /// Moving the slider away and back again is no change, as only the final position counts.
    /// </summary>
    private bool IsQualityChanged => ChosenQuality != PlayerGFXLevel.CurrentPlayerGFXLevel;

    [Handler]
    public void OnGraphicsQualityChanged()
    {
        // Keeps the tick silent while the slider is being filled in, before the screen has
        // started.
        if (hasStarted)
            UISounds.Play(SFX_TICK, usePool: true);
    }

    /// <summary>Warns, once per installation, of a level above the one that the server chose for this device.</summary>
    [Handler]
    public void FinishedSelectingQuality()
    {
        // A missing key reads as -1 and a shown warning as 1. If the server chose level 2, levels
        // 0 to 2 return here and level 3 warns. Without a profile manager the comparison with null
        // is false, so the warning appears for any level.
        if (Prefs.GetInt(QUALITY_SETTINGS_WARNING_POPUP_SHOWN_KEY, -1) > 0 || ChosenQuality <= RenderProfileManager.Instance?.GetServerProfileGFXLevel())
            return;

        // Marked as read on closing, not on opening, so a warning that was never dismissed can
        // come again.
        Alert.Show(new()
        {
            Title = LocalizeText(QUALITY_SETTINGS_TOO_HIGH_WARNING_POPUP_TITLE),
            Message = LocalizeText(QUALITY_SETTINGS_TOO_HIGH_WARNING_POPUP_BODY),
            UILayer = UILayer.POPUP,
            ButtonConfigs = [],
            OnClose = _ => MarkQualityWarningPopupAsRead(),
        });
    }

    public void MarkQualityWarningPopupAsRead() => Prefs.SetInt(QUALITY_SETTINGS_WARNING_POPUP_SHOWN_KEY, 1);

    /// <summary>Tells of the changed quality, and leaves the settings however the notice is dismissed.</summary>
    public void ShowAlertPopup() => Alert.Show(new()
    {
        Title = LocalizeText(QUALITY_SETTINGS_RESTART_POPUP_TITLE),
        Message = LocalizeText(QUALITY_SETTINGS_RESTART_POPUP_BODY),
        UILayer = UILayer.POPUP,
        HideBackButton = true,
        ButtonConfigs = [new() { ButtonText = LocalizeText("ID_CONTINUE"), IsCloseButton = true, ButtonAction = ClosePopup }],
    });

    private void ShowQuality()
    {
        // Must come before the level is read for the slider below.
        PlayerGFXLevel.Load();
        (_QualitySlider.Min, _QualitySlider.Max) = (0, PlayerGFXLevel.NumPlayerGFXLevelSettings - 1);
        // Set after the range, which has to contain it: 4 levels give a range of 0 to 3.
        _QualitySlider.Value = PlayerGFXLevel.CurrentPlayerGFXLevel;

        // Without a profile manager the slider is locked, just as when the server's profile
        // forbids changes.
        bool isEditable = RenderProfileManager.Instance?.serverProfileUserEditable == true;
        _QualitySlider.Interactable = isEditable;
        _QualityDisabledLabel.Active = !isEditable;
        _QualitySliderBarImage?.Sprite = isEditable ? _QualityEnabledBarSprite : _QualityDisabledBarSprite;
        _QualitySliderHandleImage?.Sprite = isEditable ? _QualityEnabledHandleSprite : _QualityDisabledHandleSprite;
    }

    private void ResetQuality()
    {
        RenderProfileManager.Instance?.ResetToServerProfile();
        PlayerGFXLevel.Reset();
        // Read last, after both resets. A slider left at its old position would count as a new
        // choice and be applied later.
        _QualitySlider.Value = PlayerGFXLevel.CurrentPlayerGFXLevel;
    }

    private void ApplyQuality()
    {
        if (!IsQualityChanged)
            return;

        // Apply takes no level, so the choice has to be stored first.
        PlayerGFXLevel.CurrentPlayerGFXLevel = ChosenQuality;
        PlayerGFXLevel.Apply();
    }
}
