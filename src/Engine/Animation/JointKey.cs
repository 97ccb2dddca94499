using System.Numerics;

namespace Engine;

/// <summary>A point of a joint's curve.</summary>
/// <param name="Stops">The key is reached at full speed and left from rest, like a foot hitting the ground.</param>
internal readonly record struct JointKey(float Time, Vector4 Value, bool Stops = false);
