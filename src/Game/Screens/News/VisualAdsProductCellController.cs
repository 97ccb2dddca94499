/*
 * Fills a slideshow page with the store cell of the product that the news payload names. Init lets
 * the base class set up the page first, then SetProduct looks up the product, loads the prefab
 * that its SpecialCell selects and stretches it over the container.
 */
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Pellam.UI.Store;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.News;

/// <summary>A page of the slideshow that shows a store offer instead of a countdown.</summary>
public sealed class VisualAdsProductCellController : VisualAdsCellController
{
    private const string LARGE_CELL = Const.UI_DIR + "4.0_Store/StoreCells/StoreCell_specials_l";

    [Stored] private UIRect _CellContainer = null!;

    public override void Init(VisualAdConfig? config)
    {
        base.Init(config);
        if (config?.News?.Payload is { } payload)
            SetProduct(payload.ProductId);
    }

    public override void SetTimer(VisualAdConfig config) => _Timer?.Object.Active = false;

    public void SetProduct(string productId)
    {
        // An unknown product leaves the container empty, but the slideshow keeps the page all the
        // same.
        if (ServiceLocator.Get<IStoreManager>()?.GetProductById(productId) is not { } userProduct)
            return;

        var product = new StoreProduct(userProduct);
        if (UIPrefabsManager.Load(LARGE_CELL + product.SpecialCell) is not { } cell)
            return;

        UIUtility.ExpandToParent(_CellContainer, cell.Rect);

        // Without a listener the cell has no buy button.
        cell.Get<IStoreProductCell>()?.Init(product, null);
    }
}
