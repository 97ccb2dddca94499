/*
 * Shows one talisman in a window with its card, stats, set progress, prices and the buttons that
 * fit its state. It is filled either by Configure with a ready Config or by SetItem, which builds
 * one for an inventory item and also enables selling; both end in Init. Init keeps the Config and
 * the two prices, which the click handlers use later. Unequipping and upgrading check the player's
 * funds before they call the Config's callbacks. After either change the inventory is told and
 * Init runs again on the kept Config.
 */
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Everything about one talisman. The inventory opens it.</summary>
public sealed class TalismanInfoController : SarvikWindowController, IWindowConfigurable, InventoryTabsController.IInventoryItemInfoPopup
{
    public sealed class Config : WindowConfig
    {
        public Talisman? Talisman;

        /// <summary>The hero whose progress with the set is shown.</summary>
        public UserMercenary? CurrentMercenary;

        /// <summary>These take the talisman's id.</summary>
        public Action<string>? OnEquipCallback;
        public Action<string>? OnUnequipCallback;
        public Action<string>? OnUpgradeCallback;
    }

    [Stored] private Transform? _TalismanCardContainer = null;
    [Stored] private Label _IsEquippedText = null!;
    [Stored] private SceneObject _IsEquippedIcon = null!;
    [Stored] private Label? _UpgradeChanceText = null;

    /// <summary>Tells in the bags, which have no hero to put it on, where that is done.</summary>
    [Stored] private SceneObject? _WearHint = null;
    [Stored] private ButtonBaseController _EquipButton = null!;
    [Stored] private ButtonBaseController _UnequipButton = null!;
    [Stored] private ButtonBaseController _SellButton = null!;
    [Stored] private SceneObject _MaxLevelButton = null!;
    [Stored] private ButtonBaseController _UpgradeButton = null!;
    [Stored] private Label? _UnequipCostText = null;
    [Stored] private Label? _UpgradeCostText = null;
    [Stored] private TalismanStatSummaryWidget _TalismanStatSummaryWidget = null!;

    private UITalismanCardView? _cardView;
    private Config _config = new();
    /// <summary>
    /// Opens the sale popup. It is null until SetItem has run, and Init takes that as the sign that
    /// the window was not opened from the bags.
    /// </summary>
    private Action? onSell;
    /// <summary>
    /// Both prices are set by Init, so a click checks the same amount that the label shows.
    /// </summary>
    private int _unequipCost;
    private int _upgradeCost;

    public WindowConfig WinConfig => _config;

    public void Configure(WindowConfig? config) => Init(config as Config);

    public void SetItem(IInventoryItem item, Action<IInventoryItem, int>? onSell)
    {
        if (item is not Talisman talisman)
            return;
        // Inside the lambda, onSell is the parameter, the inventory's callback, and not the field
        // that is assigned here. The window closes only when the popup reports back, after the
        // whole quantity of the item was passed on.
        this.onSell = () =>
            WindowsManager.Open<SellSingleItemController>(Const.INVENTORY_SELL_SINGLE_POPUP_PREFAB, UILayer.POPUP)?.Init(talisman, () =>
            {
                onSell?.Invoke(item, item.GetQuantity());
                Close();
            });
        Init(new Config
        {
            Talisman = talisman,
            CurrentMercenary = WornTalismans.FindWearer(talisman),
            OnUnequipCallback = Unequip,
            OnUpgradeCallback = _ => TalismanUpgradeController.Open(talisman),
        });
    }

    public void Init(Config? config)
    {
        // Configure passes null for a config of another type. The window then keeps its former
        // content and _config.
        if (config?.Talisman is not { } talisman)
            return;
        _config = config;
        ShowCard(talisman);
        _TalismanStatSummaryWidget.Init(new()
        {
            Talisman = talisman,
            ShowEquipped = true,
            EquippedCount = WornTalismans.CountSet(config.CurrentMercenary, talisman),
        });
        // Must come before the sell button and the hint are set: it switches the equip button,
        // which they read and may override.
        SetEquippedState(talisman.EquippedOn);
        ShowUpgrade(talisman);
        _unequipCost = TalismanPrices.GetUnequipCost(talisman);
        _UnequipCostText.SafeSetText(TalismanPrices.Format(_unequipCost));
        _SellButton.Object.Active = onSell != null && talisman.CanBeSold();
        // Reads the equip button before the next step can hide it. A free, sellable talisman from
        // the bags thus ends with hint and sell button shown and the equip button hidden.
        _WearHint.SafeSetActive(onSell != null && _EquipButton.Object.Active);
        if (_SellButton.Object.Active)
            _EquipButton.Object.Active = false;
    }

