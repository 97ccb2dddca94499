using System.Numerics;

namespace Engine;

/// <summary>Outline and shadow of a text, in parts of the font size.</summary>
public sealed record TextMaterial
{
    public static readonly TextMaterial Plain = new();

    /// <summary>Width of the pen that goes along the glyph's edge; half of it shows outside.</summary>
    public float Outline { get; init; }

    public Color OutlineColor { get; init; } = Color.Black;

    /// <summary>Where the shadow lies, y up. It has the outline's shape.</summary>
    public Vector2 Shadow { get; init; }

    public Color ShadowColor { get; init; } = Color.Clear;
}
