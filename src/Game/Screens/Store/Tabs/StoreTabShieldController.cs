using Brask.Sarvik.UI;

namespace Brask.Pellam.UI.Store;

/// <summary>The shelf of castle shields and boosts. After a purchase it shows its beginning again.</summary>
public sealed class StoreTabShieldController : StoreTabController
{
    protected override void OnBuyProduct(StoreProduct product) => StoreGenericCheckoutController.Open(product, Store);
}
