namespace Brask.Pellam;

/// <summary>Something that the makers want to know of. Its fields are what is sent.</summary>
public abstract class AnalyticEvent
{
    /// <summary>The name under which it is reported.</summary>
    public string? EventType;

    /// <summary>Its own work when it is reported, such as telling a marketing service.</summary>
    public virtual void ProcessEvent() { }
}
