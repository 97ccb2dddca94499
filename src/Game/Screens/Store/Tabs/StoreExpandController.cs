/*
 * Shows the price of a store's next expansion and passes a click on to the callback given to Init;
 * until Init has run, a click does nothing.
 */
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.Store;

/// <summary>Sells the next slot of the rotating store.</summary>
public sealed class StoreExpandController : UIComponentBase
{
    [Stored] private Label _CostText = null!;

    private Action? onExpand;

    public void Init(IExpandableStore store, Action onExpand)
    {
        this.onExpand = onExpand;
        _CostText.Text = StoreHelper.FormatAmount(store.NextExpansionCurrencyId, store.NextExpansionPrice);
    }

    [Handler] public void OnClickExpand() => onExpand?.Invoke();
}
