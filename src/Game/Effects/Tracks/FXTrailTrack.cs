/*
 * Manages a pooled trail: its old points are cleared when it is borrowed, and it stops emitting
 * when stopped, reset or released.
 */
using Brask.Sarvik;
using Engine;

public sealed class FXTrailTrack : FXTrack
{
    protected override Type UsualEvent => typeof(FXTrailEvent);

    public override void Initialize()
    {
        base.Initialize();
        PrefabInstance?.Get<Trail>()?.Clear();
    }

    public override void Stop() => PrefabInstance?.Get<Trail>()?.Emitting = false;

    public override void Reset() => Stop();

    public override void ClearPrefab()
    {
        // Must precede the base call, after which the trail can no longer be reached.
        Stop();
        base.ClearPrefab();
    }

    protected override bool IsAllowedBy(RenderProfile profile) => !profile.fx_trails.Contains("Low");
}
