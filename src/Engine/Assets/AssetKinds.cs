namespace Engine;

/// <summary>The registry of asset loaders, by file extension and type.</summary>
public static partial class AssetKinds
{
    private static readonly List<AssetKind> kinds = [];
    private static readonly HashSet<string> extensions =
        new(StringComparer.OrdinalIgnoreCase) { AssetId.TemplateExtension, AssetId.FileExtension };
    private static readonly HashSet<string>.AlternateLookup<ReadOnlySpan<char>> extensionLookup =
        extensions.GetAlternateLookup<ReadOnlySpan<char>>();

    static AssetKinds() => AddBuiltIn();

    /// <summary>
    /// Registers a loader that reads files with this extension as <typeparamref name="T"/>. An extension may have several
    /// types; untyped loads use the first.
    /// </summary>
    /// <param name="load">Reads the file; throws with a message that says what is wrong with it.</param>
    /// <param name="inBackground">The loader is slow and thread-safe, so asynchronous loads run it on a worker.</param>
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

    /// <summary>Whether the type has a loader, which makes its values in templates asset ids.</summary>
    internal static bool IsAssetType(Type type) => kinds.Exists(kind => kind.Type == type);
}
