using System.Numerics;

namespace Engine;

/// <summary>How a figure stands: turns of joints, in degrees of the authored axes.</summary>
/// <param name="Move">Shifts the root.</param>
internal sealed record FigurePose(Vector3 Move, (string Joint, Vector3 Degrees)[] Turns);
