/*
 * Blends the active clips of a track into the scene's lights, fog and light probes. OnStart
 * captures the scene's values once, OnFrame sums the clips for each kind of value and writes the
 * result, and OnStop puts the captured values back. Each kind remembers whether a clip touched it
 * in the last frame, so its originals are written back once when the last clip lets go. The writes
 * go to the captured globals, not to whichever set is current.
 */
using Engine;
using static Brask.RenderGlobalsTimelineBehaviour;

namespace Brask;

/// <summary>
/// Sums the clips by weight, starting from zero rather than from the scene's values. What no clip sets any more returns
/// to the values that were captured at the start.
/// </summary>
public sealed class RenderGlobalsTimelineMixer : TrackMixer
{
    /// <summary>
    /// One entry for each light type that occurs in the clips; lights of other types are never
    /// touched.
    /// </summary>
    private readonly List<BlendedLight> lights = [];
    private readonly FogModification origFog = new(), modifFog = new();
    private readonly LightProbesModification origProbes = new(), modifProbes = new();

    /// <summary>The set whose values were captured. They must not be written into one that came into force later.</summary>
    private RenderGlobals? captured;

    private bool didModifyFogLastFrame, didModifyLightProbesLastFrame;

    /// <summary>
    /// Writes the originals whether or not a clip changed them; the captured values stay available
    /// afterwards.
    /// </summary>
    public void RevertLights(RenderGlobals rg) => lights.ForEach(light => SetLightValues(rg.GetLightFromType(light.Original.LightType), light.Original));

    public void RevertFog(RenderGlobals rg) => SetFogValues(rg, origFog);

    public void RevertLightProbes(RenderGlobals rg) => SetLightProbesValues(rg, origProbes);

    protected override void OnStart()
    {
        // Captures only once, as a second pass would add every light to the list again. If there
        // are no globals yet, nothing is captured.
        if (captured != null || RenderGlobals.Instance is not { } globals)
            return;
        captured = globals;
        GetFogValues(globals, origFog);
        GetLightProbesValues(globals, origProbes);
        // Distinct gives a type one entry even if several clips use it, so its contributions meet
        // in a single sum. The with expression fills in the type, which GetLightValues leaves at
        // its default.
        foreach (var type in Inputs.OfType<RenderGlobalsTimelineBehaviour>().SelectMany(clip => clip.Lights, (_, light) => light.LightType).Distinct())
            lights.Add(new(GetLightValues(globals.GetLightFromType(type)) with { LightType = type }));
    }

    protected override void OnFrame(object? bound)
    {
        if (captured.Live() is not { } globals)
            return;
        // If the track is bound to something other than a transform, target is null and local
        // directions are taken as they stand.
        foreach (var light in lights)
            Blend(globals, light, bound as Transform);
        BlendFog(globals);
        BlendProbes(globals);
    }

    protected override void OnStop()
    {
        if (captured.Live() is not { } globals)
            return;
        RevertLights(globals);
        RevertFog(globals);
        RevertLightProbes(globals);
    }

    /// <summary>
    /// The behaviour must already belong to a clip, because Clip is used here without a null check.
    /// </summary>
    private static float GetEase(RenderGlobalsTimelineBehaviour clip) => clip.GetEase(clip.Time, clip.Clip!.Duration);

    private static Color Add(Color sum, Color color, float weight) =>
        new(sum.R + color.R * weight, sum.G + color.G * weight, sum.B + color.B * weight, sum.A + color.A * weight);

    /// <summary>
    /// Each clip's value is first eased from the original and then weighted. With an original
    /// intensity of 1, a clip wanting 3 at ease 0.5 and weight 0.5 adds 1, and one wanting 5 at
    /// ease 1 and weight 0.5 adds 2.5, which makes 3.5.
    /// </summary>
    private void Blend(RenderGlobals globals, BlendedLight light, Transform? target)
    {
        var (original, sum) = (light.Original, light.Sum);
        // The sum object is reused, so without this reset the values would grow from frame to
        // frame.
        sum.Color = Color.Clear;
        sum.Intensity = 0;
        sum.Direction = default;
        bool isModified = false;
        for (int i = 0; i < Inputs.Count; i++)
        {
            if (Inputs[i] is not RenderGlobalsTimelineBehaviour { Weight: > 0 } clip)
                continue;
            foreach (var wanted in clip.Lights)
            {
                // There is no break after a match, so a clip that lists this type twice adds both
                // entries, each at the clip's full weight.
                if (wanted.LightType != original.LightType)
                    continue;
                float ease = GetEase(clip);
                sum.Color = Add(sum.Color, Color.Lerp(original.Color, wanted.Color, ease), clip.Weight);
                sum.Direction += Ease.Lerp(original.Direction, wanted.GetDirection(target), ease) * clip.Weight;
                sum.Intensity += Ease.Lerp(original.Intensity, wanted.Intensity, ease) * clip.Weight;
                isModified = true;
            }
        }
        // In the first frame without a clip the originals are written once. From the next frame on
        // the light is left alone, so other code can change it.
        if (isModified || light.WasModified)
            SetLightValues(globals.GetLightFromType(original.LightType), isModified ? sum : original);
        light.WasModified = isModified;
    }

    private void BlendFog(RenderGlobals globals)
    {
        // The alpha is the density, so it sums from zero like the rest.
        modifFog.color = Color.Clear;
        modifFog.nearFar = default;
        modifFog.topBottom = default;
        bool isModified = false;
        for (int i = 0; i < Inputs.Count; i++)
        {
            // A clip with ModifyFog off does not count as a contributor, even while it blends
            // lights or probes.
            if (Inputs[i] is not RenderGlobalsTimelineBehaviour { Weight: > 0, ModifyFog: true } clip)
                continue;
            float ease = GetEase(clip);
            modifFog.color = Add(modifFog.color, Color.Lerp(origFog.color, clip.Fog.color, ease), clip.Weight);
            modifFog.nearFar += Ease.Lerp(origFog.nearFar, clip.Fog.nearFar, ease) * clip.Weight;
            modifFog.topBottom += Ease.Lerp(origFog.topBottom, clip.Fog.topBottom, ease) * clip.Weight;
            isModified = true;
        }
        // Follows the same rule as the lights: write the blend while a clip contributes, the
        // originals for one frame after, then nothing.
        if (isModified || didModifyFogLastFrame)
            SetFogValues(globals, isModified ? modifFog : origFog);
        didModifyFogLastFrame = isModified;
    }

    private void BlendProbes(RenderGlobals globals)
    {
        modifProbes.Multiplier = 0;
        bool isModified = false;
        for (int i = 0; i < Inputs.Count; i++)
        {
            if (Inputs[i] is not RenderGlobalsTimelineBehaviour { Weight: > 0, ModifyProbes: true } clip)
                continue;
            // An original of 1 and a clip value of 2 at ease 0.5 and weight 1 give 1.5.
            modifProbes.Multiplier += Ease.Lerp(origProbes.Multiplier, clip.Probes.Multiplier, GetEase(clip)) * clip.Weight;
            isModified = true;
        }
        if (isModified || didModifyLightProbesLastFrame)
            SetLightProbesValues(globals, isModified ? modifProbes : origProbes);
        didModifyLightProbesLastFrame = isModified;
    }

    /// <summary>
    /// Pairs a light's captured values, which stay unchanged, with a scratch sum that is refilled
    /// every frame.
    /// </summary>
    private sealed class BlendedLight(LightModification original)
    {
        public LightModification Original => original;

        public LightModification Sum { get; } = new();

        public bool WasModified { get; set; }
    }
}
