using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One corner of a mesh in the world.</summary>
/// <remarks>
/// Faces are flat: normal, colour and glow of a triangle are those of its last corner. So neighbouring faces share their
/// corners, and a figure has a third of the vertices that it would have otherwise.
/// </remarks>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public Vector3 Position;
    public Vector3 Normal;

    /// <summary>The way in which the ink round a figure is pushed out; zero where there is none.</summary>
    public Vector3 Ink;

    public Color32 Color;

    /// <summary>Place in a texture, from its upper left corner.</summary>
    public Vector2 Uv;

    /// <summary>1 shows the colour as it is, without light.</summary>
    public float Glow;

    public Byte4 Joints;
    public Byte4 Weights;
}
