using Newtonsoft.Json;

namespace Brask.Client;

/// <summary>A request on the chat socket. Only the members of the subclass travel; its name is part of the event's name.</summary>
public abstract record BaseRequest([property: JsonIgnore] Method Method, [property: JsonIgnore] string BasePath)
{
    [JsonIgnore] public string Path => $"{Method}/{BasePath}/{GetType().Name}";
}
