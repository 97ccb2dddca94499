using System.Numerics;

namespace Engine;

/// <summary>A line from a point into a direction.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;
}
