using Brask;
using static Brask.RenderGlobals;

/// <summary>
/// Base class of the tracks that override how the whole scene is drawn. Each has up to four sets of values: the base
/// set or its front-end twin (suffix FE) on channel MOVE, suffix 2 on HIT and suffix 3 on AILMENT.
/// </summary>
public abstract class FXRenderOverrideTrack : FXTrack
{
    public bool FEActive;
    public bool baseActive = true;
    public bool additiveActive;
    public bool anotherAdditiveActive;

    protected enum ValueSet
    {
        FrontEnd,
        Base,
        Additive,
        AnotherAdditive,
    }

    protected virtual bool HasFrontEndSet => true;

    public override bool UsesPrefab() => false;

    public override void UpdateTrack(float time)
    {
        base.UpdateTrack(time);
        if (FindProgress(time) is not { } t || RenderGlobals.Instance is not { } globals)
            return;
        if (HasFrontEndSet && ((parentContainer!.useFEBase && FEActive) || (parentContainer.previewFE && !BraskBootParams.HasAppLaunched)))
            Write(globals, OverrideChannel.MOVE, ValueSet.FrontEnd, t);
        else if (baseActive)
            Write(globals, OverrideChannel.MOVE, ValueSet.Base, t);
        if (additiveActive)
            Write(globals, OverrideChannel.HIT, ValueSet.Additive, t);
        if (anotherAdditiveActive)
            Write(globals, OverrideChannel.AILMENT, ValueSet.AnotherAdditive, t);
    }

    protected static T Pick<T>(ValueSet set, T frontEnd, T plain, T additive, T anotherAdditive) => set switch
    {
        ValueSet.FrontEnd => frontEnd,
        ValueSet.Base => plain,
        ValueSet.Additive => additive,
        _ => anotherAdditive,
    };

    /// <param name="t">From 0 to 1 over the effect's length.</param>
    protected abstract void Write(RenderGlobals globals, OverrideChannel channel, ValueSet set, float t);
}
