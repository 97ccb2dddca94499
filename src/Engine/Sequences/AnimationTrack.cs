namespace Engine;

/// <summary>Lets an object play clips. From an object with an <see cref="Animator"/> it takes the lead, and gives it back at the end.</summary>
public sealed class AnimationTrack : SequenceTrack
{
    protected internal override TrackMixer MakeMixer(SceneObject owner) => new AnimationMixer();
}
