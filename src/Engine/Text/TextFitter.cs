using System.Numerics;

namespace Engine;

/// <summary>Makes a text fit a box: first by a smaller font, then by cutting it. The result is cached.</summary>
internal sealed class TextFitter
{
    // Boxes are often drawn a little tighter than their lines' full ascent and descent.
    private const float WIDTH_TOLERANCE = 0.5f, HEIGHT_TOLERANCE_IN_FONT_SIZES = 0.35f;

    private readonly TextBlock fitted = new();
    private (string Text, Font? Font, float Size, bool Literal, bool Wrap, float LineSpacing, float MinSize, Vector2 Box) fittedFor;

    /// <summary>Only wrapped text is held to the box's height. A side of length zero sets no limit.</summary>
    public static bool Fits(TextBlock text, Vector2 box)
    {
        if (box.X <= 0)
            return true;
        text.Width = box.X;
        var size = text.Preferred(box.X);
        return text.Wrap
            ? box.Y <= 0 || text.LineCount <= 1 || size.Y <= box.Y + text.Size * HEIGHT_TOLERANCE_IN_FONT_SIZES
            : size.X <= box.X + WIDTH_TOLERANCE;
    }

    /// <returns>A copy of the text that fits; the source stays as it is, so that layouts keep measuring the whole text.</returns>
    public TextBlock Fit(TextBlock source, Vector2 box, float minSize)
    {
        fitted.Align = source.Align;
        fitted.Material = source.Material;
        fitted.VisibleCharacters = source.VisibleCharacters;
        var wanted = (source.Text, source.Font, source.Size, source.Literal, source.Wrap, source.LineSpacing, minSize, box);
        if (wanted == fittedFor)
            return fitted;
        fittedFor = wanted;
        (fitted.Text, fitted.Font, fitted.Size, fitted.Literal, fitted.Wrap, fitted.LineSpacing, _, _) = wanted;
        fitted.MaxCharacters = int.MaxValue;
        if (!Shrink(box, minSize))
            Cut(box);
        return fitted;
    }

    // Whole sizes only, which keeps the glyph cache small.
    private bool Shrink(Vector2 box, float minSize)
    {
        while (minSize > 0 && fitted.Size > minSize)
        {
            fitted.Size = Math.Max(minSize, MathF.Ceiling(fitted.Size) - 1);
            if (Fits(fitted, box))
                return true;
        }
        return false;
    }

    private void Cut(Vector2 box)
    {
        int fitting = 0, tooMany = fitted.CharacterCount;
        while (tooMany - fitting > 1)
        {
            int middle = fitted.MaxCharacters = (fitting + tooMany) / 2;
            if (Fits(fitted, box))
                fitting = middle;
            else
                tooMany = middle;
        }
        fitted.MaxCharacters = fitting;
    }
}
