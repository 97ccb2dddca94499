namespace Engine;

/// <summary>Pools render textures that are borrowed for one frame.</summary>
internal static class RenderTexturePool
{
    // Unused sizes, as after a window resize, are freed after about a second.
    private const int FRAMES_KEPT = 60;

    private static readonly List<Entry> all = [];

    private record struct Entry(RenderTexture Texture, int RentedAt);

    public static int Count => all.Count;

    public static RenderTexture Rent(int width, int height, int samples)
    {
        for (int i = 0; i < all.Count; i++)
        {
            var (texture, rentedAt) = all[i];
            if (rentedAt == Clock.Frame || texture.Width != width || texture.Height != height || texture.Samples != samples)
                continue;
            all[i] = new(texture, Clock.Frame);
            return texture;
        }
        var created = new RenderTexture(width, height, samples);
        all.Add(new(created, Clock.Frame));
        return created;
    }

    /// <summary>Frees the textures that haven't been borrowed for a while.</summary>
    public static void Trim()
    {
        for (int i = all.Count - 1; i >= 0; i--)
        {
            if (Clock.Frame - all[i].RentedAt < FRAMES_KEPT)
                continue;
            all[i].Texture.Dispose();
            all.RemoveAt(i);
        }
    }

    public static void Reset()
    {
        foreach (var (texture, _) in all)
            texture.Dispose();
        all.Clear();
    }
}
