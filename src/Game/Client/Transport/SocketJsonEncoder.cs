/*
 * Converts event arguments to JSON tokens and back through one serializer, whose settings a
 * subclass chooses through the protected constructor.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Client;

/// <summary>Converts the arguments of socket events to JSON, with member names as declared.</summary>
public class SocketJsonEncoder
{
    private readonly JsonSerializer serializer;

    public SocketJsonEncoder()
        : this(new() { ReferenceLoopHandling = ReferenceLoopHandling.Ignore })
    {
    }

    /// <summary>
    /// CreateDefault applies these settings on top of any global JsonConvert.DefaultSettings.
    /// </summary>
    protected SocketJsonEncoder(JsonSerializerSettings settings) => serializer = JsonSerializer.CreateDefault(settings);

    /// <summary>
    /// Nulls bypass the serializer because JToken.FromObject throws on them; positions are kept.
    /// </summary>
    public JToken?[] Encode(params object?[] arguments) =>
        [.. arguments.Select(argument => argument == null ? null : JToken.FromObject(argument, serializer))];

    public T? Decode<T>(JToken argument) => argument.ToObject<T>(serializer);
}
