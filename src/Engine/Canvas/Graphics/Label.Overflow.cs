using System.Numerics;

namespace Engine;

// Texts that are larger than the rectangle.
public partial class Label
{
    private TextFitter? fitter;

    public TextOverflow Overflow
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    /// <summary>How far <see cref="TextOverflow.Ellipsis"/> may shrink the font; 0 keeps its size.</summary>
    public float MinFontSize
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    /// <summary>The text as it is drawn: without tags, and cut if it does not fit.</summary>
    public string ShownText => FitInto(Rect.Size).PlainText;

    public float ShownFontSize => FitInto(Rect.Size).Size;

    /// <summary>The text does not fit even at <see cref="MinFontSize"/> and ends in an ellipsis.</summary>
    public bool IsCut => FitInto(Rect.Size).MaxCharacters < int.MaxValue;

    private TextBlock FitInto(Vector2 box) =>
        Overflow == TextOverflow.Visible || TextFitter.Fits(block, box) ? block : (fitter ??= new()).Fit(block, box, MinFontSize);
}
