namespace Engine;

/// <summary>A laid-out line: its glyphs, and its measures in UI units.</summary>
/// <param name="Width">Without blanks at its end.</param>
/// <param name="Baseline">Distance from the top of the text down to the line on which letters stand.</param>
internal readonly record struct TextLine(
    int FirstGlyph, int EndGlyph, int FirstCharacter, float Width, float Baseline, float Ascent, float Descent);
