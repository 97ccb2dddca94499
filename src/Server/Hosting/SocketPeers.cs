/*
 * Files the connected peers by namespace and by player, so that a push finds its receivers without
 * a search through all. One lock guards the three dictionaries, and lookups return copies, which
 * callers can walk while connections come and go.
 */
namespace Brask.Server;

/// <summary>All connected peers. Connections add and remove them while handlers read.</summary>
internal sealed class SocketPeers
{
    private readonly Lock gate = new();
    /// <summary>
    /// The player under whom each peer is filed, null for a stranger. Move needs it because the
    /// peer's own PlayerId has already changed by then.
    /// </summary>
    private readonly Dictionary<SocketPeer, string?> owners = [];
    private readonly Dictionary<string, HashSet<SocketPeer>> byNamespace = [];

    /// <summary>Strangers may hold thousands of connections, and each push asks who is there.</summary>
    private readonly Dictionary<string, HashSet<SocketPeer>> byPlayer = [];

    public void Add(SocketPeer peer)
    {
        lock (gate)
        {
            Add(byNamespace, peer.Namespace, peer);
            // A stranger enters owners but not byPlayer. Being in owners is what tells Move and
            // Remove that the peer is still here.
            Add(byPlayer, owners[peer] = peer.PlayerId, peer);
            peer.OwnerChanged = Move;
        }
    }

    public void Remove(SocketPeer peer)
    {
        lock (gate)
        {
            if (!owners.Remove(peer, out string? owner))
                return;
            Remove(byNamespace, peer.Namespace, peer);
            Remove(byPlayer, owner, peer);
        }
    }

    public List<SocketPeer> In(string nameSpace) => Find(byNamespace, nameSpace);

    /// <returns>The player's peers in all namespaces.</returns>
    public List<SocketPeer> Of(string playerId) => Find(byPlayer, playerId);

    private static void Add(Dictionary<string, HashSet<SocketPeer>> index, string? key, SocketPeer peer)
    {
        if (key != null)
            (index.TryGetValue(key, out var peers) ? peers : index[key] = []).Add(peer);
    }

    private static void Remove(Dictionary<string, HashSet<SocketPeer>> index, string? key, SocketPeer peer)
    {
        // Empty sets go too, or the index would keep a key for each player who ever came.
        if (key != null && index.TryGetValue(key, out var peers) && peers.Remove(peer) && peers.Count == 0)
            index.Remove(key);
    }

    private void Move(SocketPeer peer)
    {
        lock (gate)
        {
            // Its connection may have ended in this very moment.
            if (!owners.TryGetValue(peer, out string? earlier))
                return;
            Remove(byPlayer, earlier, peer);
            Add(byPlayer, owners[peer] = peer.PlayerId, peer);
        }
    }

    private List<SocketPeer> Find(Dictionary<string, HashSet<SocketPeer>> index, string key)
    {
        // Copied inside the lock; an unknown key gives an empty list.
        lock (gate)
            return [.. index.GetValueOrDefault(key) ?? []];
    }
}
