using System.Numerics;

namespace Engine;

/// <summary>A joint of a figure, or the socket of a weapon, in its neutral pose.</summary>
/// <param name="Parent">The parent's index, always lower than this joint's; -1 for the root.</param>
/// <param name="Position">Relative to the parent.</param>
/// <param name="Rotation">Relative to the parent. Only sockets are turned.</param>
public sealed record FigureJoint(string Name, int Parent, Vector3 Position, Quaternion Rotation);
