namespace Engine;

/// <summary>The texture atlas shared by glyphs and small sprites, so that a screen needs few draw calls.</summary>
internal static class Atlas
{
    /// <summary>Larger images get their own texture.</summary>
    public const int MAX_SIDE = 512;

    // Edge pixels are repeated around each image, so that filtering doesn't bleed into its neighbours.
    private const int BORDER = 1;

    private static readonly List<AtlasPage> pages = [];
    private static byte[] bordered = [];

    /// <summary>The allocated pixels of all pages.</summary>
    public static int Used => pages.Sum(page => page.Used);

    /// <summary>Allocates a slot. This also works headless, where no pixels are stored.</summary>
    public static AtlasSlot Allocate(int width, int height)
    {
        int outerWidth = width + 2 * BORDER, outerHeight = height + 2 * BORDER;
        foreach (var page in pages)
            if (page.TryAllocate(outerWidth, outerHeight, out int x, out int y))
                return new(page, x + BORDER, y + BORDER, width, height);
        var added = new AtlasPage();
        pages.Add(added);
        if (!added.TryAllocate(outerWidth, outerHeight, out int left, out int top))
            throw new ArgumentException($"{width}x{height} pixels don't fit in an atlas page");
        return new(added, left + BORDER, top + BORDER, width, height);
    }

    public static void Free(in AtlasSlot slot)
    {
        slot.Page.Free(slot.X - BORDER, slot.Y - BORDER, slot.Width + 2 * BORDER, slot.Height + 2 * BORDER);
        // Keep the last page for reuse.
        if (slot.Page.Used > 0 || pages.Count == 1)
            return;
        pages.Remove(slot.Page);
        slot.Page.Dispose();
    }

    /// <summary>Uploads a slot's pixels.</summary>
    /// <param name="rowBytes">The stride of the pixel rows.</param>
    public static void Write(in AtlasSlot slot, ReadOnlySpan<byte> pixels, int rowBytes)
    {
        if (!GameWindow.IsOpen)
            return;
        int width = slot.Width + 2 * BORDER, height = slot.Height + 2 * BORDER, row = width * 4;
        if (bordered.Length < row * height)
            bordered = new byte[row * height];
        for (int y = 0; y < height; y++)
        {
            var from = pixels.Slice(Math.Clamp(y - BORDER, 0, slot.Height - 1) * rowBytes, slot.Width * 4);
            var to = bordered.AsSpan(y * row, row);
            from.CopyTo(to[(BORDER * 4)..]);
            from[..4].CopyTo(to);
            from[^4..].CopyTo(to[^4..]);
        }
        slot.Page.Upload(slot.X - BORDER, slot.Y - BORDER, width, height, bordered.AsSpan(0, row * height));
    }
}
