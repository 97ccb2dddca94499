/// <summary>Tells the effect's listener that a blow lands now.</summary>
[FXEvent(typeof(FXHitTrack))]
public sealed class FXHitEvent : FXEvent
{
    public float hitPercentage;

    public override void StartEvent() => Effect?.FireHitEvent();
}
