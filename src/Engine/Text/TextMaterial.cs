using System.Numerics;

namespace Engine;

/// <summary>A text's outline and shadow, as fractions of the font size.</summary>
public sealed record TextMaterial
{
    public static readonly TextMaterial Plain = new();

    /// <summary>The stroke width. Half of it is visible outside the glyph.</summary>
    public float Outline { get; init; }

    public Color OutlineColor { get; init; } = Color.Black;

    /// <summary>The shadow's offset, with y up. It has the outline's shape.</summary>
    public Vector2 Shadow { get; init; }

    public Color ShadowColor { get; init; } = Color.Clear;
}
