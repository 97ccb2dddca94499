namespace Engine;

/// <summary>A glyph's pixels in the atlas.</summary>
/// <param name="Left">From the pen's place to the picture's left edge, in pixels.</param>
/// <param name="Top">From the baseline up to the picture's upper edge, in pixels.</param>
internal readonly record struct GlyphImage(AtlasSlot Slot, int Left, int Top)
{
    /// <summary>A blank has no pixels.</summary>
    public bool IsEmpty => Slot.Page is null;
}
