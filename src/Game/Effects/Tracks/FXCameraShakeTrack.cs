/// <summary>
/// Runs timed events, by default FXShakeCameraEvent, and borrows no instance even if srcPrefab is
/// set.
/// </summary>
public sealed class FXCameraShakeTrack : FXTrack
{
    protected override Type UsualEvent => typeof(FXShakeCameraEvent);

    public override bool UsesPrefab() => false;
}
