/*
 * Holds what one clip wants and works out how strongly it applies at a given time. GetEase turns
 * the clip's time into a factor through EaseIn and EaseOut, and the mixer uses that factor to move
 * from the captured values to the clip's. The static methods copy light, fog and probe values
 * between the scene and the modification records, both for capturing and for writing back.
 */
using Engine;

namespace Brask;

/// <summary>The lights, fog and character brightness that a clip sets, and how it eases from and to the scene's own.</summary>
public sealed class RenderGlobalsTimelineBehaviour : ClipBehaviour
{
    public List<LightModification> Lights = [];
    public FogModification Fog = new();
    public bool ModifyFog;
    public LightProbesModification Probes = new();
    public bool ModifyProbes;

    public Lerp LerpToDefault;

    /// <summary>The seconds of the ease at the clip's start and at its end.</summary>
    public float LerpTime, LerpEndTime;

    public Curve LerpStartCurve = Curve.Smooth;
    /// <summary>
    /// Falls from 1 to 0 because EaseOut uses the curve's result as it is, without subtracting it
    /// from 1.
    /// </summary>
    public Curve LerpEndCurve = Curve.Rounded((0, 1), (1, 0));
    public LerpCalculation LerpCalculationType;

    public enum Lerp
    {
        /// <summary>
        /// Gives an ease of 1 throughout, so the clip's values apply in full.
        /// </summary>
        None = 0,
        Start = 1,
        End = 2,
        StartEnd = 3,
    }

    public enum LerpCalculation
    {
        Direct = 0,
        Curve = 1,
    }

    /// <summary>
    /// Ignores m.Space and writes the direction as local Euler angles, so a caller must resolve the
    /// direction with GetDirection first.
    /// </summary>
    public static void SetLightValues(DirectionalLightController light, LightModification m) =>
        (light.color, light.intensity, light.Transform.LocalEuler) = (m.Color, m.Intensity, m.Direction);

    /// <summary>
    /// LightType keeps its default here, since the controller is not asked for it; the caller must
    /// set it.
    /// </summary>
    public static LightModification GetLightValues(DirectionalLightController light)
    {
        var values = new LightModification();
        OverrideLightValues(light, values);
        return values;
    }

    /// <summary>
    /// Marks the space as World so that GetDirection later returns these angles unchanged.
    /// </summary>
    public static void OverrideLightValues(DirectionalLightController light, LightModification m) =>
        (m.Color, m.Intensity, m.Direction, m.Space) = (light.color, light.intensity, light.Transform.LocalEuler, LightModification.SpaceCoordinates.World);

    /// <summary>
    /// FogParameters packs near, far, top and bottom into X, Y, Z and W; SetFogValues must keep the
    /// same order.
    /// </summary>
    public static void GetFogValues(RenderGlobals rg, FogModification fog) =>
        (fog.color, fog.nearFar, fog.topBottom) = (rg.FogColor, new(rg.FogParameters.X, rg.FogParameters.Y), new(rg.FogParameters.Z, rg.FogParameters.W));

    public static void SetFogValues(RenderGlobals rg, FogModification fog) =>
        (rg.FogColor, rg.FogParameters) = (fog.color, new(fog.nearFar, fog.topBottom.X, fog.topBottom.Y));

    public static void GetLightProbesValues(RenderGlobals rg, LightProbesModification m) => m.Multiplier = rg.LightProbesMultiplier;

    public static void SetLightProbesValues(RenderGlobals rg, LightProbesModification m) => rg.LightProbesMultiplier = m.Multiplier;

    /// <summary>From 0 for the scene's own values to 1 for the clip's.</summary>
    public float GetEase(float time, float duration) => LerpToDefault switch
    {
        Lerp.Start => EaseIn(time),
        Lerp.End => EaseOut(time, duration),
        Lerp.StartEnd => time < LerpEndTime ? EaseIn(time) : EaseOut(time, duration),
        _ => 1,
    };

    /// <summary>
    /// The copy is shallow: it has its own numbers and flags but shares Lights, Fog and Probes with
    /// the template, so treat those as read-only during playback.
    /// </summary>
    internal RenderGlobalsTimelineBehaviour Clone() => (RenderGlobalsTimelineBehaviour)MemberwiseClone();

    /// <summary>
    /// Equal ends give 0 instead of a division by zero.
    /// </summary>
    private static float InverseLerp(float from, float to, float value) => from == to ? 0 : Math.Clamp((value - from) / (to - from), 0, 1);

    private float EaseIn(float time)
    {
        float progress = InverseLerp(0, LerpTime, time);
        return LerpCalculationType == LerpCalculation.Curve ? LerpStartCurve.At(progress) : progress;
    }

    /// <summary>
    /// With a duration of 10 and a LerpEndTime of 2, time 9.5 gives a progress of 0.75 and so a
    /// direct ease of 0.25. Before time 8 the progress is clamped to 0 and the ease is 1.
    /// </summary>
    private float EaseOut(float time, float duration)
    {
        float progress = InverseLerp(duration - LerpEndTime, duration, time);
        return LerpCalculationType == LerpCalculation.Curve ? LerpEndCurve.At(progress) : 1 - progress;
    }
}
