namespace Engine;

// Resolving ids to entries.
public sealed partial class Bundle
{
    private const string FOLDER_SHEET = "sheet";

    private readonly Dictionary<string, Sheet?> sheets = [];

    /// <summary>Finds the entry for that id and type, or null. The type decides between files of the same name.</summary>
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

    /// <summary>Finds an image file, ignoring sprite sheets.</summary>
    internal AssetEntry? FindPicture(string id) => FindFile(PathInside(AssetId.Stem(id)), null, typeof(Sprite));

    /// <summary>The distinct paths with that prefix, without extensions.</summary>
    internal IEnumerable<string> PathsIn(string folder) => filesByStem.Keys.Where(stem => stem.StartsWith(folder, StringComparison.Ordinal));

    /// <summary>Every file that has a loader.</summary>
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

    /// <summary>Finds a template in its own file or inline in the folder's sheet.</summary>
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
            // The key includes the extension, because a sheet may declare a sprite with the same id.
            return new(new(file.Id + file.Extension, kind.Type), file.DisplayPath, () => kind.Load(file), kind.InBackground);
        }
        return null;
    }

    private AssetEntry? FindInSheet(string stem, Type type) =>
        typeof(Sprite).IsAssignableTo(type) && SheetOf(AssetId.Folder(stem))?.FindEntry(stem[(stem.LastIndexOf('/') + 1)..]) is { } sprite
            ? sprite.Entry
            : null;

    /// <summary>Finds an image that is requested as a template.</summary>
    private AssetEntry? FindWrapped(string stem)
    {
        if ((FindInSheet(stem, typeof(Sprite)) ?? FindFile(stem, null, typeof(Sprite))) is not { } image)
            return null;
        return new(new(image.Key.Id, typeof(SceneObject)), image.Location, () => SpriteTemplate.Wrap(image), InBackground: false);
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
