namespace Engine;

/// <summary>How a clip moves one joint of a figure, away from where the joint stands by nature.</summary>
internal sealed record JointTrack(string Joint, JointCurve? Rotation, JointCurve? Offset);
