using System.Threading.RateLimiting;

namespace Brask.Server;

/// <summary>How much <see cref="SlowWork"/> of each kind runs at once on this server.</summary>
internal sealed class SlowLanes : IDisposable
{
    /// <summary>Whoever guesses passwords takes one processor core, and not all of them.</summary>
    public ConcurrencyLimiter Hashing { get; } = new(new() { PermitLimit = 1, QueueLimit = 10 });

    public ConcurrencyLimiter Fighting { get; } = new(new() { PermitLimit = 2, QueueLimit = 1000 });

    public void Dispose()
    {
        Hashing.Dispose();
        Fighting.Dispose();
    }
}
