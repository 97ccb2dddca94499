using Engine;

namespace Brask.Pellam.ExecutorSystem;

/// <summary>Plays moves on its object. Its clips are <see cref="MoveExecutorPlayableClip"/>s.</summary>
public sealed class MoveExecutorTimelineTrack : SequenceTrack
{
    protected override TrackMixer MakeMixer(SceneObject owner) => new ExecutorPlayableMixer(owner.Get<Director>());
}
