using Newtonsoft.Json;

namespace Brask.Pellam;

/// <summary>An analytics event. Its fields are the data sent.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Include)]
public abstract class AnalyticEvent
{
    /// <summary>The name under which it is reported.</summary>
    public string? EventType;

    /// <summary>Extra work when it is reported, such as notifying a marketing service.</summary>
    public virtual void ProcessEvent() { }
}
