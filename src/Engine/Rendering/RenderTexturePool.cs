namespace Engine;

/// <summary>Textures that are lent for one frame each.</summary>
internal static class RenderTexturePool
{
    // A size that nobody wants any more, as after a resized window, goes after a second or so.
    private const int FRAMES_KEPT = 60;

    private static readonly List<Entry> all = [];

    private record struct Entry(RenderTexture Texture, int RentedAt);

    public static int Count => all.Count;

    public static RenderTexture Rent(int width, int height, int samples)
    {
        for (int i = 0; i < all.Count; i++)
        {
            var (texture, lentAt) = all[i];
            if (lentAt == Clock.Frame || texture.Width != width || texture.Height != height || texture.Samples != samples)
                continue;
            all[i] = new(texture, Clock.Frame);
            return texture;
        }
        var made = new RenderTexture(width, height, samples);
        all.Add(new(made, Clock.Frame));
        return made;
    }

    /// <summary>Frees what hasn't been wanted for a while.</summary>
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
