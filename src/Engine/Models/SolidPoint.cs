using System.Numerics;

namespace Engine;

/// <summary>A vertex of a solid.</summary>
/// <param name="Place">Its position along the solid's list of joints.</param>
internal record struct SolidPoint(Vector3 Position, float Place)
{
    /// <summary>The sum of the adjacent normals: the direction in which the outline is extruded.</summary>
    public Vector3 Outwards;
}
