namespace Brask.Pellam.UI.Store;

/// <summary>A cell that shows a product.</summary>
public interface IStoreProductCell
{
    void Init(StoreProduct product, IStoreProductCellListener? listener);
}
