using Engine;

namespace Brask.Pellam.ExecutorSystem;

/// <summary>Plays effects on its object. Its clips are <see cref="ECExecutorPlayableClip"/>s.</summary>
public sealed class ECExecutorTimelineTrack : SequenceTrack
{
    protected override TrackMixer MakeMixer(SceneObject owner) => new ExecutorPlayableMixer(owner.Get<Director>());
}
