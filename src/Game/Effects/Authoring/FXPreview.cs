/*
 * Previews a general effect, with the clip sampled at the effect's own time, so both stay in step.
 */
using Engine;

public sealed class FXPreview : FXPreviewBase
{
    public FX? fx;

    /// <summary>Poses the effect's target.</summary>
    public Clip? animClip;

    protected override FXBase? Effect => fx;

    protected override void Pose(FXBase effect, float dt) => Sample(animClip, effect.targetEntity, effect.CurrentTime);
}
