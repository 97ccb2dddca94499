using System.Runtime.InteropServices;

namespace Engine;

public sealed partial class TextBlock
{
    // Keeps rounding errors from wrapping text in a box of exactly its width.
    private const float TOLERANCE = 0.01f;

    private readonly List<TextLine> lines = [];
    private float brokenAt = float.NaN;
    private float widest;
    private float height;

    /// <summary>Divides the glyphs into lines of at most that width.</summary>
    private void Break(float width)
    {
        Shape();
        if (!Wrap)
            width = float.PositiveInfinity;
        // Text that didn't wrap is laid out the same in any wider box.
        if (width == brokenAt || (brokenAt == float.PositiveInfinity && width >= widest))
            return;
        brokenAt = width;
        lines.Clear();
        widest = height = 0;
        if (shapedFont is null)
            return;
        int first = 0, lastChance = -1;
        float x = 0;
        var all = CollectionsMarshal.AsSpan(glyphs);
        var text = CollectionsMarshal.AsSpan(shown);
        for (int i = 0; i < all.Length; i++)
        {
            int character = all[i].Character;
            if (text[character] == '\n')
            {
                AddLine(all, text, first, i + 1);
                first = i + 1;
                lastChance = -1;
                x = 0;
                continue;
            }
            bool startsCharacter = i > first && character != all[i - 1].Character;
            if (startsCharacter && LineBreaks.Allowed(text, character))
                lastChance = i;
            x += all[i].Advance;
            if (x <= width + TOLERANCE || !startsCharacter || LineBreaks.IsBlank(text[character]))
                continue;
            // A word wider than the box is cut where the box ends.
            int cut = lastChance > first ? lastChance : i;
            AddLine(all, text, first, cut);
            first = cut;
            lastChance = -1;
            x = 0;
            i = cut - 1;
        }
        AddLine(all, text, first, all.Length);
    }

    private void AddLine(ReadOnlySpan<TextGlyph> all, ReadOnlySpan<char> text, int first, int end)
    {
        float width = 0, x = 0;
        var face = shapedFont!.Faces[0];
        float ascent = 0, descent = 0, gap = 0;
        for (int i = first; i < end; i++)
        {
            ref readonly var glyph = ref all[i];
            x += glyph.Advance;
            if (!LineBreaks.IsBlank(text[glyph.Character]))
                width = x;
            Raise(face, glyph.Size, ref ascent, ref descent, ref gap);
        }
        if (first == end)
            Raise(face, Size, ref ascent, ref descent, ref gap);
        float baseline = lines.Count == 0
            ? ascent
            : lines[^1].Baseline + (lines[^1].Descent + gap + ascent) * LineSpacing;
        int firstCharacter = first < all.Length ? all[first].Character : text.Length;
        lines.Add(new(first, end, firstCharacter, width, baseline, ascent, descent));
        widest = Math.Max(widest, width);
        height = baseline + descent;
    }

    // Only the first face sets the line height, so that one fallback character doesn't push lines apart.
    private static void Raise(FontFace face, float size, ref float ascent, ref float descent, ref float gap)
    {
        ascent = Math.Max(ascent, face.Ascent * size);
        descent = Math.Max(descent, face.Descent * size);
        gap = Math.Max(gap, face.LineGap * size);
    }
}
