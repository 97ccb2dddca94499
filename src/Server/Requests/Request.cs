using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>A request, whichever transport brought it.</summary>
/// <param name="Headers">Names are compared without regard to case.</param>
/// <param name="Peer">Null over HTTP.</param>
internal sealed record Request(string Path, IReadOnlyDictionary<string, string> Headers, JToken? Body, SocketPeer? Peer = null);
