using Engine;

namespace Brask.Pellam.Timeline;

/// <summary>Holds <see cref="TimelineEventClip"/>s. It needs no binding.</summary>
public sealed class TimelineEventTrack : SequenceTrack
{
    protected override TrackMixer MakeMixer(SceneObject owner) => new TimelineEventMixer();

    private sealed class TimelineEventMixer : TrackMixer;
}
