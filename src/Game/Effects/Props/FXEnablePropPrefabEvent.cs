/// <summary>
/// Sets whether the track's own instance is active; copies already spawned into the world are
/// separate objects and keep their state.
/// </summary>
[FXEvent(typeof(FXPropTrack))]
public sealed class FXEnablePropPrefabEvent : FXEvent
{
    public bool isEnabled = true;

    public override void StartEvent() => Instance?.Active = isEnabled;
}
