namespace Engine;

/// <summary>Decides which virtual cameras a <see cref="CameraBrain"/> shows, shot by shot.</summary>
public sealed class CameraTrack : SequenceTrack
{
    protected internal override TrackMixer MakeMixer(SceneObject owner) => new CameraMixer(owner.Get<Director>());
}
