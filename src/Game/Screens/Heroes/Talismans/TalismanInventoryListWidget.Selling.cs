/*
 * Adds selling several talismans at once to the inventory page. A toggle in the overlay switches
 * the mode through SetTalismanSetMode; while it is on, TalismanClicked collects ids in
 * SelectedTalismanIds and keeps the count and sum in step. SellSelectedTalismans turns the ids
 * into items and opens a popup, which leads to SellList. The toggle is shared with other pages, so
 * it is connected in Initialize and let go in OnDestroy.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

// Sell mode: taps pick the talismans that are sold together.
public sealed partial class TalismanInventoryListWidget
{
    private const float SELL_COUNT_HEIGHT = 90;

    [Stored] private MassSellCountWidget? _SellCountWidget = null;

    private readonly HashSet<string> SelectedTalismanIds = [];
    private Action<IConsumable?>? _onClick;
    private AnimatedToggle? _sellModeToggle;
    private bool _isSellModeOn;

    public override void SetCell(int index, ScrollViewCell cell)
    {
        base.SetCell(index, cell);
        // The marks are drawn from the set of ids and not kept in the cell, so a pick still shows
        // after its cell was scrolled away and filled anew.
        if (!_isSellModeOn || _items[index] is not Talisman talisman || cell.Get<InventoryTabsController.IConsumableCard>() is not { } card)
            return;
        card.SetSelected(SelectedTalismanIds.Contains(talisman.Id));
        card.SetDisabledOverlay(!talisman.CanBeSold());
    }

    public void SetTalismanSetMode(bool sellModeEnabled)
    {
        // The toggle can outlive this page and still call it.
        if (Destroyed)
            return;
        _isSellModeOn = sellModeEnabled;
        // Picks are dropped on entering and on leaving, so each round of selling starts from
        // nothing.
        SelectedTalismanIds.Clear();
        _SellCountWidget.SafeSetActive(sellModeEnabled);
        if (sellModeEnabled)
            _SellCountWidget?.Initialize(SellSelectedTalismans, GameCurrency.Type.Soft);
        // The last row can be scrolled above the sum.
        _ScrollView.Padding.W = sellModeEnabled ? SELL_COUNT_HEIGHT : 0;
        _ScrollView.SetDirty();
    }

    public void ResetSellMode()
    {
        if (_isSellModeOn)
            SetTalismanSetMode(false);
        _sellModeToggle.Live()?.ForceChangeValue(false);
    }

    public void SellSelectedTalismans()
    {
        var talismans = ServiceLocator.Require<TalismanManager>().GetTalismansByIds(SelectedTalismanIds);
        if (talismans.Count == 0)
            return;
        // A list of its own: SellList clears the picked ids before it passes these items on.
        List<IInventoryItem> items = [.. talismans];
        WindowsManager.Open<SellMultipleItemsController>(Const.INVENTORY_SELL_MULTIPLE_POPUP_PREFAB, UILayer.POPUP)?.Init(items, () => SellList(items));
    }

    protected override void OnDestroy()
    {
        // The switch is the top bar's, which outlives the page. A newer page may have taken it over.
        if (_sellModeToggle.Live() is { } toggle && toggle.OnButtonClicked == SetTalismanSetMode)
        {
            toggle.RegisterValueChanged(static _ => { });
            // While it moves back, it would take no press of the next visitor.
            toggle.ForceChangeValue(false);
        }
        base.OnDestroy();
    }

    private void ConnectSellMode()
    {
        _sellModeToggle ??= ServiceLocator.Get<OverlayController>()?.GetWidgetInstance<AnimatedToggle>(OverlayWidgetConfig.WidgetType.SetSellModeButton);
        _sellModeToggle?.RegisterValueChanged(SetTalismanSetMode);
        _SellCountWidget.SafeSetActive(_isSellModeOn);
    }

    private void SellList(List<IInventoryItem> items)
    {
        ResetSellMode();
        _onMultipleItemSellClicked?.Invoke(items, InventoryCategory.TALISMAN);
    }

    private void TalismanClicked(IConsumable? item)
    {
        if (!_isSellModeOn)
        {
            _onClick?.Invoke(item);
            return;
        }
        if (item is not Talisman talisman)
            return;
        // Add returns false for an id that is already in the set, which makes the second tap a
        // removal. A talisman worth 50 adds 1 and 50 to the totals on the first tap and takes both
        // off on the second.
        bool isPicked = SelectedTalismanIds.Add(talisman.Id);
        if (!isPicked)
            SelectedTalismanIds.Remove(talisman.Id);
        int step = isPicked ? 1 : -1;
        _SellCountWidget?.UpdateItemAmount(step);
        _SellCountWidget?.UpdateSellValueAmount(step * talisman.GetSellValue());
        // Only visible cells need the mark now; SetCell gives it to the others when they scroll
        // in.
        foreach (var cell in _ScrollView.GetVisibleCellsIterator())
            if (cell is UITalismanCardView card && card.UserTalisman == talisman)
                card.SetSelected(isPicked);
    }
}
