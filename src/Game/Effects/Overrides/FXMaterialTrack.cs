/*
 * Registers an override on the target's material mixers, drives it along a curve and takes it away
 * again. Initialize finds the mixers, and until then UpdateTrack has none to drive; ClearPrefab
 * and OnDisable both end in UnRegisterMixers. The track passes itself to each mixer to identify
 * its override.
 */
using Engine;

/// <summary>Changes the look of the effect's target: a tint, a rim light or erosion.</summary>
public sealed class FXMaterialTrack : FXTrack
{
    public MaterialProperties propertyList = new();

    /// <summary>Seconds in which the target returns to its normal look.</summary>
    public float fadeOutTime;

    public Curve overrideMix = FXCurves.Zero;

    /// <summary>
    /// Holds the mixers that this track is registered with; stays empty without a target.
    /// </summary>
    private readonly List<MaterialOverrideMixer> mixerList = [];

    public override bool UsesPrefab() => false;

    public override void Initialize()
    {
        base.Initialize();
        if (parentContainer?.targetEntity is not { } target)
            return;
        mixerList.AddRange(target.Get<FXRendererCollector>()?.MaterialOverrideMixers ?? FXRendererCollector.GetMixers(target));
        foreach (var mixer in mixerList)
            mixer.RegisterNewOverride(this, propertyList);
        // Sets the mix for time 0 at once instead of leaving it to the first update.
        UpdateTrack(0);
    }

    public override void UpdateTrack(float time)
    {
        base.UpdateTrack(time);
        if (FindProgress(time) is not { } t)
            return;
        foreach (var mixer in mixerList)
            mixer.SetOverrideMixAndNormalizedTime(this, overrideMix.At(t), t);
    }

    public override void ClearPrefab()
    {
        base.ClearPrefab();
        UnRegisterMixers();
    }

    public void UnRegisterMixers()
    {
        foreach (var mixer in mixerList)
            mixer.UnregisterOverride(this, propertyList, fadeOutTime);
        // Emptying the list makes a second call, such as OnDisable after ClearPrefab, do nothing.
        mixerList.Clear();
    }

    protected override void OnDisable() => UnRegisterMixers();
}
