namespace Engine;

/// <summary>A laid-out line: its glyph range and its metrics in UI units.</summary>
/// <param name="Width">Excluding trailing whitespace.</param>
/// <param name="Baseline">The distance from the top of the text to this line's baseline.</param>
internal readonly record struct TextLine(
    int FirstGlyph, int EndGlyph, int FirstCharacter, float Width, float Baseline, float Ascent, float Descent);
