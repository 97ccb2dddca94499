using Engine;

namespace Brask;

/// <summary>Animates the intensity of the point light on its object.</summary>
public class PointLightController : Component
{
    public float currentIntensity = 1;
    public float nominalIntensity = 1;
    public Curve intensityCurve = FXCurves.One;
    public bool updateLight = true;
    public bool enablePreview;

    private float intensity_timer;

    public void ResetTimers() => intensity_timer = 0;

    protected override void OnEnable() => Get<Light>()?.Enabled = true;

    protected override void OnDisable() => Get<Light>()?.Enabled = false;

    protected override void OnLateFrame()
    {
        if (updateLight)
            currentIntensity = nominalIntensity * intensityCurve.At(intensity_timer += Clock.Delta);
        Get<Light>()?.Intensity = currentIntensity;
    }
}
