namespace Brask.Pellam.UI.Store;

/// <summary>Receives the presses on a product's buy button.</summary>
public interface IStoreProductCellListener
{
    void OnClickBuy(IStoreProductCell cell);
}
