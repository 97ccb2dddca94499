namespace Engine;

/// <summary>Plays clips on an object. It overrides the object's <see cref="Animator"/> until the sequence ends.</summary>
public sealed class AnimationTrack : SequenceTrack
{
    protected internal override TrackMixer MakeMixer(SceneObject owner) => new AnimationMixer();
}
