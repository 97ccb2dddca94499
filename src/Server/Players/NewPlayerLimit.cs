using System.Threading.RateLimiting;

namespace Brask.Server;

/// <summary>Lets twenty new players in at once, then one every two seconds: each costs room for good, and anybody can ask for thousands.</summary>
internal sealed class NewPlayerLimit : IDisposable
{
    private static readonly TimeSpan interval = TimeSpan.FromSeconds(2);

    // In real time, whatever the server's clock shows.
    private readonly TokenBucketRateLimiter places = new(new() { TokenLimit = 20, TokensPerPeriod = 1, ReplenishmentPeriod = interval });

    /// <exception cref="Refusal">There are too many just now.</exception>
    public void Admit()
    {
        using var place = places.AttemptAcquire();
        if (!place.IsAcquired)
            throw Refusal.TryLater(interval);
    }

    public void Dispose() => places.Dispose();
}
