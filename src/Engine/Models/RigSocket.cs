using System.Numerics;

namespace Engine;

/// <summary>A weapon attachment point on a joint, with its position and orientation.</summary>
internal sealed record RigSocket(string Name, string Joint, Vector3 Position, Quaternion Rotation);
