/*
 * Gathers the textures of simple images by sprite name, lays them out in rows on one atlas texture
 * and swaps the images' sprites for crops of it. The texture list and the rectangle list run in
 * parallel: a slot means the same sprite in both, so nothing may be added between CreateAtlas and
 * the replacing. Sleep empties both lists, after which replacing finds no names and leaves images
 * as they are. Saved originals outlive Init and Sleep, which allows an atlas to be rebuilt under
 * the same name.
 */
using System.Runtime.CompilerServices;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// Packs the sprites of simple images into one texture at run time: <see cref="Init"/>, harvest, <see cref="CreateAtlas"/>,
/// replace, <see cref="Sleep"/>. The engine already shares atlases between small sprites; this is for textures made in code.
/// </summary>
public sealed class DynamicAtlasManager
{
    /// <summary>
    /// Empty pixels between neighbours, so that texture filtering at a sprite's edge doesn't pick
    /// up the next sprite.
    /// </summary>
    private const int PADDING = 2;
    private const int BYTES_PER_PIXEL = 4;
    private const string NO_NAME = "Uninitialized";

    // The name of the atlas from which each packed sprite was cut.
    private static readonly ConditionalWeakTable<Sprite, string> atlasNames = [];

    /// <summary>
    /// Textures by sprite name, kept for rebuilding; only Clear empties it.
    /// </summary>
    private readonly Dictionary<string, Texture> originalTextures = [];
    /// <summary>
    /// Insertion order matters here: a texture's position is its slot in spriteRects.
    /// </summary>
    private readonly OrderedDictionary<string, Texture> spriteTextures = [];
    private readonly List<PixelRect> spriteRects = [];
    private int atlasSize;

    public string atlasTextureName { get; private set; } = NO_NAME;

    public Texture? atlasTexture { get; private set; }

    /// <summary>
    /// Pass the same name again to rebuild an atlas, because Harvest compares it with the name
    /// recorded for each packed sprite. The old texture is disposed here, so images still using it
    /// need new sprites.
    /// </summary>
    public void Init(string name, int maxSize)
    {
        Sleep();
        atlasTexture?.Dispose();
        atlasTextureName = name;
        atlasSize = maxSize;
        atlasTexture = null;
    }

    /// <summary>Drops the bookkeeping; the packed texture and the originals stay.</summary>
    public void Sleep()
    {
        spriteTextures.Clear();
        spriteRects.Clear();
    }

    public void Clear()
    {
        Init(NO_NAME, 0);
        originalTextures.Clear();
    }

    /// <summary>
    /// The first texture under a name wins; later ones are ignored.
    /// </summary>
    public void AddTexture(Texture texture, string name) => spriteTextures.TryAdd(name, texture);

    public void HarvestImagesFromObject(SceneObject root, bool saveOriginals) => HarvestImages(FindImages(root), saveOriginals);

    /// <param name="saveOriginals">Keeps the textures, so that the atlas can be rebuilt from images that already use it.</param>
    public void HarvestImages(IEnumerable<Image> images, bool saveOriginals)
    {
        foreach (var image in images)
            if (image is { Kind: ImageKind.Simple, Sprite: { } sprite } && !spriteTextures.ContainsKey(sprite.Name))
                Harvest(image, sprite, saveOriginals);
    }

    /// <exception cref="InvalidOperationException">The textures don't fit into the max size.</exception>
    public void CreateAtlas()
    {
        // The size is checked before anything is allocated or disposed, so a failure leaves the
        // previous atlas texture intact.
        var (width, height) = PlaceInRows();
        if (width > atlasSize || height > atlasSize)
            throw new InvalidOperationException($"The atlas '{atlasTextureName}' needs {width}x{height} pixels, but may have only {atlasSize} a side");

        var pixels = new byte[width * height * BYTES_PER_PIXEL];
        foreach (var (texture, rect) in spriteTextures.Values.Zip(spriteRects))
            foreach (var (y, row) in texture.ReadPixels().Chunk(rect.Width * BYTES_PER_PIXEL).Index())
                row.CopyTo(pixels, ((rect.Y + y) * width + rect.X) * BYTES_PER_PIXEL);
        atlasTexture?.Dispose();
        atlasTexture = new(width, height);
        atlasTexture.Write(pixels);
    }

    public Sprite GetSpriteFromIndex(int slot)
    {
        var whole = new Sprite(atlasTextureName, atlasTexture ?? throw new InvalidOperationException($"The atlas '{atlasTextureName}' is not created yet"));
        // The crop gets the texture's key as its name, the same key by which Harvest looks up the
        // saved original.
        var sprite = whole.Crop(spriteTextures.GetAt(slot).Key, spriteRects[slot], default);
        atlasNames.Add(sprite, atlasTextureName);
        return sprite;
    }

    /// <summary>
    /// Gives null for a name that wasn't harvested, but throws for a harvested one if the atlas
    /// isn't created yet.
    /// </summary>
    public Sprite? GetSpriteFromTextureName(string name) => spriteTextures.IndexOf(name) is >= 0 and int slot ? GetSpriteFromIndex(slot) : null;

    public void ReplaceImageSpritesInObject(SceneObject root) => ReplaceImageSprites(FindImages(root));

    public void ReplaceImageSprites(IEnumerable<Image> images)
    {
        // Images whose sprite isn't in the atlas keep the one they have.
        foreach (var image in images)
            if (image is { Kind: ImageKind.Simple, Sprite: { } sprite })
                image.Sprite = GetSpriteFromTextureName(sprite.Name) ?? sprite;
    }

    private static List<Image> FindImages(SceneObject root)
    {
        List<Image> images = [];
        root.GetAllInChildren(images, inactive: true);
        return images;
    }

    private void Harvest(Image image, Sprite sprite, bool saveOriginals)
    {
        // A sprite not cut from any atlas is copied through its PNG into a texture of its own.
        if (!atlasNames.TryGetValue(sprite, out string? atlas))
        {
            AddTexture(Texture.Read(sprite.ToPng(), sprite.Name), sprite.Name);
            if (saveOriginals)
                originalTextures.TryAdd(sprite.Name, spriteTextures[sprite.Name]);
        }
        else if (atlas != atlasTextureName)
        {
            LogManager.LogError($"Attempting to atlas a sprite that is already atlased: {image.Object.Name}, using texture/atlas: {atlas}");
        }
        else if (originalTextures.TryGetValue(sprite.Name, out var original))
        {
            AddTexture(original, sprite.Name);
        }
        else
        {
            // The sprite belongs to this atlas, but no original was saved to pack again, so the
            // image is emptied.
            image.Sprite = null;
        }
    }

    /// <summary>
    /// With a side of 100, textures of 60x30, 30x20 and 20x10 land at (0, 0), (62, 0) and (0, 32),
    /// since 94 + 20 exceeds 100. The result is 92x42.
    /// </summary>
    private (int Width, int Height) PlaceInRows()
    {
        spriteRects.Clear();
        // Starting at 1 gives an atlas without sprites a valid size of 1x1.
        int x = 0, y = 0, width = 1, height = 1;
        foreach (var texture in spriteTextures.Values)
        {
            // A texture that is too wide by itself stays at the row's start, and the size check in
            // CreateAtlas then rejects it.
            if (x > 0 && x + texture.Width > atlasSize)
                (x, y) = (0, height + PADDING);
            spriteRects.Add(new(x, y, texture.Width, texture.Height));
            (width, height) = (Math.Max(width, x + texture.Width), Math.Max(height, y + texture.Height));
            x += texture.Width + PADDING;
        }
        return (width, height);
    }
}
