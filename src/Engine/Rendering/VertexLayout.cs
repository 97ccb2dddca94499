/*
 * Describes to the GPU how each vertex struct lies in memory. An entry's index in Fields is its
 * shader location, so the order must match the shader's inputs, and a default entry keeps a
 * location's place so that later ones don't move up. Offsets are taken from the structs themselves
 * and follow when their fields move.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>The attribute offsets of a vertex type, in the order of their shader locations.</summary>
internal sealed record VertexLayout(int Size, (int Parts, int Type, bool ToOne, int Offset)[] Fields)
{
    /// <summary>
    /// Matches locations 0 to 4 in UIShader's vertex source. Position fills 12 bytes, so Color
    /// starts at offset 12, and its bytes are scaled so that 255 reads as 1.
    /// </summary>
    public static readonly VertexLayout UI = new(Marshal.SizeOf<UIVertex>(),
    [
        (3, Rlgl.FLOAT, false, OffsetOf<UIVertex>(nameof(UIVertex.Position))),
        (4, Rlgl.UNSIGNED_BYTE, true, OffsetOf<UIVertex>(nameof(UIVertex.Color))),
        (2, Rlgl.FLOAT, false, OffsetOf<UIVertex>(nameof(UIVertex.Uv))),
        (2, Rlgl.FLOAT, false, OffsetOf<UIVertex>(nameof(UIVertex.Uv2))),
        (1, Rlgl.FLOAT, false, OffsetOf<UIVertex>(nameof(UIVertex.Shine))),
    ]);

    /// <summary>
    /// Joints are not scaled, so a byte of 3 reads as 3; Weights are, so 255 reads as 1.
    /// </summary>
    public static readonly VertexLayout World = new(Marshal.SizeOf<Vertex>(),
    [
        (3, Rlgl.FLOAT, false, OffsetOf<Vertex>(nameof(Vertex.Position))),
        (3, Rlgl.FLOAT, false, OffsetOf<Vertex>(nameof(Vertex.Normal))),
        (3, Rlgl.FLOAT, false, OffsetOf<Vertex>(nameof(Vertex.Ink))),
        (4, Rlgl.UNSIGNED_BYTE, true, OffsetOf<Vertex>(nameof(Vertex.Color))),
        (2, Rlgl.FLOAT, false, OffsetOf<Vertex>(nameof(Vertex.Uv))),
        (1, Rlgl.FLOAT, false, OffsetOf<Vertex>(nameof(Vertex.Glow))),
        (4, Rlgl.UNSIGNED_BYTE, false, OffsetOf<Vertex>(nameof(Vertex.Joints))),
        (4, Rlgl.UNSIGNED_BYTE, true, OffsetOf<Vertex>(nameof(Vertex.Weights))),
    ]);

    /// <summary>Omits the attributes that effects don't have; shaders read zeros for them.</summary>
    public static readonly VertexLayout Effect = new(Marshal.SizeOf<EffectVertex>(),
    [
        (3, Rlgl.FLOAT, false, OffsetOf<EffectVertex>(nameof(EffectVertex.Position))),
        default,
        default,
        (4, Rlgl.UNSIGNED_BYTE, true, OffsetOf<EffectVertex>(nameof(EffectVertex.Color))),
    ]);

    private static int OffsetOf<T>(string field) => (int)Marshal.OffsetOf<T>(field);
}
