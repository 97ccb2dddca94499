namespace Engine;

/// <summary>One sprite of a sheet, loaded when it is first asked for.</summary>
internal sealed class SheetSprite
{
    /// <param name="name">Lower case.</param>
    public SheetSprite(string name, string folder, string picture, PixelRect? region, Insets border, ContentError at, Bundle bundle)
    {
        Name = name;
        Id = folder.Length == 0 ? name : $"{folder}/{name}";
        Entry = new(new(Id, typeof(Sprite)), $"{at.File}:{at.Line}", () => Cut(picture, region, border, bundle), InBackground: false);
    }

    public string Name { get; }

    /// <summary>The sprite's own id: the folder of the sheet and its name.</summary>
    public string Id { get; }

    public AssetEntry Entry { get; }

    public Sprite? Load() => (Sprite?)Assets.Load(Entry, typeof(Sprite));

    private Sprite Cut(string picture, PixelRect? region, Insets border, Bundle bundle)
    {
        if (Assets.FindPicture(picture, bundle) is not { } whole)
            throw new FormatException($"There is no picture '{picture}'{Assets.Hint(picture, bundle)}");
        var sprite = (Sprite?)Assets.Load(whole, typeof(Sprite)) ?? throw new FormatException($"The picture '{picture}' can't be loaded");
        return sprite.Crop(Name, region, border);
    }
}
