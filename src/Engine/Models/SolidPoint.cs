using System.Numerics;

namespace Engine;

/// <summary>A corner of a solid.</summary>
/// <param name="Place">Its place in the list of joints that the solid hangs on.</param>
internal record struct SolidPoint(Vector3 Position, float Place)
{
    /// <summary>Sum of the normals around it: the way in which its ink is pushed out.</summary>
    public Vector3 Outwards;
}
