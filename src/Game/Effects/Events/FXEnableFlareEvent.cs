/*
 * Sets the instance's flare at the trigger; a reset turns it off, whatever flareEnabled says.
 */
using Engine;

[FXEvent(typeof(FXFlareTrack))]
public sealed class FXEnableFlareEvent : FXEvent
{
    public bool flareEnabled = true;

    public override void StartEvent() => Instance?.Get<Flare>()?.Enabled = flareEnabled;

    public override void ResetEvent() => Instance?.Get<Flare>()?.Enabled = false;
}
