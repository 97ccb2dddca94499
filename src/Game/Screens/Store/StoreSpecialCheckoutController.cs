using Brask.Pellam.UI.Store;

namespace Brask.Sarvik.UI;

/// <summary>Asks the player to confirm the purchase of a special offer.</summary>
public sealed class StoreSpecialCheckoutController : SarvikWindowController
{
    public void Init(StoreProduct product, StoreController store, bool isContextualPopup)
    {
    }
}
