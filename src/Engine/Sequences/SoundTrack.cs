namespace Engine;

/// <summary>Lets sounds be heard from an object, in the way of its <see cref="SoundSource"/>: with its group, place and volume.</summary>
public sealed class SoundTrack : SequenceTrack
{
    protected internal override TrackMixer MakeMixer(SceneObject owner) => new SoundTrackMixer();
}
