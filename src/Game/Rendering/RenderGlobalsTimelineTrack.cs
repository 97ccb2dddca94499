using Engine;

namespace Brask;

/// <summary>A sequence track that blends sets of render globals.</summary>
public abstract class RenderGlobalsTimelineTrack : SequenceTrack;
