namespace Engine;

/// <summary>
/// The assets of a folder or a zip file. Each has an id: the bundle's name and the path inside it. The installed
/// resources are a bundle without a name.
/// </summary>
public sealed partial class Bundle
{
    private readonly FileSource files;
    private readonly Dictionary<string, List<string>> filesByStem = [];
    private string[]? names;

    internal Bundle(string name, FileSource files)
    {
        Name = AssetId.Normalize(name);
        this.files = files;
        foreach (string path in files.Paths)
        {
            string stem = AssetId.Stem(path);
            if (!filesByStem.TryGetValue(stem, out var paths))
                filesByStem[stem] = paths = [];
            paths.Add(path);
        }
    }

    /// <summary>Lower case.</summary>
    public string Name { get; }

    public bool IsOpen { get; internal set; } = true;

    /// <summary>
    /// The ids of all assets, lower case and sorted. Images are listed with the template extension, since they can be
    /// loaded as templates.
    /// </summary>
    public IReadOnlyList<string> Names => names ??= ListNames();

    internal FileSource Files => files;

    /// <summary>Whether an asset of any type has this full id or inner path.</summary>
    public bool Contains(string id) => Find(id, typeof(object)) is not null;

    public override string ToString() => Name.Length == 0 ? "installed resources" : Name;

    internal string FullName(string path) => Name.Length == 0 ? path : $"{Name}/{path}";

    /// <summary>
    /// Strips the bundle's name from an id. A bundle named "assets/bundles/ui_bundle" also accepts the prefix "ui_bundle".
    /// </summary>
    private string PathInside(string stem)
    {
        for (int start = 0; start < Name.Length; start = Name.IndexOf('/', start) is >= 0 and int slash ? slash + 1 : Name.Length)
            if (stem.Length > Name.Length - start && stem[Name.Length - start] == '/' && stem.AsSpan().StartsWith(Name.AsSpan(start)))
                return stem[(Name.Length - start + 1)..];
        return stem;
    }

    private string[] ListNames()
    {
        var all = new SortedSet<string>(StringComparer.Ordinal);
        foreach (string path in files.Paths)
        {
            string extension = Path.GetExtension(path);
            bool isTemplate = extension == AssetId.FileExtension || AssetKinds.Find(extension, typeof(Sprite)) is not null;
            all.Add(FullName(isTemplate ? path[..^extension.Length] + AssetId.TemplateExtension : path));
        }
        foreach (string path in files.Paths)
            if (IsFolderSheet(path))
                foreach (string id in SheetOf(AssetId.Folder(path))?.Ids ?? [])
                    all.Add(id + AssetId.TemplateExtension);
        return [.. all];
    }
}
