using System.Numerics;

namespace Engine;

/// <param name="Normal">Away from the surface that was hit.</param>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance);
