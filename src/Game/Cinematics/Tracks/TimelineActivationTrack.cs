using Engine;

namespace Brask.Pellam.Timeline;

/// <summary>Switches its object on or off, once at the start of each clip and of each gap between clips.</summary>
public sealed class TimelineActivationTrack : SequenceTrack
{
    /// <summary>Applies in the gaps.</summary>
    public TimelineActivationBehaviour.Mode DefaultActivationMode;

    protected override TrackMixer MakeMixer(SceneObject owner) => new TimelineActivationMixer(DefaultActivationMode);

    private sealed class TimelineActivationMixer(TimelineActivationBehaviour.Mode defaultMode) : TrackMixer
    {
        private TimelineActivationBehaviour? lastBehaviour;
        private bool hasApplied;

        protected override void OnFrame(object? bound)
        {
            var active = this.FindActivePlayable() as TimelineActivationBehaviour;
            if (bound is not SceneObject target || (hasApplied && active == lastBehaviour))
                return;
            (lastBehaviour, hasApplied) = (active, true);
            TimelineActivationBehaviour.ActivateTarget(target, active?.ActivationMode ?? defaultMode);
        }
    }
}
