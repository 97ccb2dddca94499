/*
 * Adds the states of a slot to the ordinary product cell: open, locked, or offering the next slot
 * for sale. The long Init stores both flags before it calls the inherited one, because SetupView
 * and IsButtonActive depend on them.
 */
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.Store;

/// <summary>An offer of the rotating store. Beyond the player's slots it is locked, and the first of those sells the slot.</summary>
public sealed class RotatingStoreProductCellController : StoreProductCellController
{
    [Stored] private StoreExpandController _ExpandState = null!;
    [Stored] private SceneObject _LockedState = null!;
    [Stored] private SceneObject _PurchaseButton = null!;
    [Stored] private Image? _CellFrame = null;

    private bool isLocked;
    private bool isExpand;

    /// <param name="isExpand">The cell offers the next slot.</param>
    public void Init(
        StoreProduct product, IStoreProductCellListener listener, bool isLocked, IExpandableStore? expandableStore, Action onExpandClicked, bool isExpand)
    {
        (this.isLocked, this.isExpand) = (isLocked, isExpand);
        if (expandableStore != null)
            _ExpandState.Init(expandableStore, onExpandClicked);
        Init(product, listener);
    }

    public override void SetupView(StoreProduct product)
    {
        base.SetupView(product);
        // A cell that sells the slot shows the offer instead of the lock, even if it is locked
        // too.
        _LockedState.Active = isLocked && !isExpand;
        _ExpandState.Object.Active = isExpand;
        // Hidden as well once the purchase limit is reached, although the slot is open.
        _PurchaseButton.Active = !isLocked && !product.PurchaseLimitReached;
        // Without a payload, or for a tier that has no frame path, the frame is left unchanged.
        if (product.GetRotatingStoreItem()?.ItemPayload is { } payload && RarityHelper.DailyStoreFramePaths.TryGetValue((RarityHelper.ItemRarity)payload.Tier, out string? frame))
            _CellFrame?.Sprite = UIPrefabsManager.LoadSprite(frame);
    }

    public override bool IsButtonActive(StoreProduct product) => !isLocked && base.IsButtonActive(product);
}
