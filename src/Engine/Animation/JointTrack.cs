namespace Engine;

/// <summary>The animation of one joint, relative to its rest pose.</summary>
internal sealed record JointTrack(string Joint, JointCurve? Rotation, JointCurve? Offset);
