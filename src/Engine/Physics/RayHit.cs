using System.Numerics;

namespace Engine;

/// <param name="Normal">The surface normal.</param>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance);
