namespace Engine;

/// <summary>
/// Loads and caches assets. An id yields the same object for as long as that object is referenced. Ids are looked up in the
/// installed resources, then in the open bundles in opening order, by full id or by the path inside the bundle.
/// </summary>
public static partial class Assets
{
    /// <summary>The subfolder of the content folder that holds the bundles.</summary>
    public const string BUNDLE_FOLDER = "bundles";

    private static readonly List<Bundle> open = [];

    /// <summary>The resources that are always available, loaded by path without extension.</summary>
    public static Bundle Installed { get; private set; } = new("", new EmptyFileSource());

    /// <summary>The folder of the bundles shipped with the program. Empty until resources are installed.</summary>
    public static string InstalledBundles { get; private set; } = "";

    public static IReadOnlyList<Bundle> OpenBundles => open;

    /// <summary>Uses a content folder, except for its <c>bundles</c>, as the installed resources.</summary>
    public static void Install(string folder)
    {
        Replace(new FolderSource(folder, BUNDLE_FOLDER));
        InstalledBundles = Path.Combine(folder, BUNDLE_FOLDER);
        FolderSource.DisplayRoot = Path.GetDirectoryName(Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)));
    }

    /// <summary>Finds the <c>content</c> folder beside the program or in a parent folder, or null.</summary>
    public static string? FindContentFolder()
    {
        for (string? at = AppContext.BaseDirectory; at is not null; at = Path.GetDirectoryName(at))
            if (Path.Combine(at, "content") is var folder && Directory.Exists(folder))
                return folder;
        return null;
    }

    /// <summary>Loads an asset synchronously. Logs the cause and returns null on failure.</summary>
    public static T? Load<T>(string id) where T : class => Load<T>(id, null);

    /// <summary>Starts a load. Cached assets and templates complete inside the call.</summary>
    public static AssetLoad<T> LoadAsync<T>(string id) where T : class => LoadAsync<T>(id, null);

    /// <summary>The ids of all installed resources in a folder and below, lower case, without extension and sorted.</summary>
    public static IReadOnlyList<string> List(string folder) =>
        [.. Installed.PathsIn(AssetId.Normalize(folder) + "/").Order(StringComparer.Ordinal)];

    /// <summary>All assets of that type in a folder of the installed resources and below, sorted by id.</summary>
    public static List<T> LoadAll<T>(string folder) where T : class =>
        [.. List(folder)
            .Select(path => Installed.Find(path, typeof(T)))
            .OfType<AssetEntry>()
            .Select(entry => Load(entry, typeof(T)))
            .OfType<T>()];

    internal static void Start()
    {
        RichText.FindSprite = (sheet, index) => Sheet.Get(sheet)?[index];
        EngineHost.OnReset(Reset);
    }

    internal static T? Load<T>(string id, Bundle? from) where T : class =>
        Find(id, typeof(T), from) is { } entry ? (T?)Load(entry, typeof(T)) : Missing<T>(id, from);

    internal static AssetLoad<T> LoadAsync<T>(string id, Bundle? from) where T : class
    {
        if (Find(id, typeof(T), from) is { } entry)
            return StartLoad<T>(entry);
        Missing<T>(id, from);
        return AssetLoad<T>.Ended(null);
    }

    /// <param name="from">The bundle of the referring file, which is searched first.</param>
    internal static AssetEntry? Find(string id, Type type, Bundle? from = null) =>
        FindWith(bundle => bundle.Find(id, type), from);

    /// <summary>Finds an image file, ignoring sprite sheets.</summary>
    internal static AssetEntry? FindPicture(string id, Bundle? from) =>
        FindWith(bundle => bundle.FindPicture(id), from);

    /// <summary>Suggests ids similar to an unknown one.</summary>
    internal static string Hint(string id, Bundle? from = null)
    {
        var bundles = new HashSet<Bundle>([Installed, .. open]);
        if (from is not null)
            bundles.Add(from);
        return Suggestions.Hint(AssetId.Stem(id), bundles.SelectMany(bundle => bundle.PathsIn("")));
    }

    private static AssetEntry? FindWith(Func<Bundle, AssetEntry?> find, Bundle? from)
    {
        if (from is not null && find(from) is { } own)
            return own;
        if (find(Installed) is { } installed)
            return installed;
        foreach (var bundle in open)
            if (find(bundle) is { } found)
                return found;
        return null;
    }

    private static T? Missing<T>(string id, Bundle? from) where T : class
    {
        Log.Error($"There is no {typeof(T).Name} '{id}'{Hint(id, from)}");
        return null;
    }

    private static void Reset()
    {
        // An opening that the host didn't live to finish would keep the next host waiting for that bundle.
        opening.Clear();
        foreach (var bundle in open.ToArray())
            bundle.Close();
        Replace(new EmptyFileSource());
        InstalledBundles = "";
    }

    private static void Replace(FileSource files)
    {
        Installed.Files.Dispose();
        Installed = new("", files);
        ClearCache();
        Sheet.Reset();
        Styles.Reset();
        ClipLibrary.Reset();
    }
}
