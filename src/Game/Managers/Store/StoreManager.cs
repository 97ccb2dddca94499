using Brask.Client.Model;

namespace Brask.Pellam.Managers;

/// <summary>The stores as this player finds them.</summary>
public sealed class StoreManager : IStoreManager
{
    public void UpdateStore(UserStore store)
    {
    }

    public void UpdateRotatingStore(RotatingStore store)
    {
    }

    public void OnOffersTriggered(List<string> productIds)
    {
    }
}
