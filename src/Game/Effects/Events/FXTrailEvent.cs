/*
 * Switches the trail's emission when triggered. The lifetime is written only when switching on, so
 * switching off leaves it unchanged.
 */
using Engine;

[FXEvent(typeof(FXTrailTrack))]
public sealed class FXTrailEvent : FXEvent
{
    public float lifeTime = 0.5f;
    public bool emit;

    public override void StartEvent()
    {
        if (Instance?.Get<Trail>() is not { } trail)
            return;
        trail.Emitting = emit;
        if (emit)
            trail.Lifetime = lifeTime;
    }
}
