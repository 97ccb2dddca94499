/*
 * Keeps a pair of colours for each concrete track class and turns them into textures one pixel
 * high on request. Creation adds an entry for each such class that has none. A lookup then goes
 * from the track type to its entry, to the colour, to a cached texture, and destruction empties
 * the cache.
 */
using Engine;

/// <summary>Gives an effect editor a header and a body colour for each kind of track.</summary>
public sealed class FXConfig : Component
{
    private const int TEXTURE_WIDTH = 600;

    public List<TrackConfig> trackInfo = [];

    private readonly Dictionary<Color, Texture> textures = [];

    public static Texture MakeTexture(int width, int height, Color color)
    {
        // The colour is multiplied by its alpha: white at half alpha (1, 1, 1, 0.5) gives the four
        // bytes 127, 127, 127, 127.
        byte[] pixel = [.. new[] { color.R * color.A, color.G * color.A, color.B * color.A, color.A }.Select(static part => (byte)(part * 255))];
        var texture = new Texture(width, height);
        texture.Write([.. Enumerable.Repeat(pixel, width * height).SelectMany(static bytes => bytes)]);
        return texture;
    }

    public Texture? GetHeaderTexture(Type track) => GetTexture(Find(track)?.track_header_color);

    public Texture? GetBodyTexture(Type track) => GetTexture(Find(track)?.track_body_color);

    /// <summary>Drops the textures; they are made again when asked for.</summary>
    public void RebuildTexture()
    {
        foreach (var texture in textures.Values)
            texture.Dispose();
        textures.Clear();
    }

    protected override void OnCreate()
    {
        // Entries that exist already keep their colours; an added one starts white.
        foreach (var type in typeof(FXTrack).Assembly.GetTypes())
            if (!type.IsAbstract && type.IsSubclassOf(typeof(FXTrack)) && Find(type) == null)
                trackInfo.Add(new() { track_Id = type.FullName! });
    }

    protected override void OnDestroy() => RebuildTexture();

    private TrackConfig? Find(Type track) => trackInfo.Find(config => config.track_Id == track.FullName);

    /// <summary>
    /// Keyed by colour, so equal colours share one texture. After a colour change the old texture
    /// stays until RebuildTexture.
    /// </summary>
    private Texture? GetTexture(Color? color) =>
        color is not { } fill ? null : textures.GetValueOrDefault(fill) ?? (textures[fill] = MakeTexture(TEXTURE_WIDTH, 1, fill));

    public sealed class TrackConfig
    {
        public string track_Id = "";
        public Color track_header_color = Color.White;
        public Color track_body_color = Color.White;
    }
}
