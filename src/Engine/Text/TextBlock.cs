using System.Numerics;

namespace Engine;

/// <summary>A text laid out into lines: measured, filled into a mesh, and asked for caret places. The measures need no window.</summary>
public sealed class TextBlock
{
    public string Text { get; set; } = "";
    public Font? Font { get; set; }

    /// <summary>Height of the font in UI units.</summary>
    public float Size { get; set; } = 16;

    public Color Color { get; set; } = Color.White;
    public Align Align { get; set; } = Align.TopLeft;
    public bool Wrap { get; set; }
    public TextMaterial Material { get; set; } = TextMaterial.Plain;

    /// <summary>Takes tags as plain text: for players' words.</summary>
    public bool Literal { get; set; }

    /// <summary>The width at which lines wrap.</summary>
    public float Width { get; set; }

    /// <summary>Distance of baselines as a multiple of the font's own.</summary>
    public float LineSpacing { get; set; } = 1;

    /// <summary>Shows only so many characters, tags not counted, for text that types itself; −1 shows all.</summary>
    public int VisibleCharacters { get; set; } = -1;

    /// <summary>Characters without tags.</summary>
    public int CharacterCount => Text.Length;

    public int LineCount => 1;

    /// <summary>The size that the text wants when it may be that wide at most.</summary>
    public Vector2 Preferred(float width) => new(Math.Min(width, Text.Length * Size / 2), Size);

    /// <summary>
    /// Writes the glyphs for a box whose lower left corner lies at <paramref name="origin"/>. Glyphs sit on whole
    /// window pixels when the mesh's zero does: round the place of an upright text to whole pixels before drawing it.
    /// </summary>
    internal void Fill(UIMesh mesh, Vector2 boxSize, Vector2 origin, float pixelsPerUnit)
    {
    }

    /// <summary>Where the caret stands before that character: its lower end, from the box's lower left corner.</summary>
    internal Vector2 CaretAt(int character, Vector2 boxSize) => default;

    /// <summary>The character before which a caret stands nearest to that point of the box.</summary>
    internal int CharacterAt(Vector2 point, Vector2 boxSize) => 0;
}
