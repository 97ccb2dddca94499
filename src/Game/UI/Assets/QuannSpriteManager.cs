using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Loads sprite atlases, which are folders of the installed resources, at their first request and finds sprites in them.</summary>
public sealed class QuannSpriteManager : Component
{
    private static QuannSpriteManager? instance;

    private readonly Dictionary<string, List<Sprite>> spriteAtlas = [];

    public static QuannSpriteManager? Instance => instance.Live();

    public void RequestAtlas(string tag, Action<IReadOnlyList<Sprite>> callback)
    {
        if (!spriteAtlas.TryGetValue(tag, out var atlas))
            spriteAtlas[tag] = atlas = Engine.Assets.LoadAll<Sprite>(tag);
        callback(atlas);
    }

    public Sprite? GetSprite(string atlasId, string? spriteId)
    {
        if (spriteAtlas.TryGetValue(atlasId, out var atlas))
            return Find(atlas, spriteId);
        LogManager.LogError("GetSprite : Atlas not found " + atlasId);
        return null;
    }

    /// <summary>Searches all atlases that have been requested.</summary>
    public Sprite? GetSprite(string spriteId) => Find(spriteAtlas.Values.SelectMany(atlas => atlas), spriteId);

    protected override void OnCreate() => instance = this;

    private static Sprite? Find(IEnumerable<Sprite> sprites, string? name) =>
        sprites.FirstOrDefault(sprite => Path.GetFileNameWithoutExtension(sprite.Name) == name);
}
