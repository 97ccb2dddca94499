/// <summary>
/// Runs timed events, by default FXBroadcastMessageEvent, and carries a userData string beside
/// them.
/// </summary>
public sealed class FXMessageTrack : FXTrack
{
    public string userData = "";

    protected override Type UsualEvent => typeof(FXBroadcastMessageEvent);

    public override bool UsesPrefab() => false;
}
