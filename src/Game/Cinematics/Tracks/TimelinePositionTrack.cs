using System.Numerics;
using Engine;

namespace Brask.Pellam.Timeline;

/// <summary>Places its object at the weighted sum of its clips' targets. Overlap two clips to move it from one to the other.</summary>
public sealed class TimelinePositionTrack : SequenceTrack
{
    protected override TrackMixer MakeMixer(SceneObject owner) => new TimelinePositionMixer();

    private sealed class TimelinePositionMixer : TrackMixer
    {
        protected override void OnFrame(object? bound)
        {
            var (position, angles, total) = (Vector3.Zero, Vector3.Zero, 0f);
            for (int i = 0; i < Inputs.Count; i++)
            {
                if (Inputs[i] is not TimelinePositionBehaviour { targetPosition: { } target, Weight: var weight })
                    continue;
                position += weight * target.WorldPosition;
                angles += weight * target.WorldEuler;
                total += weight;
            }
            if (total > 0 && (bound as Transform ?? (bound as SceneObject)?.Transform) is { } moved)
                (moved.WorldPosition, moved.WorldEuler) = (position, angles);
        }
    }
}
