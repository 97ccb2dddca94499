/*
 * Starts a countdown to the product's expiry time and is ready at once, so the cell that borrows
 * it has nothing to wait for.
 */
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.Store;

/// <summary>Counts down to the end of an offer.</summary>
public sealed class StoreTimerTagController : StoreWidget
{
    public enum Position
    {
        Right = 0,
        Left = 1,
    }

    [Stored] private TimerWidgetController? _Timer = null;

    public override void Init(StoreProduct product)
    {
        _Timer?.Init(product.ExpireTime, null, StoreHelper.TIMER_FORMAT);
        IsReady = true;
    }
}
