using System.Numerics;

namespace Engine;

/// <summary>
/// Text laid out in lines, for measuring, mesh building and caret positions. Measuring works headless. It is reshaped only
/// when text or font change, and rewrapped only when those or the width change.
/// </summary>
public sealed partial class TextBlock
{
    private bool shaped;

    public string Text
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value ?? "";
            shaped = false;
        }
    } = "";

    /// <summary>Null means <see cref="Font.Default"/>.</summary>
    public Font? Font { get; set => Reshape(ref field, value); }

    /// <summary>The font size in UI units.</summary>
    public float Size { get; set => Reshape(ref field, value); } = 16;

    /// <summary>Treats tags as plain text, as needed for player-written text.</summary>
    public bool Literal { get; set => Reshape(ref field, value); }

    /// <summary>The line spacing as a multiple of the font's line height.</summary>
    public float LineSpacing { get; set => Reshape(ref field, value); } = 1;

    /// <summary>Whether lines end at the box's width.</summary>
    public bool Wrap { get; set => Reshape(ref field, value); }

    public Color Color { get; set; } = Color.White;
    public Align Align { get; set; } = Align.TopLeft;
    public TextMaterial Material { get; set; } = TextMaterial.Plain;

    /// <summary>The width used for <see cref="LineCount"/>.</summary>
    public float Width { get; set; } = float.PositiveInfinity;

    /// <summary>
    /// Limits the characters shown, not counting tags, for a typewriter effect. -1 shows all. Line breaks stay those of the
    /// full text.
    /// </summary>
    public int VisibleCharacters { get; set; } = -1;

    /// <summary>The number of characters, not counting tags.</summary>
    public int CharacterCount
    {
        get
        {
            Shape();
            return shown.Count;
        }
    }

    /// <summary>The text without its tags.</summary>
    public string PlainText
    {
        get
        {
            Shape();
            return new(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(shown));
        }
    }

    public int LineCount
    {
        get
        {
            Break(Width);
            return lines.Count;
        }
    }

    /// <summary>Height of a line of plain text.</summary>
    public float LineHeight => FindFont() is { } font ? HeightOf(font.Faces[0], Size) : Size;

    /// <summary>The preferred size for a given max width.</summary>
    public Vector2 Preferred(float width)
    {
        Break(width);
        return new(widest, height);
    }

    private Font? FindFont() => Font ?? Font.Default;

    private void Reshape<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        shaped = false;
    }

    private float HeightOf(FontFace face, float size) => (face.Ascent + face.Descent + face.LineGap) * size * LineSpacing;
}
