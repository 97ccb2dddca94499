using Brask.Client.Model;

namespace Brask.Pellam.Managers;

/// <summary>The stores as this player finds them.</summary>
public interface IStoreManager
{
    void UpdateStore(UserStore store);

    void UpdateRotatingStore(RotatingStore store);

    void OnOffersTriggered(List<string> productIds);
}
