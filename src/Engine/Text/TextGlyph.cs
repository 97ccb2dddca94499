namespace Engine;

/// <summary>A shaped glyph with its metrics in UI units.</summary>
/// <param name="Character">The first of the characters that it shows.</param>
/// <param name="Span">The index of its styled span.</param>
/// <param name="Face">The index of its font face; -1 for an inline sprite or a line break.</param>
internal readonly record struct TextGlyph(
    int Character, short Span, sbyte Face, ushort Id, float Size, float Advance, float OffsetX, float OffsetY);
