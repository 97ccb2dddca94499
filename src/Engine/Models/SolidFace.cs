using System.Numerics;

namespace Engine;

/// <summary>A flat side of a solid: triangles of one colour and one normal.</summary>
/// <param name="First">Its triangles in the solid's list, three points each.</param>
/// <param name="Count">Numbers in that list.</param>
internal readonly record struct SolidFace(int First, int Count, Vector3 Normal, string Color);
