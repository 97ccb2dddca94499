using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One corner of what the interface draws.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct UIVertex
{
    public Vector3 Position;

    /// <summary>Tints the texture; opacity isn't multiplied in.</summary>
    public Color32 Color;

    /// <summary>Place in the texture.</summary>
    public Vector2 Uv;

    /// <summary>From 0 to 1 over the graphic, whatever atlas it lies in, for materials.</summary>
    public Vector2 Uv2;

    /// <summary>Mixes towards white, from 0 to 1.</summary>
    public float Shine;
}
