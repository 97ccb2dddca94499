/*
 * Confirms the sale of several items, with their number, their total price in soft currency and a
 * scrollable list of their cards. Init stores the opener's callback and a sorted list, from which
 * the scroll view takes its cells by index. Confirming closes the popup and runs the callback; no
 * sale is requested here.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Asks whether the chosen items shall be sold, and shows them all. The opener sells them.</summary>
public sealed class SellMultipleItemsController : SarvikWindowController, IScrollViewDelegate
{
    [Stored] private Label? _HeaderText = null;
    [Stored] private Label? _SellValue = null;
    [Stored] private ScrollView _Items = null!;

    /// <summary>
    /// A sorted copy, so the opener's list keeps its order. Items that aren't talismans have a null
    /// rarity and come after all talismans; equal rarities are ordered by price, highest first.
    /// </summary>
    private List<IInventoryItem> items = [];
    private Action? _onSell;

    [SampleScreen(Player = "Veteran")]
    public static void SellTalismans() => WindowsManager.Open<SellMultipleItemsController>(Const.INVENTORY_SELL_MULTIPLE_POPUP_PREFAB, UILayer.POPUP)
        ?.Init(ServiceLocator.Require<TalismanManager>().GetAllTalismansAsInventoryItem(), null);

    public void Init(List<IInventoryItem> chosen, Action? onSell)
    {
        _onSell = onSell;
        _HeaderText.SafeSetText(LocalizeText("ID_MULTI_SELL_POPUP_HEADER", chosen.Count));
        _SellValue.SafeSetText(GameCurrency.FormatWithIcon(GameCurrency.Type.Soft, chosen.Sum(item => item.GetSellValue())));
        // What the player would miss most is in sight first.
        items = [.. chosen.OrderByDescending(item => (item as Talisman)?.Rarity).ThenByDescending(item => item.GetSellValue())];
        _Items.Delegate = this;
        _Items.SetDirty();
    }

    public int CellCount() => items.Count;

    public string GetCellPath(int index) => items[index].GetCardPath(fullPath: true);

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<InventoryTabsController.IConsumableCard>()?.SetItem(items[index], null);

    [Handler]
    public void OnClickSell()
    {
        // Closing comes before the callback, so that anything the opener shows next isn't closed
        // along with this popup.
        Close();
        _onSell?.Invoke();
    }
}
