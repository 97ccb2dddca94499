/*
 * Decides the text, price and action of a cell's equip and upgrade buttons. The Initialize methods
 * store an action in onEquip or onUpgrade, and the button handlers run whatever is stored. Those
 * actions end in the config's callbacks or open the swap popup, so the cell itself changes no
 * talisman.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

// What a press does depends on who wears the talisman, and on what the hero wears in its slot.
public sealed partial class TalismanCellController
{
    private const string LOC_ID_BUTTON_UNEQUIP = "ID_BUTTON_UNEQUIP";
    private const string LOC_ID_BUTTON_EQUIP = "ID_BUTTON_EQUIP";
    private const string LOC_ID_BUTTON_MAX_UPGRADE = "ID_BUTTON_MAX_UPGRADE";
    private const string LOC_ID_BUTTON_UPGRADE = "ID_BUTTON_UPGRADE";
    private const string LOC_ID_BUTTON_MOVE = "ID_BUTTON_MOVE";
    private const string LOC_ID_BUTTON_REPLACE = "ID_BUTTON_REPLACE";

    [Stored] private ButtonBaseController _UpgradeButton = null!;
    [Stored] private ButtonBaseController _EquipButton = null!;

    // What the buttons do now; their listeners are theirs alone.
    private Action? onEquip;
    /// <summary>
    /// Null means that a press does nothing.
    /// </summary>
    private Action? onUpgrade;

    /// <summary>
    /// Read at the moment of the press, while hero and cost are those from when the button was set
    /// up.
    /// </summary>
    private string TalismanId => _config?.UserTalisman?.Id ?? "";

    public void SetEquipButtonTag(string tag) => _EquipButton.Object.Tag = tag;

    public void SetUpgradeButtonTag(string tag) => _UpgradeButton.Object.Tag = tag;

    /// <summary>
    /// The previous hero isn't passed on, as the config's callback takes only the talisman and its
    /// new hero.
    /// </summary>
    public void OnEquipClicked(string previousMercenaryId, string currentMercenaryId) =>
        _config?.OnEquipTalisman?.Invoke(TalismanId, currentMercenaryId);

    public void OnUnequipClicked(int cost) => _config?.OnUnEquipTalisman?.Invoke(TalismanId, cost);

    public void OnReplaceClicked(string previousMercenaryId, string currentMercenaryId, int cost) =>
        _config?.OnReplaceTalisman?.Invoke(TalismanId, previousMercenaryId, currentMercenaryId, cost);

    public void OnUpgradeClicked() => _config?.OnUpgradeTalisman?.Invoke(TalismanId);

    /// <summary>
    /// For a talisman that another hero wears. The current list holds what this hero has in the
    /// slot, possibly nothing, and the previous list holds the talisman that would come over.
    /// </summary>
    public void ShowTalismanSwapPopup(
        int unequipCost,
        List<Talisman> currentTalisman,
        List<Talisman> previousTalisman,
        Action<string, string, int>? onReplaceClicked,
        Action<string, string, int>? onSwapConfirmed)
    {
        if (_config is not { UserTalisman: { } talisman } config)
            return;
        WindowsManager.Open<TalismanSwapPopupController>(Const.TALISMAN_SWAP_CONFIRMATION_SCREEN_PREFAB, UILayer.POPUP)?.Init(new()
        {
            ReplaceCost = unequipCost,
            OnReplaceConfirmed = onReplaceClicked,
            OnSwapConfirmed = onSwapConfirmed,
            CurrentMercenaryId = config.UserMercenary.ID,
            CurrentMercenaryTalismans = currentTalisman,
            PreviousMercenaryId = talisman.EquippedOn,
            PreviousMercenaryTalismans = previousTalisman,
        });
    }

    [Handler]
    private void OnEquipButton() => onEquip?.Invoke();

    [Handler]
    private void OnUpgradeButton() => onUpgrade?.Invoke();

    private void ClearButtons() => onEquip = onUpgrade = null;

    /// <summary>
    /// Compares the talisman's wearer with the hero, and looks up what the hero wears in the same
    /// slot. The text, the price shown and the price charged through the callback come from the
    /// same choice.
    /// </summary>
    private void InitializeEquipButton(Talisman talisman, UserMercenary hero)
    {
        bool isWorn = !string.IsNullOrEmpty(talisman.EquippedOn);
        int ownCost = isWorn ? TalismanPrices.GetUnequipCost(talisman) : 0;
        // The occupant is null if the slot is free. When the hero already wears this talisman, the
        // slot yields that very talisman.
        var occupant = WornTalismans.BySlot(hero).GetValueOrDefault(talisman.GetGameData()?.SlotNumber ?? 0);
        int cost = ownCost + TalismanPrices.GetUnequipCost(occupant);

        // Say removal costs 100 for this talisman and 50 for another in the slot. Worn by this
        // hero: unequip for 100, not the sum, which would count it twice. Worn by nobody: replace
        // for 50, or equip without a price if the slot is free. Worn by another hero: replace for
        // 150, or move if the slot is free, both after the popup.
        if (talisman.EquippedOn == hero.ID && occupant != null)
            Set(TalismanPrices.Label(LocalizeText(LOC_ID_BUTTON_UNEQUIP), ownCost), () => OnUnequipClicked(ownCost));
        else if (occupant != null && !isWorn)
            Set(TalismanPrices.Label(LocalizeText(LOC_ID_BUTTON_REPLACE), cost), () => OnReplaceClicked("", hero.ID, cost));
        else if (!isWorn)
            Set(LocalizeText(LOC_ID_BUTTON_EQUIP), () => OnEquipClicked(hero.ID, hero.ID));
        else
            Set(
                TalismanPrices.Label(LocalizeText(occupant == null ? LOC_ID_BUTTON_MOVE : LOC_ID_BUTTON_REPLACE), cost),
                () => ShowTalismanSwapPopup(cost, occupant == null ? [] : [occupant], [talisman], OnReplaceClicked, null));

        void Set(string text, Action action)
        {
            _EquipButton.SetText(text);
            onEquip = action;
        }
    }

    private void InitializeUpgradeButton(Talisman talisman)
    {
        // Below the maximum level the button shows the price and gets its action. At the maximum
        // it is disabled and onUpgrade is left as it was; ClearButtons is what empties it.
        if (talisman.Level < Gamedata.TalismanLevels.GetMaxLevel())
        {
            _UpgradeButton.SetState(ButtonState.ACTIVE);
            _UpgradeButton.SetText(TalismanPrices.Label(LocalizeText(LOC_ID_BUTTON_UPGRADE), TalismanPrices.GetUpgradeCost(talisman)));
            onUpgrade = OnUpgradeClicked;
        }
        else
        {
            _UpgradeButton.SetText(LocalizeText(LOC_ID_BUTTON_MAX_UPGRADE));
            _UpgradeButton.SetState(ButtonState.DISABLED);
        }
    }
}
