/*
 * Previews a move and, while playing, poses a separate object with a clip on a clock of its own.
 * Destroying the preview destroys the move's object as well.
 */
using Engine;

public sealed class FXMovePreview : FXPreviewBase
{
    public enum PreviewTarget
    {
        SINGLE = 0,
        ALL = 1,
    }

    public Move? move;
    public Clip? worldClip;
    public SceneObject? worldEntity;
    public float worldTime;
    public PreviewTarget previewTarget;

    protected override FXBase? Effect => move;

    protected override void Pose(FXBase effect, float dt)
    {
        if (!isPlaying)
            return;
        // The clock moves before the sample: from 0, a first step of 0.1 poses the clip at 0.1.
        Sample(worldClip, worldEntity, worldTime += dt);
        Log.Info($"sample: {worldTime}\n");
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        move?.Object.DestroyNow();
    }
}
