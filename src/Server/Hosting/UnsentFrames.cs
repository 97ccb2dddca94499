using System.Collections.Concurrent;

namespace Brask.Server;

/// <summary>Keeps in bounds what all clients together have asked for and not read.</summary>
/// <param name="maxLength">In characters.</param>
internal sealed class UnsentFrames(long maxLength)
{
    private readonly ConcurrentDictionary<SocketConnection, bool> connections = [];
    private long length;

    public void Add(SocketConnection connection) => connections[connection] = true;

    public void Remove(SocketConnection connection) => connections.TryRemove(connection, out _);

    /// <summary>Past the limit, whoever reads least is cut off, not whoever asks next.</summary>
    /// <param name="change">Negative for what was read.</param>
    public void Count(int change)
    {
        if (Interlocked.Add(ref length, change) > maxLength && change > 0)
            connections.Keys.MaxBy(connection => connection.UnsentLength)?.Cut();
    }
}
