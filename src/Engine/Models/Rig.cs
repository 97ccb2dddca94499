using System.Numerics;

namespace Engine;

/// <summary>The joints that figures of one build share, in their neutral pose.</summary>
internal sealed record Rig(
    (string Name, string? Parent, Vector3 Position)[] Joints,
    RigSocket[] Sockets,
    Dictionary<string, FigurePose> Poses);
