using System.Numerics;

namespace Engine;

/// <summary>Shows a text. Its colour is that of all characters without a colour of their own.</summary>
public class Label : Graphic, IMeasured
{
    private readonly TextBlock block = new();

    /// <summary>Tags work in it unless it is <see cref="Literal"/>.</summary>
    public string Text
    {
        get => block.Text;
        set
        {
            if (block.Text == value)
                return;
            block.Text = value ?? "";
            Reshaped();
        }
    }

    /// <summary>Takes tags as plain text. Always on for players' words.</summary>
    public bool Literal
    {
        get => block.Literal;
        set
        {
            block.Literal = value;
            Reshaped();
        }
    }

    public Font? Font
    {
        get => block.Font;
        set
        {
            block.Font = value;
            Reshaped();
        }
    }

    /// <summary>Height of the font in UI units.</summary>
    public float FontSize
    {
        get => block.Size;
        set
        {
            if (block.Size == value)
                return;
            block.Size = value;
            Reshaped();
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
            Reshaped();
        }
    }

    /// <summary>Distance of the lines as a multiple of the font's own.</summary>
    public float LineSpacing
    {
        get => block.LineSpacing;
        set
        {
            block.LineSpacing = value;
            Reshaped();
        }
    }

    /// <summary>Outline and shadow.</summary>
    public TextMaterial TextMaterial
    {
        get => block.Material;
        set
        {
            block.Material = value;
            Redraw();
        }
    }

    /// <summary>Shows only so many characters, tags not counted, for text that types itself; −1 shows all.</summary>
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

    /// <summary>Characters without tags.</summary>
    public int CharacterCount => block.CharacterCount;

    public int LineCount
    {
        get
        {
            block.Width = Rect.Size.X;
            return block.LineCount;
        }
    }

    internal float LineHeight => block.LineHeight;

    internal TextBlock Block => block;

    /// <summary>The size that the text wants when it may be that wide at most.</summary>
    public Vector2 PreferredSize(float width) => block.Preferred(width);

    public Extent Measure(Axis axis)
    {
        var wanted = block.Preferred(axis == Axis.Y && Wrap ? Rect.Size.X : float.PositiveInfinity);
        return new(0, axis == Axis.X ? wanted.X : wanted.Y);
    }

    internal override Area Reach(in Area area)
    {
        // Text may run over its box; half a line more is room for outline and shadow.
        var more = new Vector2(FontSize) + Vector2.Max(Vector2.Zero, block.Preferred(Wrap ? area.Size.X : float.PositiveInfinity) - area.Size);
        return new(area.Min - more, area.Max + more);
    }

    protected override void Fill(UIMesh mesh, in Area area, float pixelsPerUnit)
    {
        block.Color = Color;
        block.Width = area.Size.X;
        block.Fill(mesh, area.Size, area.Min, pixelsPerUnit);
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var label = (Label)copy;
        (label.Text, label.Literal, label.Font, label.FontSize) = (Text, Literal, Font, FontSize);
        (label.Align, label.Wrap, label.LineSpacing) = (Align, Wrap, LineSpacing);
        (label.TextMaterial, label.VisibleCharacters) = (TextMaterial, VisibleCharacters);
    }
}
