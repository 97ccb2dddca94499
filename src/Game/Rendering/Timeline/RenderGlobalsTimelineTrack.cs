using Engine;

namespace Brask;

/// <summary>
/// A sequence track that changes the lights and the fog of the render globals in force. It is bound to the transform
/// that local light directions refer to.
/// </summary>
public sealed class RenderGlobalsTimelineTrack : SequenceTrack
{
    protected override TrackMixer MakeMixer(SceneObject owner) => new RenderGlobalsTimelineMixer();
}
