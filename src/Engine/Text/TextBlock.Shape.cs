/*
 * Produces the glyph list that line breaking, drawing and carets read. When text, font or settings
 * have changed, Shape parses the markup into plain text and spans, cuts it to the character limit,
 * and adds one glyph per sprite. Other spans go to ShapeSpan, which splits them at newlines and
 * face changes, and ShapeRun has HarfBuzz shape each piece. Glyphs keep their character's index in
 * the plain text, which ties the lists together.
 */
using System.Runtime.InteropServices;
using System.Text;
using HarfBuzzSharp;

namespace Engine;

public sealed partial class TextBlock
{
    /// <summary>Inline sprites are slightly taller than the text and centred on it.</summary>
    private const float SPRITE_HEIGHT = 1.2f, SPRITE_CENTER = 0.36f;

    /// <summary>Keeps a sprite apart from a letter or figure that follows at once.</summary>
    private const float SPRITE_GAP = 0.2f;

    // Shaping must not depend on the player's system language.
    private static readonly Language language = new("en");
    /// <summary>
    /// Shared by all blocks, so two threads must not shape at once.
    /// </summary>
    private static readonly HarfBuzzSharp.Buffer buffer = new();

    private readonly List<char> shown = [];
    private readonly List<TextSpan> spans = [];
    private readonly List<TextGlyph> glyphs = [];
    private Font? shapedFont;

    /// <summary>Turns the text into glyphs with their widths, in UI units.</summary>
    private void Shape()
    {
        var font = FindFont();
        if (shaped && font == shapedFont)
            return;
        shaped = true;
        shapedFont = font;
        // NaN equals no width, so the next Break lays out the lines anew.
        brokenAt = float.NaN;
        glyphs.Clear();
        RichText.Read(Text, Literal, shown, spans);
        // Must come before shaping, because glyphs index the cut text.
        CutToMaxCharacters();
        if (font is null)
            return;
        var text = CollectionsMarshal.AsSpan(shown);
        for (int span = 0; span < spans.Count; span++)
        {
            int start = spans[span].Start, end = span + 1 < spans.Count ? spans[span + 1].Start : text.Length;
            float size = spans[span].Size > 0 ? spans[span].Size : Size;
            if (spans[span].Sprite is { } sprite)
            {
                float width = size * SPRITE_HEIGHT * sprite.Size.X / sprite.Size.Y;
                // At size 20 a square sprite advances by 24, or by 28 before a letter.
                if (end < text.Length && (char.IsLetterOrDigit(text[end]) || text[end] is '+' or '-'))
                    width += size * SPRITE_GAP;
                glyphs.Add(new(start, (short)span, -1, 0, size, width, 0, 0));
            }
            else
            {
                ShapeSpan(font, text, start, end, (short)span, size);
            }
        }
    }

    private void ShapeSpan(Font font, ReadOnlySpan<char> text, int start, int end, short span, float size)
    {
        while (start < end)
        {
            if (text[start] == '\n')
            {
                // Break looks for this glyph without width to end the line.
                glyphs.Add(new(start++, span, -1, 0, size, 0, 0, 0));
                continue;
            }
            int face = FaceAt(font, text, start, out int next);
            // Steps over surrogate pairs whole. Marks and joiners extend the run whatever face
            // they would get alone.
            while (next < end && text[next] != '\n' && (StaysWithPrevious(text[next]) || FaceAt(font, text, next, out _) == face))
                next += char.IsHighSurrogate(text[next]) && next + 1 < end ? 2 : 1;
            // The first character is decoded from the whole text, so it can reach past the span if
            // a tag splits a surrogate pair.
            ShapeRun(font.Faces[face], (sbyte)face, text, start, Math.Min(next, end), span, size);
            start = next;
        }
    }

    private static int FaceAt(Font font, ReadOnlySpan<char> text, int at, out int next)
    {
        Rune.DecodeFromUtf16(text[at..], out var character, out int length);
        next = at + length;
        return font.FaceFor(character);
    }

    /// <summary>Marks and joiners belong to the character before them, even if its face lacks them.</summary>
    private static bool StaysWithPrevious(char c) =>
        c is '\u200D' or >= '\uFE00' and <= '\uFE0F' || char.GetUnicodeCategory(c) is
            System.Globalization.UnicodeCategory.NonSpacingMark or System.Globalization.UnicodeCategory.EnclosingMark;

    private void ShapeRun(FontFace face, sbyte index, ReadOnlySpan<char> text, int start, int end, short span, float size)
    {
        buffer.ClearContents();
        // Passing the whole text makes the clusters indices into it, not into the run.
        buffer.AddUtf16(text, start, end - start);
        // Set before the guess, which fills in only what is unset. Left to right keeps character
        // indices rising along a line.
        buffer.Direction = Direction.LeftToRight;
        buffer.Language = language;
        buffer.GuessSegmentProperties();
        face.Shaper.Shape(buffer);
        // At size 16 with 1000 units per em, an advance of 500 becomes 8.
        float unit = size / face.UnitsPerEm;
        var infos = buffer.GetGlyphInfoSpan();
        var positions = buffer.GetGlyphPositionSpan();
        // After shaping, Codepoint holds a glyph id. A ligature is one glyph with its first
        // character's index.
        for (int i = 0; i < infos.Length; i++)
            glyphs.Add(new(
                (int)infos[i].Cluster, span, index, (ushort)infos[i].Codepoint, size,
                positions[i].XAdvance * unit, positions[i].XOffset * unit, positions[i].YOffset * unit));
    }
}