    /// <summary>Shows what has changed.</summary>
    public void Reload() => Init(_config);

    public void SetEquippedState(string heroId)
    {
        bool isEquipped = !string.IsNullOrEmpty(heroId);
        // The id alone decides the state: if no hero is found for it, the name is empty but the
        // talisman still counts as equipped.
        SetIsEquippedText(isEquipped
            ? ServiceLocator.Require<MercenaryManager>().GetUserMercenaryById(heroId)?.LocalizedCustomName ?? ""
            : LocalizeText("ID_TALISMAN_NOT_EQUIPPED_NO_ICON"));
        _IsEquippedIcon.Active = isEquipped;
        _EquipButton.Object.Active = !isEquipped;
        _UnequipButton.Object.Active = isEquipped;
    }

    public void SetIsEquippedText(string text) => _IsEquippedText.Text = text;

    [Handler]
    public void OnEquipClicked()
    {
        _config.OnEquipCallback?.Invoke(_config.Talisman?.Id ?? "");
        Close();
    }

    [Handler]
    public void OnUnequipClicked() => Pay(_unequipCost, _config.OnUnequipCallback);

    [Handler]
    public void OnUpgradeClicked() => Pay(_upgradeCost, _config.OnUpgradeCallback);

    [Handler]
    public void OnClickSell() => onSell?.Invoke();

    protected override void OnEnable()
    {
        base.OnEnable();
        // The event is static, so it would keep a disabled window alive and reloading if OnDisable
        // did not take the handler off again.
        TalismanUpgradeController.OnTalismanUpgraded += OnUpgraded;
    }

    protected override void OnDisable()
    {
        TalismanUpgradeController.OnTalismanUpgraded -= OnUpgraded;
        base.OnDisable();
    }

    private void OnUpgraded(Talisman talisman) => ReloadWithInventory();

    private void ReloadWithInventory()
    {
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.UPDATE_INVENTORY_EVENT);
        // Init gets the same Config again, so the window shows the Talisman object it already
        // holds and does not look it up by id.
        Reload();
    }

    private void Pay(int cost, Action<string>? action)
    {
        // Only compares the balance with the cost. Nothing is deducted here; that is left to the
        // action.
        if (GameCurrency.UserCanBuy(GameCurrency.Type.Soft, cost))
            action?.Invoke(_config.Talisman?.Id ?? "");
        else
            Alert.ShowGenericErrorAlert("ID_ERROR_NOT_ENOUGH_FUNDS", UILayer.POPUP);
    }

    private void Unequip(string talismanId) =>
        CallServer<EquipTalismanResponse>(
            done => ServiceLocator.Require<TalismanManager>().UnequipTalisman(talismanId, done), _ => ShowUnequipped(), _ => ShowUnequipped());

    private void ShowUnequipped()
    {
        UISounds.Play("ui_enhance");
        ReloadWithInventory();
    }

    private void ShowCard(Talisman talisman)
    {
        // The card is loaded once and refilled by each later Init, so a reload does not stack a
        // second card in the container.
        _cardView ??= UIPrefabsManager.LoadInto<UITalismanCardView>(_TalismanCardContainer, Const.TALISMAN_CARD_PREFAB);
        _cardView?.Init(new() { UserTalisman = talisman, ShowMaxEvoSlots = false, IsInteractible = false }, useDisabled: false);
    }

    private void ShowUpgrade(Talisman talisman)
    {
        // At the top level the chance is blank and the max level button takes the place of the
        // upgrade button. The cost is still worked out, but the button that would use it is
        // hidden.
        bool isAtMaxLevel = talisman.Level >= Gamedata.TalismanLevels.GetMaxLevel();
        int chance = TalismanUpgradeController.GetChance(talisman);
        _upgradeCost = TalismanPrices.GetUpgradeCost(talisman);
        _UpgradeChanceText.SafeSetText(isAtMaxLevel ? "" : LocalizeText("ID_TALISMAN_UPGRADE_CHANCE_PREFIX", chance));
        _UpgradeCostText.SafeSetText(TalismanPrices.Format(_upgradeCost));
        _MaxLevelButton.Active = isAtMaxLevel;
        _UpgradeButton.Object.Active = !isAtMaxLevel;
    }
}
