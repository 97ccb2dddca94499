using System.Numerics;

namespace Engine;

/// <summary>Where a joint holds a weapon: its place and the axes of what is held.</summary>
internal sealed record RigSocket(string Name, string Joint, Vector3 Position, Quaternion Rotation);
