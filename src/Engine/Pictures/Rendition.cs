namespace Engine;

/// <summary>A picture in pixels of one size. It is empty until a worker has drawn it.</summary>
/// <param name="siblings">All renditions of the same sprite, this one included.</param>
internal sealed class Rendition(int width, int height, List<Rendition> siblings)
{
    private AtlasSlot slot;
    private Texture? own;

    public int Width => width;
    public int Height => height;
    public List<Rendition> Siblings => siblings;

    /// <summary>Whether it can be shown.</summary>
    public bool IsReady { get; private set; }

    /// <summary>The <see cref="Pictures.Version"/> at which somebody last wanted it.</summary>
    public int WantedAt { get; set; }

    public Texture Texture => own ?? slot.Page;
    public UvRect Uv => own is null ? slot.Uv : UvRect.Full;

    /// <summary>Takes its place among the textures. Without a window there are no pixels, and none are needed.</summary>
    public void Settle(ReadOnlySpan<byte> pixels)
    {
        if (width > Atlas.LONGEST_SIDE || height > Atlas.LONGEST_SIDE)
        {
            own = new Texture(width, height);
            if (!pixels.IsEmpty)
                own.Write(pixels);
        }
        else
        {
            slot = Atlas.Take(width, height);
            if (!pixels.IsEmpty)
                Atlas.Write(slot, pixels, width * 4);
        }
        IsReady = true;
    }

    public void GiveBack()
    {
        if (!IsReady)
            return;
        IsReady = false;
        if (own is null)
            Atlas.GiveBack(slot);
        own?.Dispose();
    }
}
