/// <summary>Plays the instance's clip on the effect's clock.</summary>
[FXEvent(typeof(FXAnimationTrack))]
public sealed class FXPlayAnimationEvent : FXEvent
{
    private FXAnimationTrack? Track => parentTrack as FXAnimationTrack;

    public override void StartEvent()
    {
        // Without a player the flag is not set, and UpdateEvent then does nothing.
        if (Track is { Player: not null } track)
            track.isAnimPlaying = true;
    }

    public override void UpdateEvent(float time)
    {
        if (Track is not { isAnimPlaying: true } track)
            return;
        // Clip time counts from the trigger: triggered at 2 s, effect time 2.5 s poses the clip at
        // 0.5 s.
        track.Player?.Pose(null, time - TriggerTime);
        // A missing player or state makes the comparison false, which also ends the animation.
        track.isAnimPlaying = time - TriggerTime < track.Player?.State()?.Clip.Length;
    }

    public override void ResetEvent() => Track?.isAnimPlaying = false;
}
