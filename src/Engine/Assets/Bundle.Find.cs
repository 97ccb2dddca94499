namespace Engine;

// From an id to what can be loaded.
public sealed partial class Bundle
{
    private const string FOLDER_SHEET = "sheet";

    private readonly Dictionary<string, Sheet?> sheets = [];

    /// <summary>What that id gives as that type, or null. Several files may share a name: the type decides.</summary>
    internal AssetEntry? Find(string id, Type type)
    {
        string stem = PathInside(AssetId.Stem(id, out string extension));
        bool asTemplate = extension == AssetId.TemplateExtension || extension == AssetId.FileExtension;
        if (type == typeof(SceneObject) || asTemplate)
            return FindTemplate(stem) ?? FindWrapped(stem);
        if (extension.Length > 0)
            return FindFile(stem, extension, type);
        return (type == typeof(object) ? FindTemplate(stem) : null)
            ?? FindInSheet(stem, type)
            ?? FindFile(stem, null, type)
            ?? FindXml(stem);
    }

    /// <summary>A picture's file, whatever a sheet says about it.</summary>
    internal AssetEntry? FindPicture(string id) => FindFile(PathInside(AssetId.Stem(id)), null, typeof(Sprite));

    /// <summary>Paths without extension that begin like that, once each.</summary>
    internal IEnumerable<string> PathsIn(string folder) => filesByStem.Keys.Where(stem => stem.StartsWith(folder, StringComparison.Ordinal));

    /// <summary>Every file that some kind of asset can read.</summary>
    internal IEnumerable<AssetEntry> AllFiles() =>
        files.Paths
            .Select(path => (Stem: path[..^Path.GetExtension(path).Length], Extension: Path.GetExtension(path)))
            .Select(file => file.Extension == AssetId.FileExtension ? FindXml(file.Stem) : FindFile(file.Stem, file.Extension, typeof(object)))
            .OfType<AssetEntry>();

    internal bool HasXml(string stem) => files.Has(stem + AssetId.FileExtension);

    private AssetEntry? FindXml(string stem)
    {
        string path = stem + AssetId.FileExtension;
        if (!files.Has(path))
            return null;
        var file = new AssetFile(this, files, path);
        return new(new(file.Id, typeof(object)), file.DisplayPath, () => XmlAsset.Load(file), InBackground: false);
    }

    /// <summary>A file of its own, or a few lines in the folder's sheet.</summary>
    private AssetEntry? FindTemplate(string stem) =>
        FindXml(stem) ?? SheetOf(AssetId.Folder(stem))?.FindTemplate(stem[(stem.LastIndexOf('/') + 1)..]);

    private AssetEntry? FindFile(string stem, string? extension, Type type)
    {
        foreach (string path in filesByStem.GetValueOrDefault(stem, []))
        {
            if (extension is not null && !path.EndsWith(extension, StringComparison.Ordinal))
                continue;
            if (AssetKinds.Find(Path.GetExtension(path), type) is not { } kind)
                continue;
            var file = new AssetFile(this, files, path);
            // A sheet may give the same id to the picture with its insets.
            return new(new(file.Id + file.Extension, kind.Type), file.DisplayPath, () => kind.Load(file), kind.InBackground);
        }
        return null;
    }

    private AssetEntry? FindInSheet(string stem, Type type) =>
        typeof(Sprite).IsAssignableTo(type) && SheetOf(AssetId.Folder(stem))?.FindEntry(stem[(stem.LastIndexOf('/') + 1)..]) is { } sprite
            ? sprite.Entry
            : null;

    /// <summary>A picture that is asked for as a template.</summary>
    private AssetEntry? FindWrapped(string stem)
    {
        if ((FindInSheet(stem, typeof(Sprite)) ?? FindFile(stem, null, typeof(Sprite))) is not { } picture)
            return null;
        return new(new(picture.Key.Id, typeof(SceneObject)), picture.Location, () => SpriteTemplate.Wrap(picture), InBackground: false);
    }

    /// <summary>The sheet that names the sprites of a folder, if it has one.</summary>
    private Sheet? SheetOf(string folder)
    {
        if (sheets.TryGetValue(folder, out var sheet))
            return sheet;
        string path = folder.Length == 0 ? FOLDER_SHEET : $"{folder}/{FOLDER_SHEET}";
        return sheets[folder] = FindXml(path) is { } entry ? Assets.Load(entry, typeof(Sheet)) as Sheet : null;
    }

    private static bool IsFolderSheet(string path) =>
        path.EndsWith("/" + FOLDER_SHEET + AssetId.FileExtension, StringComparison.Ordinal)
        || path == FOLDER_SHEET + AssetId.FileExtension;
}
