namespace Brask.Server;

/// <summary>A client in one namespace of a socket. What it holds lasts as long as the connection and is not rolled back.</summary>
public sealed class SocketPeer
{
    internal SocketPeer(string nameSpace, Action<string> send, Action cut) => (Namespace, Send, Cut) = (nameSpace, send, cut);

    public string Namespace { get; }

    /// <summary>Null until the client has proved who it is.</summary>
    public string? PlayerId
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            OwnerChanged?.Invoke(this);
        }
    }

    /// <summary>The channels that it has joined.</summary>
    public HashSet<string> Rooms { get; } = [];

    internal Action<SocketPeer>? OwnerChanged { get; set; }

    internal Action<string> Send { get; }

    /// <summary>Ends the whole connection.</summary>
    internal Action Cut { get; }
}
