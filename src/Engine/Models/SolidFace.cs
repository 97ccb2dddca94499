using System.Numerics;

namespace Engine;

/// <summary>A flat face of a solid: triangles with one colour and normal.</summary>
/// <param name="First">Its start in the solid's index list.</param>
/// <param name="Count">The number of indices.</param>
internal readonly record struct SolidFace(int First, int Count, Vector3 Normal, string Color);
