using System.Numerics;
using Brask.Simulation;

namespace Brask.Gameplay.Combat;

/// <summary>Converts between the simulation's fixed-point plane (X, Y) and the world's ground plane (x, z).</summary>
public static class EngineSimMathUtils
{
    public const float SIM_TO_WORLD = 0.01f;
    public const float WORLD_TO_SIM = 100f;

    public static Vector3 ToVector3SimToWorld(FIntVector2 v) => ToVector3(v) * SIM_TO_WORLD;

    public static FIntVector2 ToFIntVector2WorldToSim(Vector3 v) => ToFIntVector2(v * WORLD_TO_SIM);

    /// <summary>Converts a direction, without scaling it.</summary>
    public static Vector3 ToVector3(FIntVector2 v) => new(v.X.ToFloat(), 0, v.Y.ToFloat());

    /// <summary>Converts a direction, without scaling it.</summary>
    public static FIntVector2 ToFIntVector2(Vector3 v) => new(FInt.Create(v.X), FInt.Create(v.Z));
}
