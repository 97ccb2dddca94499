using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.Store;

/// <summary>Counts down to new offers, and sells them earlier.</summary>
public sealed class StoreTabTimerController : UIComponentBase
{
    [Stored] private TimerWidgetController? _Timer = null;
    [Stored] private Label? _Cost = null;

    private Action? onRefresh;

    public void Init(ITimedStore store, Action onRefresh)
    {
        this.onRefresh = onRefresh;
        _Timer?.Init(store.RefreshTime, null, StoreHelper.TIMER_FORMAT);
        _Cost.SafeSetText($"{LocalizeText("ID_BUTTON_RESET_STORE")} {StoreHelper.FormatAmount(store.RefreshCostType, store.RefreshCost)}");
    }

    [Handler] public void OnClickRefresh() => onRefresh?.Invoke();
}
