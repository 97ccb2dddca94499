using Brask.Pellam;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>Reads and writes JSON by the rules of the wire, whatever defaults the client in the same process has set.</summary>
public static class ServerJson
{
    private static readonly JsonSerializer serializer = CreateSerializer();

    public static string Write(object? value)
    {
        using var text = new StringWriter();
        serializer.Serialize(text, value);
        return text.ToString();
    }

    public static T Read<T>(string json) => (T?)Read(json, typeof(T)) ?? throw new JsonSerializationException($"Expected a {typeof(T).Name}.");

    /// <summary>A deep copy, for keeping a record in a second document or handing out a row of the content.</summary>
    public static T Copy<T>(T value) => Read<T>(Write(value));

    public static JToken ToToken(object? value) => value == null ? JValue.CreateNull() : JToken.FromObject(value, serializer);

    internal static object? FromToken(JToken token, Type type) => token is JRaw { Value: string json } ? Read(json, type) : token.ToObject(type, serializer);

    private static object? Read(string json, Type type)
    {
        using var reader = new JsonTextReader(new StringReader(json));
        return serializer.Deserialize(reader, type);
    }

    private static JsonSerializer CreateSerializer()
    {
        var settings = JsonConfig.ServerRecords();
        settings.NullValueHandling = NullValueHandling.Ignore;
        settings.DateParseHandling = DateParseHandling.None;
        return JsonSerializer.Create(settings);
    }
}
