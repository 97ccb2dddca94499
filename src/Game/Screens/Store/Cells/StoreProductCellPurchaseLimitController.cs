/*
 * Covers a product whose purchase limit is reached or whose time is over; when both hold, it is
 * shown as bought, and a countdown runs only for a bought product that shows its cooldown.
 */
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.Store;

/// <summary>Covers a product that is bought or over.</summary>
public sealed class StoreProductCellPurchaseLimitController : UIComponentBase
{
    [Stored] private SceneObject _Layer = null!;
    [Stored] private ToggleImageWidgetController? _Image = null;
    [Stored] private Label? _Text = null;
    [Stored] private TimerWidgetController? _Timer = null;

    public void Init(StoreProduct product)
    {
        bool isBought = product.PurchaseLimitReached;
        _Layer.Active = isBought || product.IsExpired;
        // Comes before the early return, so that a countdown from the cell's previous product
        // doesn't run on.
        _Timer?.Stop();
        _Timer.SafeSetActive(isBought && product.ShowCooldown);
        if (!_Layer.Active)
            return;

        _Image?.Toggle(isBought);
        _Text.SafeSetText(isBought ? product.GetPurchasedStateText() : LocalizeText("ID_STORE_EXPIRED"));
        if (isBought && product.ShowCooldown)
            _Timer?.Init(product.CooldownTime, null, StoreHelper.TIMER_FORMAT);
    }
}
