/*
 * Switches the instance's point light and its updateLight flag together; without such a light it
 * does nothing.
 */
using Brask;

[FXEvent(typeof(FXDynamicLightTrack))]
public sealed class FXDynamicLightEvent : FXEvent
{
    public bool lightEnabled = true;

    public override void StartEvent()
    {
        if (Instance?.Get<PointLightController>() is { } light)
            light.Enabled = light.updateLight = lightEnabled;
    }
}
