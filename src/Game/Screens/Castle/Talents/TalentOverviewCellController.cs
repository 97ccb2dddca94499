/*
 * Runs one talent in the scrolling list: draws its card, picks the button that fits its state and
 * handles the clicks. The list calls Init with the config, the slot, itself and the index; Init
 * updates the config, then fills the card and the controls. Castle and attack talent events repeat
 * Init with the remembered arguments. Clicks open the information or unlock window, or equip the
 * talent and close the overview.
 */
using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using TalentWidgetConfig = Brask.Sarvik.UI.TalentListWidget.TalentWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>A talent in the overview, with the button for what can be done with it.</summary>
public sealed class TalentOverviewCellController : ScrollViewCell
{
    [Stored] private Label? _LockLevelText = null;
    [Stored] private ButtonBaseController _ViewButtion = null!;
    [Stored] private ButtonBaseController _UnlockButtion = null!;
    [Stored] private ButtonBaseController _EquipButtion = null!;
    [Stored] private SceneObject? _LockedObject = null;
    [Stored] private SceneObject? _EquippedObject = null;
    [Stored] private SceneObject? _NotifierPip = null;
    [Stored] private TalentInfoWidget _TalentWidget = null!;

    private TalentWidgetConfig? _talentConfig;
    private CastleTalentSlotsData? _slotData;
    private TalentListWidget? _parent;
    private int _index;

    /// <summary>
    /// Usable only after Init, with a config whose talent has a row in the table.
    /// </summary>
    private CastleTalentData Talent => _talentConfig!.TalentData!.GetGamedata()!;

    /// <param name="slot">The slot that a talent is chosen for, or null.</param>
    public void Init(TalentWidgetConfig talent, CastleTalentSlotsData? slot, TalentListWidget parent, int index)
    {
        _talentConfig = talent;
        _slotData = slot;
        _parent = parent;
        _index = index;
        // Must come before the card and the controls, which read level and state from the config
        // without refreshing it.
        talent.Update();
        _TalentWidget.Init(talent, isUpgradeScreen: false);
        SetControls(talent.TalentData!);
    }

    public void RedrawAfterUpdate()
    {
        // An event may arrive before the first Init, when there is nothing to draw; _parent is set
        // together with _talentConfig.
        if (_talentConfig != null)
            Init(_talentConfig, _slotData, _parent!, _index);
    }

    /// <summary>
    /// Works in every state of the talent and passes no callback, so equipping from there leaves
    /// the overview open, unlike OnClickView.
    /// </summary>
    [Handler]
    public void OnClickTalentIcon() => OpenInformation(null);

    [Handler]
    public void OnClickView()
    {
        if (_talentConfig?.TalentData?.AvailableState == TalentConfig.State.Available)
            OpenInformation(CloseOverview);
    }

    [Handler]
    public void OnClickUnlock()
    {
        if (_talentConfig?.TalentData?.AvailableState == TalentConfig.State.Buy)
        {
            WindowsManager.Open<TalentUnlockWindowController>(Const.CASTLE_MANAGEMENT_TALENT_UNLOCK_WINDOW_PREFAB, UILayer.POPUP)
                ?.Init(_talentConfig, null);
        }
    }

    [Handler]
    public void OnEquip()
    {
        if (_talentConfig == null || _slotData == null)
            return;
        TalentPlaces.Equip(Talent, _slotData.ID);
        CloseOverview();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Listen(GameEventsConstants.ON_CASTLE_UPDATED, RedrawAfterUpdate);
        Listen(GameEventsConstants.ON_LOCAL_CASTLE_UPDATED, RedrawAfterUpdate);
        Listen(GameEventsConstants.ON_ATTACK_TALENTS_UPDATED, RedrawAfterUpdate);
    }

    private void SetControls(TalentConfig talent)
    {
        bool isAvailable = talent.AvailableState == TalentConfig.State.Available;
        bool isForSale = talent.AvailableState == TalentConfig.State.Buy;
        bool isLocked = talent.AvailableState == TalentConfig.State.Locked;
        bool canEquip = isAvailable && _slotData != null && TalentPlaces.CanEquip(Talent, _slotData);

        // At most one of the three buttons is active. An available talent gets Equip if it can go
        // into the chosen slot and View otherwise, one for sale gets Unlock, and a locked one gets
        // none.
        _ViewButtion.Object.Active = isAvailable && !canEquip;
        _EquipButtion.Object.Active = canEquip;
        _UnlockButtion.Object.Active = isForSale;
        _LockedObject.SafeSetActive(isLocked);
        _EquippedObject.SafeSetActive(isAvailable && IsMarkedAsEquipped());
        _NotifierPip.SafeSetActive(isForSale || (isAvailable && TalentUpgrades.CanUpgrade(talent)));
        if (isForSale)
        {
            _UnlockButtion.SetText(GameCurrency.FormatPrice(GameCurrency.Type.Soft, Talent.Cost));
            // With the states Available, Buy, Buy in the list, index 1 is SELECTED and index 2
            // ACTIVE.
            _UnlockButtion.SetState(_parent!.IsFirstForSale(_index) ? ButtonState.SELECTED : ButtonState.ACTIVE);
        }
        if (isLocked)
            _LockLevelText.SafeSetText($"{Const.INLINE_ICON_LOCK} " + LocalizeText("ID_PLAYER_LEVELUP_LEVEL_FORMAT", CastleRooms.GetLevelRequirement(Talent.AchievementRequirements)));
    }

    /// <summary>A defence is marked where it stands in this very slot, an attack talent wherever it is.</summary>
    private bool IsMarkedAsEquipped() => Talent.IsAttackTalent
        ? ServiceLocator.Require<SiegeManager>().IsAttackTalentEquipped(Talent.ID)
        : _slotData != null && TalentPlaces.IsInSlot(Talent, _slotData);

    private void OpenInformation(Action? onEquip)
    {
        // The index is noted only if the window did open, so that the list can scroll back to this
        // card when it redraws.
        if (_talentConfig != null && TalentInformationWindowController.Open(_talentConfig, _slotData, onEquip) != null)
            _parent?.SetSelectedCell(_index);
    }

    /// <summary>
    /// Closes the window that this cell sits in; outside an overview nothing happens.
    /// </summary>
    private void CloseOverview() => GetInParents<TalentOverviewWindowController>()?.Close();
}
