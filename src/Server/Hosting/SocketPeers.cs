using System.Collections.Concurrent;

namespace Brask.Server;

/// <summary>All connected peers. Connections add and remove them while handlers read.</summary>
internal sealed class SocketPeers
{
    private readonly ConcurrentDictionary<SocketPeer, bool> peers = [];

    public void Add(SocketPeer peer) => peers[peer] = true;

    public void Remove(SocketPeer peer) => peers.TryRemove(peer, out _);

    public IEnumerable<SocketPeer> In(string nameSpace) => peers.Keys.Where(peer => peer.Namespace == nameSpace);
}
