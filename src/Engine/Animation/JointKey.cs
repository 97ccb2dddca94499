using System.Numerics;

namespace Engine;

/// <summary>A point of a joint's curve.</summary>
/// <param name="Stops">It is reached at full speed and left from rest, like ground by a foot.</param>
internal readonly record struct JointKey(float Time, Vector4 Value, bool Stops = false);
