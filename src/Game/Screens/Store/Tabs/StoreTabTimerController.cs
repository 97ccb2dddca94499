using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.Store;

/// <summary>Counts down to new offers, and sells them earlier.</summary>
public sealed class StoreTabTimerController : UIComponentBase
{
    // The server's clock has certainly passed the time by then, too.
    private const int CLOCK_MARGIN_SECONDS = 1;

    [Stored] private TimerWidgetController? _Timer = null;
    [Stored] private Label? _Cost = null;

    private Action? onRefresh;

    /// <param name="onRefresh">Called when the player wants to pay for new offers.</param>
    /// <param name="onExpire">Called when there are new offers.</param>
    public void Init(ITimedStore store, Action onRefresh, Action onExpire)
    {
        this.onRefresh = onRefresh;
        _Timer?.Init(store.RefreshTime + CLOCK_MARGIN_SECONDS, onExpire, StoreHelper.TIMER_FORMAT);
        _Cost.SafeSetText($"{LocalizeText("ID_BUTTON_RESET_STORE")} {StoreHelper.FormatAmount(store.RefreshCostType, store.RefreshCost)}");
    }

    [Handler] public void OnClickRefresh() => onRefresh?.Invoke();
}
