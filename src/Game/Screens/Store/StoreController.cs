namespace Brask.Pellam.UI.Store;

/// <summary>The logic behind a store view. Its owner disposes it.</summary>
public sealed class StoreController : IDisposable
{
    public void RefreshStore() { }

    public StoreProduct? GetStoreProductById(string productId) => null;

    public void Dispose()
    {
    }
}
