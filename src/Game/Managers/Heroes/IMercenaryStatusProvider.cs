using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>A feature in which heroes have health, energy or rest times of their own.</summary>
public interface IMercenaryStatusProvider
{
    MercenaryStatus? GetMercenaryStatus(string mercenaryID);
}
