/*
 * Draws one attack talent slot: icon, level, location and charges for an equipped talent, or a
 * plus sign for a free slot. Init stores the config, looks the talent up and passes it to
 * ShowTalent, which hides or fills the parts and leaves charges and rest to ShowStats. While the
 * talent rests, the timer runs with ResetEnergy as its callback. The later steps read the stored
 * config, so Init has to come first.
 */
using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The card of an attack talent: its charges, and how long it still rests.</summary>
public sealed class AttackTalentSlotController : UIComponentBase
{
    [Stored] private SceneObject? LockIcon = null;
    [Stored] private SceneObject? PlusIcon = null;
    [Stored] private Label? LevelText = null;
    [Stored] private Image? IconImage = null;
    [Stored] private SceneObject? IndoorWidget = null;
    [Stored] private SceneObject? OutdoorWidget = null;
    [Stored] private SceneObject? LevelObject = null;
    [Stored] private SceneObject? ChargesObject = null;
    [Stored] private SceneObject? EquippedObject = null;
    [Stored] private Label? ChargesText = null;
    [Stored] private TimerWidgetController? TimerWidget = null;
    [Stored] private SceneObject[] NoChargeOverlay = [];
    [Stored] private ButtonBaseController? ButtonCotroller = null;
    /// <summary>
    /// With false, ShowTalent hides the equipped mark without asking SiegeManager.
    /// </summary>
    [Stored] private bool _DisplayEquippedIcon = false;

    private UISiegeAttackSkillsController.Config _Config = new();
    private CastleTalentData? _Data;
    private Action? _OnClick;
    private bool _isCoolingDown;

    /// <summary>Sets everything: the card may have shown another talent before.</summary>
    /// <param name="isEquipped">False: the slot is free.</param>
    public void Init(UISiegeAttackSkillsController.Config configuration, bool isEquipped, Action? onClick, bool isInteractable)
    {
        _Config = configuration;
        // Stays null for a free slot, an empty id or a lookup that finds nothing; ShowTalent then
        // hides the talent's parts.
        _Data = isEquipped && configuration.TalentId != "" ? Gamedata.CastleTalents.FindByPK(configuration.TalentId) : null;
        _isCoolingDown = false;
        // A timer left from the talent shown before could otherwise call ResetEnergy and overwrite
        // the charges of the new one.
        TimerWidget.Live()?.Stop();
        ShowTalent(_Data);
        PlusIcon.SafeSetActive(!isEquipped);

        // A card that isn't interactable drops the callback too, so OnClick does nothing even if
        // it is raised.
        _OnClick = isInteractable ? onClick : null;
        ButtonCotroller.Live()?.Interactable = isInteractable;
    }

    [Handler]
    public void OnClick() => _OnClick?.Invoke();

    /// <summary>The talent has rested. Its new charges come with the next siege data.</summary>
    public void ResetEnergy()
    {
        _isCoolingDown = false;
        ShowCharges(_Config.Stats?.Charges ?? _Config.MaxCharges);
        SetSlotEnabled(false);
    }

    /// <param name="enabled">Whether the overlay of a talent without charges is shown.</param>
    public void SetSlotEnabled(bool enabled) => UIUtility.ToggleObjects(NoChargeOverlay, enabled);

    /// <summary>
    /// True from an Init that finds the talent resting until the timer calls ResetEnergy or Init
    /// runs again.
    /// </summary>
    public bool CheckIsCoolingDown() => _isCoolingDown;

    private void ShowTalent(CastleTalentData? talent)
    {
        bool isShown = talent != null;
        IconImage.SafeSetActive(isShown);
        LevelObject.SafeSetActive(isShown);
        ChargesObject.SafeSetActive(isShown);
        LockIcon.SafeSetActive(false);
        // Location is a list, so a talent for both places shows both widgets.
        IndoorWidget.SafeSetActive(isShown && _Config.Location.Contains(Const.CASTLE_SECTION_INDOOR_LOCATION));
        OutdoorWidget.SafeSetActive(isShown && _Config.Location.Contains(Const.CASTLE_SECTION_OUTDOOR_LOCATION));
        EquippedObject.SafeSetActive(isShown && _DisplayEquippedIcon
            && ServiceLocator.Require<SiegeManager>().IsAttackTalentEquipped(_Config.TalentId));
        // Comes before the early return, so a free slot doesn't keep the overlay of an earlier
        // talent.
        SetSlotEnabled(false);
        if (talent == null)
            return;

        LevelText.SafeSetText($"{_Config.Level}");
        IconImage.Live()?.Sprite = UIPrefabsManager.LoadSpriteOrDefault(
            Const.SIEGE_TALENTS_ICONS_DIR + talent.Icon, Const.CASTLE_MANAGEMENT_ATTACK_TALENT_SLOT_DEFAULT_ICON);
        ShowStats();
    }

    private void ShowStats()
    {
        var now = ServiceLocator.Require<ITimeProvider>().GetUTCDateTime();
        _isCoolingDown = _Config.Stats?.IsResting(now) == true;
        // A resting talent counts as 0 whatever its stats hold. With MaxCharges 3, missing stats
        // give "3/3", stats with 1 charge give "1/3", and a rest gives "0/3" in the madder colour
        // with the overlay on.
        int charges = _isCoolingDown ? 0 : _Config.Stats?.Charges ?? _Config.MaxCharges;
        ShowCharges(charges);
        SetSlotEnabled(charges == 0);
        // Stats can't be null here: _isCoolingDown is true only if they answered IsResting with
        // true.
        if (_isCoolingDown)
            TimerWidget.Live()?.Init(_Config.Stats!.TimeToFullRecovery(now), ResetEnergy);
    }

    private void ShowCharges(int charges)
    {
        if (ChargesText.Live() is not { } label)
            return;
        label.Text = $"{charges}/{_Config.MaxCharges}";
        label.Color = charges < 1 ? Palette.Get("madder") : Color.White;
    }
}
