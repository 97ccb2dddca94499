using System.Threading.RateLimiting;

namespace Brask.Server;

/// <summary>How much <see cref="SlowWork"/> of each kind runs at once on this server.</summary>
internal sealed class SlowLanes : IDisposable
{
    /// <summary>Whoever guesses passwords takes one processor core, and not all of them.</summary>
    public ConcurrencyLimiter Hashing { get; } = new(new() { PermitLimit = 1, QueueLimit = 10 });

    public ConcurrencyLimiter Fighting { get; } = new(new() { PermitLimit = 2, QueueLimit = 1000 });

    /// <summary>By player's id, before any lane. Whoever asks for his fights again and again holds up only himself.</summary>
    public PartitionedRateLimiter<string> Players { get; } = PartitionedRateLimiter.Create<string, string>(
        id => RateLimitPartition.GetConcurrencyLimiter(id, _ => new() { PermitLimit = 1, QueueLimit = 10 }));

    public void Dispose()
    {
        Hashing.Dispose();
        Fighting.Dispose();
        Players.Dispose();
    }
}
