using System.Numerics;

namespace Engine;

/// <summary>Shows a text. Its colour is that of all characters without a colour of their own.</summary>
public partial class Label : Graphic, IMeasurable
{
    private readonly TextBlock block = new() { Literal = true };
    private string? textKey;

    /// <summary>What code sets is shown as it is; tags work only with <see cref="Markup"/>. Templates set <see cref="TextKey"/> by this name.</summary>
    [Translated(nameof(TextKey))]
    public string Text
    {
        get => block.Text;
        set
        {
            textKey = null;
            Show(value ?? "");
        }
    }

    /// <summary>Shows this key's <see cref="Translation"/>, with its tags, and follows the language until <see cref="Text"/> is set.</summary>
    public string? TextKey
    {
        get => textKey;
        set
        {
            textKey = value;
            Show(value is null ? Text : Translation.Translate(value));
        }
    }

    /// <summary>Lets tags work in <see cref="Text"/>. Players' words inside such a text need <see cref="RichText.Quote"/>.</summary>
    public bool Markup
    {
        get;
        set
        {
            field = value;
            Show(Text);
        }
    }

    public Font? Font
    {
        get => block.Font;
        set
        {
            block.Font = value;
            InvalidateSize();
        }
    }

    /// <summary>The font size in UI units.</summary>
    public float FontSize
    {
        get => block.Size;
        set
        {
            if (block.Size == value)
                return;
            block.Size = value;
            InvalidateSize();
        }
    }

    public Align Align
    {
        get => block.Align;
        set
        {
            block.Align = value;
            Redraw();
        }
    }

    /// <summary>Breaks lines at the rectangle's width.</summary>
    public bool Wrap
    {
        get => block.Wrap;
        set
        {
            block.Wrap = value;
            InvalidateSize();
        }
    }

    /// <summary>The line spacing as a multiple of the font's line height.</summary>
    public float LineSpacing
    {
        get => block.LineSpacing;
        set
        {
            block.LineSpacing = value;
            InvalidateSize();
        }
    }

    public TextMaterial TextMaterial
    {
        get => block.Material;
        set
        {
            block.Material = value;
            Redraw();
        }
    }

    /// <summary>Limits the characters shown, not counting tags, for a typewriter effect. -1 shows all.</summary>
    public int VisibleCharacters
    {
        get => block.VisibleCharacters;
        set
        {
            if (block.VisibleCharacters == value)
                return;
            block.VisibleCharacters = value;
            Redraw();
        }
    }

    /// <summary>The number of characters, not counting tags.</summary>
    public int CharacterCount => block.CharacterCount;

    public int LineCount
    {
        get
        {
            block.Width = Rect.Size.X;
            return block.LineCount;
        }
    }

    /// <summary>The part of the rectangle that the text fills.</summary>
    public Area TextArea
    {
        get
        {
            var size = Vector2.Min(PreferredSize(Rect.Size.X), Rect.Size);
            // The alignments stand in rows of three, the top one first.
            var free = (Rect.Size - size) / 2 * new Vector2((int)Align % 3, 2 - (int)Align / 3);
            return new(Rect.Area.Min + free, Rect.Area.Min + free + size);
        }
    }

    internal float LineHeight => block.LineHeight;

    internal TextBlock Block => block;

    /// <summary>The preferred size for a given max width.</summary>
    public Vector2 PreferredSize(float width) => block.Preferred(width);

    public LayoutSize Measure(Axis axis)
    {
        var wanted = block.Preferred(axis == Axis.Y && Wrap ? Rect.Size.X : float.PositiveInfinity);
        return new(0, axis == Axis.X ? wanted.X : wanted.Y);
    }

    internal override Area MaxBounds(in Area area)
    {
        // Text may overflow its box; add a margin for outline and shadow.
        var more = new Vector2(FontSize) + Vector2.Max(Vector2.Zero, block.Preferred(Wrap ? area.Size.X : float.PositiveInfinity) - area.Size);
        return new(area.Min - more, area.Max + more);
    }

    protected override void BuildMesh(UIMesh mesh, in Area area, float pixelsPerUnit)
    {
        var fitted = FitInto(area.Size);
        fitted.Color = Color;
        fitted.Width = area.Size.X;
        fitted.Fill(mesh, area.Size, area.Min, pixelsPerUnit);
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var label = (Label)copy;
        label.Text = Text;
        label.Markup = Markup;
        label.Font = Font;
        label.FontSize = FontSize;
        label.Align = Align;
        label.Wrap = Wrap;
        label.LineSpacing = LineSpacing;
        label.TextMaterial = TextMaterial;
        label.VisibleCharacters = VisibleCharacters;
        label.TextKey = TextKey;
        label.Overflow = Overflow;
        label.MinFontSize = MinFontSize;
    }

    private void Show(string text)
    {
        bool literal = !Markup && textKey is null;
        if (block.Text == text && block.Literal == literal)
            return;
        (block.Text, block.Literal) = (text, literal);
        InvalidateSize();
    }
}
