namespace Engine;

/// <summary>A shaped glyph with its measures in UI units.</summary>
/// <param name="Character">The first of the characters that it shows.</param>
/// <param name="Span">Its stretch of the marked-up text.</param>
/// <param name="Face">Which face of the font has it; −1 for a picture or a line end, which have no glyph.</param>
internal readonly record struct TextGlyph(
    int Character, short Span, sbyte Face, ushort Id, float Size, float Advance, float OffsetX, float OffsetY);
