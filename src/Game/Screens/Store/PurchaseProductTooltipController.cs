/*
 * Shows the products named in its Config through a StoreOffersController, while the tooltip
 * provider supplies that config and asks for the offset and rectangle.
 */
using System.Numerics;
using Brask.Pellam.Services;
using Brask.Pellam.UI.Store;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Offers a few products in a tooltip.</summary>
public sealed class PurchaseProductTooltipController : UIComponentBase, ITooltipObject
{
    public sealed class Config
    {
        /// <summary>The template of every cell.</summary>
        public string CellPath = "";
        /// <summary>
        /// Ids of listed products, which the offers controller receives together with the cell
        /// template.
        /// </summary>
        public List<string> ProductIds = [];
    }

    [Stored] private StoreOffersController _Offers = null!;
    [Stored] private Vector2 _Offset = default;

    [SampleScreen(Player = "Veteran")]
    public static void PurchaseProductTooltip() => ServiceLocator.Require<ITooltipProvider>().OpenTooltip(
        new() { ObjPrefab = Const.PURCHASE_PRODUCT_TOOLTIP_PREFAB, ObjConfig = new Config { CellPath = Const.STORE_CURRENCY_CELL_PREFAB, ProductIds = ["rose_pouch", "coin_sack"] } },
        WindowsManager.Instance!.Transform.WorldPosition);

    /// <summary>
    /// The callback runs even if the config is of another type, so the opener isn't left waiting;
    /// the offers are then not initialised.
    /// </summary>
    public void InitTooltipObject(object? config, Action loadCompleted)
    {
        if (config is Config offer)
            _Offers.Init(offer.ProductIds, offer.CellPath);
        loadCompleted();
    }

    public Vector2 GetOffsetVector() => _Offset;

    public UIRect GetTooltipRectTransform() => Rect;

    /// <summary>
    /// Holds the store's pools from creation on and lets go of them when the tooltip is destroyed.
    /// </summary>
    protected override void OnCreate() => this.DisposeOnDestroy(ServiceLocator.Require<IStorePoolProvider>().KeepPools());
}
