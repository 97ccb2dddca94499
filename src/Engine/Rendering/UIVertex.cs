using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

[StructLayout(LayoutKind.Sequential)]
public struct UIVertex
{
    public Vector3 Position;

    /// <summary>Tints the texture. Not premultiplied.</summary>
    public Color32 Color;

    public Vector2 Uv;

    /// <summary>From 0 to 1 over the graphic, whatever atlas it lies in, for materials.</summary>
    public Vector2 Uv2;

    /// <summary>Mixes towards white, from 0 to 1.</summary>
    public float Shine;

    /// <summary>Interpolates between two vertices, for clipping.</summary>
    internal static UIVertex Lerp(in UIVertex from, in UIVertex to, float t) => new()
    {
        Position = Vector3.Lerp(from.Position, to.Position, t),
        Color = Color32.Lerp(from.Color, to.Color, t),
        Uv = Vector2.Lerp(from.Uv, to.Uv, t),
        Uv2 = Vector2.Lerp(from.Uv2, to.Uv2, t),
        Shine = float.Lerp(from.Shine, to.Shine, t),
    };
}
