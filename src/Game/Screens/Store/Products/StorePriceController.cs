/*
 * Fills the price labels from one product in a single call to Init, while StoreHelper writes the
 * texts.
 */
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.Store;

/// <summary>A product's price, and its former price struck through.</summary>
public sealed class StorePriceController : UIComponentBase
{
    [Stored] private SceneObject? _StrikethroughPriceObj = null;
    [Stored] private Label? _StrikethroughPriceText = null;
    [Stored] private Label? _CurrentPriceText = null;

    public void Init(StoreProduct product)
    {
        // Set on every call, so a former price left by an earlier product is hidden when the next
        // one has none.
        _StrikethroughPriceObj.SafeSetActive(product.StrikethroughPriceConfig != null);
        if (product.StrikethroughPriceConfig is { } former)
            _StrikethroughPriceText.SafeSetText(StoreHelper.FormatStrikethroughPrice(former));
        _CurrentPriceText.SafeSetText(StoreHelper.FormatPrice(product));
    }
}
