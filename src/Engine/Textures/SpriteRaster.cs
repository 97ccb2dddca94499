namespace Engine;

/// <summary>A sprite rasterized at one size. It is empty until a worker has finished it.</summary>
/// <param name="siblings">All rasters of the same sprite, including this one.</param>
internal sealed class SpriteRaster(int width, int height, List<SpriteRaster> siblings)
{
    private AtlasSlot slot;
    private Texture? ownTexture;

    public int Width => width;
    public int Height => height;
    public List<SpriteRaster> Siblings => siblings;

    /// <summary>Whether it can be shown.</summary>
    public bool IsReady { get; private set; }

    /// <summary>The <see cref="SpriteCache.Version"/> at which it was last requested.</summary>
    public int RequestedAt { get; set; }

    public Texture Texture => ownTexture ?? slot.Page;
    public UvRect Uv => ownTexture is null ? slot.Uv : UvRect.Full;

    /// <summary>Uploads the pixels to the atlas or to its own texture. Headless, no pixels are needed.</summary>
    public void Upload(ReadOnlySpan<byte> pixels)
    {
        if (width > Atlas.MAX_SIDE || height > Atlas.MAX_SIDE)
        {
            ownTexture = new Texture(width, height);
            if (!pixels.IsEmpty)
                ownTexture.Write(pixels);
        }
        else
        {
            slot = Atlas.Allocate(width, height);
            if (!pixels.IsEmpty)
                Atlas.Write(slot, pixels, width * 4);
        }
        IsReady = true;
    }

    public void Release()
    {
        if (!IsReady)
            return;
        IsReady = false;
        if (ownTexture is null)
            Atlas.Free(slot);
        ownTexture?.Dispose();
    }
}
