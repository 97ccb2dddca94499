/// <summary>
/// Runs timed events, by default FXHitEvent, and borrows no instance from the pool.
/// </summary>
public sealed class FXHitTrack : FXTrack
{
    protected override Type UsualEvent => typeof(FXHitEvent);

    public override bool UsesPrefab() => false;
}
