/// <summary>
/// Hands its id and data to the effect manager for broadcasting when it is triggered.
/// </summary>
[FXEvent(typeof(FXMessageTrack))]
public sealed class FXBroadcastMessageEvent : FXEvent
{
    public string messageEventId = "OnTestMessage";
    public string messageData = "";

    public override void StartEvent() => FXManager.Instance.BroadMessageToAllListeners(messageEventId, messageData);
}
