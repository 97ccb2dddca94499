using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>A request, whichever transport brought it.</summary>
/// <param name="Headers">Names are compared without regard to case.</param>
/// <param name="Peer">Null over HTTP.</param>
internal sealed record Request(string Path, IReadOnlyDictionary<string, string> Headers, JToken? Body, SocketPeer? Peer = null)
{
    /// <summary>What its <see cref="SlowWork"/> has brought so far, in the order in which the handler asks for it.</summary>
    public List<object> SlowResults { get; } = [];
}
