using System.Collections.Concurrent;

namespace Brask.Server;

/// <summary>Keeps in bounds what all clients together make the server hold: answers that they don't read, and long requests that take their time.</summary>
/// <param name="max">In characters or bytes: it is a rough measure.</param>
internal sealed class ClientMemory(long max)
{
    private readonly long max = max;
    private readonly ConcurrentDictionary<Share, bool> shares = [];
    private long held;

    /// <param name="cut">Ends the client's connection.</param>
    public Share Open(Action cut)
    {
        var share = new Share(this, cut);
        shares[share] = true;
        return share;
    }

    /// <summary>What one connection holds. Past the common limit, the largest is cut off, not whoever comes next.</summary>
    public sealed class Share(ClientMemory memory, Action cut) : IDisposable
    {
        private long held;

        public long Held => Interlocked.Read(ref held);

        public void Add(int length)
        {
            Interlocked.Add(ref held, length);
            if (Interlocked.Add(ref memory.held, length) > memory.max && length > 0)
                memory.shares.Keys.MaxBy(share => share.Held)?.Cut();
        }

        public void Cut() => cut();

        public void Dispose()
        {
            memory.shares.TryRemove(this, out _);
            Add(-(int)Held);
        }
    }
}
