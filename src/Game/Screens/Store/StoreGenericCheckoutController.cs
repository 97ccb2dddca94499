using Brask.Pellam.UI.Store;

namespace Brask.Sarvik.UI;

/// <summary>Asks the player to confirm a purchase.</summary>
public class StoreGenericCheckoutController : SarvikWindowController
{
    public virtual void Init(StoreProduct product, StoreController store)
    {
    }
}
