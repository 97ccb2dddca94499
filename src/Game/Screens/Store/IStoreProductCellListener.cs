namespace Brask.Pellam.UI.Store;

/// <summary>Receives the presses on a product's cell.</summary>
public interface IStoreProductCellListener;
