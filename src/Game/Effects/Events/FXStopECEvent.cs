/// <summary>
/// Asks its track to unregister the child effect that was registered under this instanceId.
/// </summary>
[FXEvent(typeof(FXECTrack))]
public sealed class FXStopECEvent : FXEvent
{
    public string instanceId = "";

    public override void StartEvent() => (parentTrack as FXECTrack)?.UnRegisterFXInstance(instanceId);
}
