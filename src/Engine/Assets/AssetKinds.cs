namespace Engine;

/// <summary>Which file extension holds which kinds of asset.</summary>
public static partial class AssetKinds
{
    private static readonly List<AssetKind> kinds = [];
    private static readonly HashSet<string> extensions =
        new(StringComparer.OrdinalIgnoreCase) { AssetId.TemplateExtension, AssetId.FileExtension };
    private static readonly HashSet<string>.AlternateLookup<ReadOnlySpan<char>> extensionLookup =
        extensions.GetAlternateLookup<ReadOnlySpan<char>>();

    static AssetKinds() => AddBuiltIn();

    /// <summary>
    /// Files with this extension can be loaded as a <typeparamref name="T"/>. One extension may serve several types;
    /// the first added is what a load without a type gives.
    /// </summary>
    /// <param name="load">Reads the file; throws with a message that says what is wrong with it.</param>
    /// <param name="inBackground">Reading takes long and touches nothing of the main thread: unless somebody waits for it, a worker does it.</param>
    public static void Add<T>(string extension, Func<AssetFile, T> load, bool inBackground = false) where T : class
    {
        extensions.Add(extension);
        kinds.Add(new(extension.ToLowerInvariant(), typeof(T), load, inBackground));
    }

    internal static AssetKind? Find(string extension, Type type)
    {
        foreach (var kind in kinds)
            if (kind.Extension == extension && kind.Type.IsAssignableTo(type))
                return kind;
        return null;
    }

    internal static bool IsExtension(ReadOnlySpan<char> text) => extensionLookup.Contains(text);

    /// <summary>Whether files hold that type, so that a value of it in a template is an asset id.</summary>
    internal static bool IsAssetType(Type type) => kinds.Exists(kind => kind.Type == type);
}
