namespace Brask.Pellam.UI.Store;

/// <summary>A cell that shows a product.</summary>
public interface IStoreProductCell
{
    /// <summary>Null before <see cref="Init"/>.</summary>
    StoreProduct? StoreProduct { get; }

    /// <param name="listener">Without one the cell has no buy button.</param>
    void Init(StoreProduct product, IStoreProductCellListener? listener);
}
