using System.Numerics;

namespace Engine;

/// <summary>A static pose: joint rotations in degrees, in the authored axes.</summary>
/// <param name="Move">The root's offset.</param>
internal sealed record FigurePose(Vector3 Move, (string Joint, Vector3 Degrees)[] Turns);
