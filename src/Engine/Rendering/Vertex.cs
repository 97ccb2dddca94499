using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A vertex of a 3D mesh.</summary>
/// <remarks>
/// Faces are flat-shaded: a triangle takes its normal, colour and glow from its last vertex. Neighbouring faces can thus
/// share vertices, which cuts a figure's vertex count to a third.
/// </remarks>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public Vector3 Position;
    public Vector3 Normal;

    /// <summary>The direction in which the outline is extruded; zero for no outline.</summary>
    public Vector3 Ink;

    public Color32 Color;

    /// <summary>Texture coordinates from the top left.</summary>
    public Vector2 Uv;

    /// <summary>The emissive amount: 1 is unlit.</summary>
    public float Glow;

    public Byte4 Joints;
    public Byte4 Weights;
}
