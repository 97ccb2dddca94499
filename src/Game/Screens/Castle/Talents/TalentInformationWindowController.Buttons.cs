/*
 * Handles the clicks on the talent window's buttons and decides how each button looks. SetUpWindow
 * calls the Set methods on Init and on each update of the screen, those for recharge and help only
 * for an attack talent. The handlers pass the work to TalentPlaces, AttackTalentRecovery or the
 * upgrade window. State and Talent read through _Config, so the button states can be set only
 * after Init has accepted a config.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

// The buttons at the foot.
public sealed partial class TalentInformationWindowController
{
    private const string PLAYER_LEVEL = "player_level_";

    [Stored] private ButtonBaseController _UpgradeButton = null!;
    [Stored] private ButtonBaseController _EquipButton = null!;
    [Stored] private ButtonBaseController _UnequipButton = null!;
    [Stored] private ButtonBaseController _RechargeButton = null!;
    [Stored] private ButtonBaseController _HelpButton = null!;

    [Handler]
    public void OnUpgrade() =>
        WindowsManager.Open<TalentUpgradeWindowController>(Const.CASTLE_MANAGEMENT_TALENT_UPGRADE_WINDOW_PREFAB, UILayer.POPUP)?.Init(_Config, TalentUpgrades.CanUpgrade(State));

    [Handler]
    public void OnEquip()
    {
        if (_slotData == null)
            return;
        TalentPlaces.Equip(Talent, _slotData.ID);
        FinishChoice();
    }

    [Handler]
    public void OnUnequip()
    {
        if (_slotData == null)
            return;
        TalentPlaces.Unequip(Talent, _slotData.ID);
        FinishChoice();
    }

    [Handler]
    public void OnRecharge()
    {
        // The button is blocked only if Recharge returns true; the callback redraws the window,
        // which sets the button anew from the stats.
        if (AttackTalentRecovery.Recharge(Talent, _ => RefreshAfterAnswer()))
            _RechargeButton.SetState(ButtonState.DISABLED);
    }

    [Handler]
    public void OnRequestHelp()
    {
        // Blocked before the request goes out, so that a callback that came at once would still
        // have the last word on the button's state.
        _HelpButton.SetState(ButtonState.DISABLED);
        AttackTalentRecovery.RequestClanHelp(Talent, RefreshAfterAnswer);
    }

    private void FinishChoice()
    {
        _OnEquip?.Invoke();
        Close();
    }

    private void RefreshAfterAnswer()
    {
        // The answer can come after the player has closed the window, when there is nothing left
        // to redraw.
        if (!Destroyed)
            UpdateScreen();
    }

    /// <summary>Looks disabled while the player can't pay, but still leads to the window that says so.</summary>
    private void SetUpgradeButtonState()
    {
        _UpgradeButton.Object.Active = State.AvailableState == TalentConfig.State.Available;
        if (Talent.IsMaxLevel(State.Level))
            ShowUpgrade(LocalizeText("ID_GLOBAL_MAXLEVELREACHED"), isActive: false);
        else if (!TalentUpgrades.CanUpgrade(State))
        {
            int level = CastleRooms.GetLevelRequirement(Talent.GetRequirementsForNextLevel(State.Level) ?? []);
            ShowUpgrade($"{Const.INLINE_ICON_LOCK} " + LocalizeText("ID_GLOBAL_LEVEL_PREFIX", level), isActive: false);
        }
        else
        {
            ShowUpgrade(LocalizeText("ID_CASTLE_AVAILABLE_UPGRADES", ReturnNumberOfUpgradesAvailable()), GameCurrency.UserCanBuy(Talent.GetCostForNextLevel(State.Level)));
            // ShowUpgrade has just tied Interactable to isActive, so this must come after it: a
            // player short of money gets the DISABLED look on a button that still opens the
            // upgrade window.
            _UpgradeButton.Interactable = true;
        }
    }

    private void ShowUpgrade(string text, bool isActive)
    {
        _UpgradeButton.SetText(text);
        _UpgradeButton.SetState(isActive ? ButtonState.ACTIVE : ButtonState.DISABLED);
        _UpgradeButton.Interactable = isActive;
    }

    /// <summary>
    /// Counts the levels between the present one and the highest that the reached player levels
    /// allow: a current maximum of 7 at level 4 gives 3. An achievement counts only if its id has
    /// the prefix, its Counter is not above the player's level and it is unlocked.
    /// </summary>
    private int ReturnNumberOfUpgradesAvailable()
    {
        int playerLevel = ServiceLocator.Require<IUserStatProvider>().UserStat?.Level ?? 0;
        var achievements = ServiceLocator.Require<IAchievementProvider>();
        var reached = Gamedata.Achievements.Items
            .Where(achievement => achievement.Id.StartsWith(PLAYER_LEVEL, StringComparison.Ordinal)
                && achievement.Counter <= playerLevel && achievements.IsAchievementUnlocked(achievement.Id))
            .Select(achievement => achievement.Id)
            .ToHashSet();
        return Talent.GetCurrentMaxLevel(reached) - State.Level;
    }

    private void SetEquipButtonsStates()
    {
        bool isInSlot = _slotData != null && TalentPlaces.IsInSlot(Talent, _slotData);
        bool canEquip = _slotData != null && TalentPlaces.CanEquip(Talent, _slotData);
        // With a slot chosen, a defence keeps the button in sight even when it can't be equipped,
        // and it is then disabled; an attack talent shows it only when it can be.
        _EquipButton.Object.Active = _slotData != null && (_Config!.IsDefenseTalent || canEquip);
        // The list of its places takes a defence out.
        _UnequipButton.Object.Active = isInSlot && !_Config!.IsDefenseTalent;
        _EquipButton.SetState(canEquip ? ButtonState.ACTIVE : ButtonState.DISABLED);
        // A locked talent names the level it needs, ahead of any room. With neither a lock nor a
        // known room the button keeps its text.
        if (State.AvailableState == TalentConfig.State.Locked)
            _EquipButton.SetText($"{Const.INLINE_ICON_LOCK} " + LocalizeText("ID_PLAYER_LEVELUP_LEVEL_FORMAT", CastleRooms.GetLevelRequirement(Talent.AchievementRequirements)));
        else if (_slotData != null && Gamedata.CastleSections.FindByPK(_slotData.Section) is { } room)
            _EquipButton.SetText(Const.INLINE_ICON_EQUIPPED + " " + LocalizeText("ID_TALENT_EQUIP_BUTTON_FORMAT", LocalizeText(room.LocName), _slotData.Order));
    }

    private void SetRechargeButtonState()
    {
        var stats = _Config!.AttackConfig?.Stats;
        _RechargeButton.SetText($"{LocalizeText("ID_TALENT_RECHARGE_BUTTON_TEXT").TrimEnd()} {stats?.BuildCostString(State.Id)}");
        bool canRecover = stats?.CanRecover(ServiceLocator.Require<ITimeProvider>().GetUTCDateTime(), State.Id) == true;
        _RechargeButton.SetState(canRecover ? ButtonState.ACTIVE : ButtonState.DISABLED);
    }

    /// <summary>Only a talent that rests can be helped.</summary>
    private void SetHelpButtonState()
    {
        var stats = _Config!.AttackConfig?.Stats;
        _HelpButton.Object.Active = stats?.CanRecoverInstantly(ServiceLocator.Require<ITimeProvider>().GetUTCDateTime()) == true;
        if (!_HelpButton.Object.Active)
            return;
        // Null stats have already left through the return above, since null == true is false.
        var (text, isActive) = AttackTalentRecovery.GetHelpButton(stats!);
        _HelpButton.SetText(text);
        _HelpButton.SetState(isActive ? ButtonState.ACTIVE : ButtonState.DISABLED);
    }
}
