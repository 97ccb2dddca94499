namespace Engine;

/// <summary>A glyph's pixels in the atlas.</summary>
/// <param name="Left">From the pen position to the bitmap's left edge, in pixels.</param>
/// <param name="Top">From the baseline up to the bitmap's top edge, in pixels.</param>
internal readonly record struct GlyphImage(AtlasSlot Slot, int Left, int Top)
{
    /// <summary>Whitespace has no pixels.</summary>
    public bool IsEmpty => Slot.Page is null;
}
