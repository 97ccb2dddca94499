/// <summary>
/// Removes the world prop registered under propId as soon as the event starts, provided a manager
/// is alive.
/// </summary>
[FXEvent(typeof(FXPropTrack))]
public sealed class FXDestroyPropEvent : FXEvent
{
    public string propId = "";

    public override void StartEvent() => FXPropManager.Instance?.UnRegisterPropById(propId);
}
