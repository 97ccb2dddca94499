/// <summary>Lets the instance follow its bone, or leaves it where it is.</summary>
[FXEvent(typeof(FXTrack))]
public sealed class FXAttachEvent : FXEvent
{
    public bool attach = true;

    public override void StartEvent() => Instance?.Get<FXTransform>()?.Enabled = attach;
}
