/*
 * Borrows a point light from the effect pool and holds it dark until an event lights it.
 * Initialize clears what an earlier use may have left in the light, and Stop and Reset both switch
 * it off. In a launched game the render profile can deactivate the track.
 */
using Brask;
using Brask.Sarvik;

/// <summary>Shows a point light, which stays dark until its event.</summary>
public sealed class FXDynamicLightTrack : FXTrack
{
    protected override Type UsualEvent => typeof(FXDynamicLightEvent);

    private PointLightController? Light => PrefabInstance?.Get<PointLightController>();

    public override void Initialize()
    {
        base.Initialize();
        // There is no light when the track has no template or the instance has no controller.
        if (Light is not { } light)
            return;
        light.updateLight = false;
        light.ResetTimers();
        light.currentIntensity = 0;
    }

    public override void Stop()
    {
        if (Light is { } light)
            (light.enablePreview, light.Enabled) = (true, false);
    }

    public override void Reset() => Stop();

    protected override bool IsAllowedBy(RenderProfile profile) => profile.fx_point_lights;
}
