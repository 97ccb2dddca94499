/// <summary>The argument of every message that an effect sends to its listener.</summary>
public sealed class FXEventPayload(Move? source, FXEventType eventType, object? val)
{
    public FXEventPayload(FXEventType eventType, object? val = null) : this(null, eventType, val)
    {
    }

    public Move? SourceMove => source;

    public FXEventType EventType => eventType;

    public object? EventData => val;
}
