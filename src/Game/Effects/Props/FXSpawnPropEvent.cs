/// <summary>Leaves a copy of the track's prop in the world.</summary>
[FXEvent(typeof(FXPropTrack))]
public sealed class FXSpawnPropEvent : FXPropEventBase
{
    public string propId = "";

    public override void StartEvent() => SpawnProp(Instance, propId);
}
