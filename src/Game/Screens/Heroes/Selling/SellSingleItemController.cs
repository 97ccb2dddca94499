/*
 * Confirms the sale of a single item, showing its card, its category and its price in soft
 * currency. Openers either call Init with a plain callback or go through SetItem, which wraps a
 * handler that takes the item and a count. Confirming closes the popup before the callback runs,
 * and keeping the item takes the same way as the back button.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Asks whether an item shall be sold. The opener sells it.</summary>
public sealed class SellSingleItemController : SarvikWindowController, InventoryTabsController.IInventoryItemInfoPopup
{
    [Stored] private Transform? _CardContainer = null;
    [Stored] private Label? _HeaderText = null;
    [Stored] private Label? _SellValue = null;

    private Action? _onSell;

    [SampleScreen(Player = "Veteran")]
    public static void SellTalisman() => WindowsManager.Open<SellSingleItemController>(Const.INVENTORY_SELL_SINGLE_POPUP_PREFAB, UILayer.POPUP)
        ?.Init(ServiceLocator.Require<TalismanManager>().GetAllTalismans()[0], null);

    public void Init(IInventoryItem item, Action? onSell)
    {
        _onSell = onSell;
        // The item's own path decides which card is loaded. The card gets a click handler that
        // does nothing.
        UIPrefabsManager.LoadInto<InventoryTabsController.IConsumableCard>(_CardContainer, item.GetCardPath(fullPath: true))?.SetItem(item, static _ => { });
        // The category's text key is built from its name, so each category needs a text under
        // ID_ITEM_CATEGORY_ plus that name.
        _HeaderText.SafeSetText(LocalizeText("ID_INVENTORY_CATEGORY_SELL_FORMAT", LocalizeText("ID_ITEM_CATEGORY_" + item.InventoryCategory)));
        _SellValue.SafeSetText(GameCurrency.FormatWithIcon(GameCurrency.Type.Soft, item.GetSellValue()));
    }

    /// <summary>Sells one of them.</summary>
    public void SetItem(IInventoryItem item, Action<IInventoryItem, int>? onSell) => Init(item, () => onSell?.Invoke(item, 1));

    [Handler]
    public void OnClickSell()
    {
        Close();
        _onSell?.Invoke();
    }

    [Handler]
    public void OnClickKeep() => OnBackButton();
}
