namespace Engine;

/// <summary>Plays sounds with the group, position and volume of the bound object's <see cref="SoundSource"/>.</summary>
public sealed class SoundTrack : SequenceTrack
{
    protected internal override TrackMixer MakeMixer(SceneObject owner) => new SoundTrackMixer();
}
