using System.Numerics;

namespace Engine;

/// <summary>A picture as the interface shows it: a whole file, a region of one, or made in code.</summary>
public sealed class Sprite
{
    private readonly Texture texture;
    private readonly UvRect uv;

    public Sprite(string name, Texture texture, Insets border = default)
    {
        Name = name;
        Size = new(texture.Width, texture.Height);
        Border = border;
        this.texture = texture;
        uv = UvRect.Whole;
    }

    public string Name { get; }

    /// <summary>Its own size in UI units, known before a single pixel is drawn.</summary>
    public Vector2 Size { get; }

    /// <summary>The nine-slice insets, in the units of <see cref="Size"/>; empty when it isn't sliced.</summary>
    public Insets Border { get; }

    /// <summary>
    /// The pixels for drawing it at that many window pixels a unit of its own size: an icon of 64 shown at 20 units
    /// asks for 20/64 of the canvas's pixels a unit. False while they are being drawn: show nothing and ask again
    /// when <see cref="Pictures.Version"/> has counted up.
    /// </summary>
    internal bool Place(float pixelsPerUnit, out Texture texture, out UvRect uv)
    {
        texture = this.texture;
        uv = this.uv;
        return true;
    }

    /// <summary>How opaque the picture is at a fraction of its size, from the lower left; the same with and without a window.</summary>
    internal float AlphaAt(float x, float y) => 1;
}
