/*
 * Shows the price of the amount picked in the selector and tells the owner of each change through
 * onSellAmountChanged, upon which the owner reads GetSellAmount.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Chooses how much of a stack is sold.</summary>
public sealed class InventoryBulkSellWidget : Component
{
    [Stored] private Label _MaxText = null!;
    [Stored] private Label _SellValueText = null!;
    [Stored] private ArrowNumberSelectorController _AmountSelector = null!;

    private int unitSellValue;
    private Action? onSellAmountChanged;

    public void Init(int maxSellAmount, int unitSellValue, Action? onSellAmountChanged)
    {
        (this.unitSellValue, this.onSellAmountChanged) = (unitSellValue, onSellAmountChanged);
        _MaxText.Text = $"/{maxSellAmount}";
        _AmountSelector.Init(0, maxSellAmount, 0, OnSellAmountChanged);
        // Called by hand to show the first price and let the owner set its own state. It uses both
        // fields, so they are set before.
        OnSellAmountChanged();
    }

    public int GetSellAmount() => _AmountSelector.GetCurrentAmount();

    private void OnSellAmountChanged()
    {
        _SellValueText.Text = $"{Const.INLINE_ICON_SOFTCURRENCY} ×{GameCurrency.FormatCurrencyValue(GetSellAmount() * unitSellValue)}";
        onSellAmountChanged?.Invoke();
    }
}
