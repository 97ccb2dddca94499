using System.Numerics;

namespace Engine;

/// <summary>
/// A text laid out into lines: measured, filled into a mesh, and asked for caret places. The measures need no window.
/// It is shaped only when its words or font change, and broken into lines only when its width changes as well.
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

    /// <summary>None: the <see cref="Font.Default"/>.</summary>
    public Font? Font { get; set => Reshape(ref field, value); }

    /// <summary>Height of the font in UI units.</summary>
    public float Size { get; set => Reshape(ref field, value); } = 16;

    /// <summary>Takes tags as plain text: for players' words.</summary>
    public bool Literal { get; set => Reshape(ref field, value); }

    /// <summary>Distance of baselines as a multiple of the font's own.</summary>
    public float LineSpacing { get; set => Reshape(ref field, value); } = 1;

    /// <summary>Whether lines end at the box's width.</summary>
    public bool Wrap { get; set => Reshape(ref field, value); }

    public Color Color { get; set; } = Color.White;
    public Align Align { get; set; } = Align.TopLeft;
    public TextMaterial Material { get; set; } = TextMaterial.Plain;

    /// <summary>The width that <see cref="LineCount"/> counts with.</summary>
    public float Width { get; set; } = float.PositiveInfinity;

    /// <summary>Shows only so many characters, tags not counted, for text that types itself; −1 shows all. The lines stay those of the whole text.</summary>
    public int VisibleCharacters { get; set; } = -1;

    /// <summary>Characters without tags.</summary>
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

    /// <summary>The size that the text wants when it may be that wide at most.</summary>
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
