/*
 * Shows one item and offers either its sale or a link to the feature where it is used, never both.
 * Init chooses: selling needs an item that can be sold and an onSell callback. The amount comes
 * from the bulk sell widget, whose changes set the state of the sell button. A sale is handed to
 * onSell, and the popup closes without waiting for the result.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Tells about an item and sells some of it, or leads to where it is used.</summary>
public sealed class InventoryItemPopupController : SarvikWindowController, InventoryTabsController.IInventoryItemInfoPopup
{
    [Stored] private Transform? _CardContainer = null;
    [Stored] private Label _HeaderText = null!;
    [Stored] private Label _NameText = null!;
    [Stored] private Label _DescriptionText = null!;
    [Stored] private InventoryBulkSellWidget _BulkSellWidget = null!;
    [Stored] private ButtonBaseController _GoToButton = null!;
    [Stored] private ButtonBaseController _SellButton = null!;

    private IInventoryItem? item;
    private Action<IInventoryItem, int>? onSell;

    public void SetItem(IInventoryItem item, Action<IInventoryItem, int>? onSell) => Init(item, onSell);

    public void Init(IInventoryItem item, Action<IInventoryItem, int>? onSell)
    {
        (this.item, this.onSell) = (item, onSell);
        // An empty handler rather than null, which would make the card unclickable.
        UIPrefabsManager.LoadInto<InventoryTabsController.IConsumableCard>(_CardContainer, item.GetCardPath(fullPath: true))?.SetItem(item, static _ => { });
        _HeaderText.Text = LocalizeText("ID_INVENTORY_CATEGORY_INFO_FORMAT", LocalizeText(InventoryHelper.GetLocIdForCategory(item.InventoryCategory)));
        _NameText.Text = LocalizeText(item.GetLocalizedName());
        _DescriptionText.Text = LocalizeText(item.GetLocalizedDescription());

        bool canSell = item.CanBeSold() && onSell != null;
        _SellButton.Object.Active = canSell;
        _GoToButton.Object.Active = !canSell;
        _BulkSellWidget.Object.Active = canSell && InventoryHelper.CanCategoryStack(item.InventoryCategory);
        // The widget calls OnSellAmountChanged before its Init returns, so item must be set by
        // now.
        if (canSell)
            _BulkSellWidget.Init(item.GetQuantity(), item.GetSellValue(), OnSellAmountChanged);
        else
            _GoToButton.SetText(LocalizeText(SarvikFeatureNavigation.GetFeatureLocId(item.GetUseAtFeature())));
    }

    /// <summary>
    /// One item is sold without a question; three at 25 each ask first, with a total of 75.
    /// </summary>
    [Handler]
    public void OnClickSell()
    {
        int amount = _BulkSellWidget.GetSellAmount();
        // A second click while the window closes must not sell again.
        if (item == null || IsClosing)
            return;
        // One step back from none chooses them all.
        if (amount > 1)
            Alert.Ask(
                LocalizeText("ID_HERO_SELL_ITEM_TITLE"),
                LocalizeText("ID_INVENTORY_SELL_MANY", amount, LocalizeText(item.GetLocalizedName()), GameCurrency.FormatCurrencyValue(amount * item.GetSellValue())),
                "ID_HERO_SELL_ITEM",
                () => Sell(amount));
        else
            Sell(amount);
    }

    [Handler]
    public void OnClickGoTo() => new FeatureLink($"{item!.GetUseAtFeature()}").Go();

    private void Sell(int amount)
    {
        onSell?.Invoke(item!, amount);
        Close();
    }

    private void OnSellAmountChanged()
    {
        int amount = _BulkSellWidget.GetSellAmount();
        // With five in the stack, 0 disables the button and 1 to 5 enable it.
        _SellButton.SetState(amount < 1 || amount > item!.GetQuantity() ? ButtonState.DISABLED : ButtonState.ACTIVE);
    }
}
