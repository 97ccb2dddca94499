/*
 * Shows a reward's icon and quantity and reports clicks on it. OnCreate finds the children and
 * must run before SetItem fills them.
 */
using Brask.Client;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The card of a reward.</summary>
internal sealed class SampleRewardCard : ScrollViewCell, InventoryTabsController.IConsumableCard
{
    private Image icon = null!;
    private Label amount = null!;
    private IConsumable? item;
    private Action<IConsumable?>? clicked;

    public void SetItem(IConsumable item, Action<IConsumable?>? onClick)
    {
        (this.item, clicked) = (item, onClick);
        icon.Sprite = Engine.Assets.Load<Sprite>(item.GetIcon(fullPath: true));
        // 999 is shown as "x999"; from 1000 on the currency format is used, without the "x".
        amount.Text = item.GetQuantity() < 1000 ? $"x{item.GetQuantity()}" : GameCurrency.FormatCurrencyValue(item.GetQuantity());
    }

    public void SetSelected(bool isSelected)
    {
    }

    public void SetDisabledOverlay(bool isDisabled)
    {
    }

    protected override void OnCreate()
    {
        icon = Object.FindDescendant("Icon", inactive: true)!.Get<Image>()!;
        amount = Object.FindDescendant("Amount", inactive: true)!.Get<Label>()!;
        // Added once for the cell's life. Tell reads the fields at the click, so a cell that is
        // filled again reports its latest item.
        Get<ButtonBaseController>()!.onClick.Add(Tell);
    }

    private void Tell() => clicked?.Invoke(item);
}
