using Newtonsoft.Json.Linq;

namespace Brask.SocketIO;

/// <summary>One text message of a socket.io connection. <see cref="SocketCodec"/> reads and writes it.</summary>
/// <param name="AckId">On an event: the sender wants an acknowledgement with this id.</param>
/// <param name="Data">For an event the name followed by the arguments, for an acknowledgement the arguments.</param>
public sealed record SocketFrame(FrameKind Kind, string Namespace = SocketFrame.DefaultNamespace, int? AckId = null, JToken? Data = null)
{
    public const string DefaultNamespace = "/";

    public static readonly SocketFrame Ping = new(FrameKind.Ping);
    public static readonly SocketFrame Pong = new(FrameKind.Pong);

    public string? EventName => Kind == FrameKind.Event ? (string?)Data?[0] : null;

    /// <summary>The arguments of an event or acknowledgement. A JSON null is a token of type <see cref="JTokenType.Null"/>.</summary>
    public IReadOnlyList<JToken> Arguments => Data is JArray items ? [.. items.Skip(Kind == FrameKind.Event ? 1 : 0)] : [];

    public static SocketFrame Open(SocketHandshake handshake) => new(FrameKind.Open, Data: JObject.FromObject(handshake));

    public static SocketFrame Event(string nameSpace, int? ackId, string name, params IEnumerable<JToken?> arguments) =>
        new(FrameKind.Event, nameSpace, ackId, ToArray(arguments.Prepend(name)));

    public static SocketFrame Ack(string nameSpace, int ackId, params JToken?[] arguments) =>
        new(FrameKind.Ack, nameSpace, ackId, ToArray(arguments));

    // A lone token is itself a sequence of tokens; without this overload its members would become the arguments.
    public static SocketFrame Event(string nameSpace, int? ackId, string name, JToken argument) =>
        new(FrameKind.Event, nameSpace, ackId, ToArray([name, argument]));

    private static JArray ToArray(IEnumerable<JToken?> items) => [.. items.Select(item => item ?? JValue.CreateNull())];
}
