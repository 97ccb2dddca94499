using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

public sealed partial class TextBlock
{
    /// <summary>The lower end of the caret before that character, from the box's lower left corner.</summary>
    internal Vector2 CaretAt(int character, Vector2 boxSize)
    {
        Break(boxSize.X);
        if (lines.Count == 0)
            return new(0, boxSize.Y - Size);
        int number = lines.Count - 1;
        while (number > 0 && lines[number].FirstCharacter > character)
            number--;
        var line = lines[number];
        float x = LeftOf(line, boxSize.X);
        var all = CollectionsMarshal.AsSpan(glyphs)[line.FirstGlyph..line.EndGlyph];
        for (int i = 0; i < all.Length && all[i].Character < character; i++)
        {
            // Within a ligature, the caret position is interpolated by character count.
            int next = i + 1 < all.Length ? all[i + 1].Character : EndOf(number);
            bool within = next > character;
            x += within ? all[i].Advance * (character - all[i].Character) / (next - all[i].Character) : all[i].Advance;
        }
        return new(x, TopOf(boxSize.Y) - line.Baseline - line.Descent);
    }

    /// <summary>The caret index nearest to that point of the box.</summary>
    internal int CharacterAt(Vector2 point, Vector2 boxSize)
    {
        Break(boxSize.X);
        if (lines.Count == 0)
            return 0;
        float depth = TopOf(boxSize.Y) - point.Y;
        int number = 0;
        while (number < lines.Count - 1 && depth > lines[number].Baseline + lines[number].Descent)
            number++;
        int first = lines[number].FirstCharacter, end = EndOf(number);
        // The index of the next line's start would put the caret on that line.
        if (number < lines.Count - 1)
            end--;
        int nearest = first;
        float min = float.PositiveInfinity;
        for (int character = first; character <= end; character++)
        {
            if (character > first && character < shown.Count && char.IsLowSurrogate(shown[character]))
                continue;
            float distance = Math.Abs(CaretAt(character, boxSize).X - point.X);
            if (distance >= min)
                continue;
            min = distance;
            nearest = character;
        }
        return nearest;
    }

    private int EndOf(int line) => line + 1 < lines.Count ? lines[line + 1].FirstCharacter : shown.Count;

    private float LeftOf(in TextLine line, float boxWidth) => Align switch
    {
        Align.Top or Align.Center or Align.Bottom => (boxWidth - line.Width) / 2,
        Align.TopRight or Align.Right or Align.BottomRight => boxWidth - line.Width,
        _ => 0,
    };

    /// <summary>Height of the text's upper edge in its box.</summary>
    private float TopOf(float boxHeight) => Align switch
    {
        Align.Left or Align.Center or Align.Right => (boxHeight + height) / 2,
        Align.BottomLeft or Align.Bottom or Align.BottomRight => height,
        _ => boxHeight,
    };
}
