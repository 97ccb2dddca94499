using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <summary>Reads and writes events. Only classes derived from <see cref="FXEvent"/> are created.</summary>
internal static class FXEventJson
{
    private static readonly JsonSerializer serializer = new() { NullValueHandling = NullValueHandling.Ignore };

    /// <returns>Null when the element names no known event class.</returns>
    public static FXEvent? Read(JToken element) =>
        element is JObject members
        && members["eventId"] is { Type: JTokenType.String } id
        && id.ToString() is { Length: > 0 } name
        && typeof(FXEvent).Assembly.GetType(name) is { } type
        && type.IsAssignableTo(typeof(FXEvent))
            ? (FXEvent?)members.ToObject(type, serializer)
            : null;

    public static string Write(List<FXEvent> events) => JArray.FromObject(events, serializer).ToString(Formatting.None);
}
