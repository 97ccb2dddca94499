namespace Brask.Server;

/// <summary>An event on a further socket namespace, such as the chat's.</summary>
public sealed class SocketCall : ServerCall
{
    internal SocketCall(Transaction transaction, SocketPeer peer)
        : base(transaction) => Peer = peer;

    public SocketPeer Peer { get; }
}
