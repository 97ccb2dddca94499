using Engine;

namespace Brask;

// Id remapping. A few bundles are opened first and hold shared copies that serve every bundle, and each character and sound
// has its own bundle.
public sealed partial class AssetManager
{
    private const string ASSET_ROOT = "assets/bundles/";
    private const string GENERATED_ROOT = "DLCGenerated/";

    private static readonly Dictionary<string, string> bundleRemapper = [];

    // Results are cached for the whole run, so that one screen never mixes assets from two bundles.
    private static readonly Dictionary<string, string> remapperCache = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The same path in any other bundle leads to this asset from now on.</summary>
    /// <param name="assetPath">As <see cref="GetAssetNamesFromBundle"/> lists it.</param>
    public static void RegisterBundleRemap(string assetPath)
    {
        string name = assetPath.ToLowerInvariant();
        bundleRemapper[GetPathInBundle(name)] = name.Replace(ASSET_ROOT, "");
    }

    /// <summary>Registers every asset of an open bundle.</summary>
    public void RegisterBundleRemaps(string bundle)
    {
        foreach (string asset in GetAssetNamesFromBundle(bundle, ""))
            RegisterBundleRemap(asset);
    }

    public static void UnRegisterBundleRemap(string key) => bundleRemapper.Remove(key.ToLowerInvariant());

    /// <summary>The id under which the asset is actually stored.</summary>
    public static string GetRemapBundle(string assetId)
    {
        if (!remapperCache.TryGetValue(assetId, out string? remapped))
            remapperCache[assetId] = remapped = FindRemap(assetId.ToLowerInvariant());
        return remapped;
    }

    private static string FindRemap(string id)
    {
        string name = Path.GetFileNameWithoutExtension(id);
        if (id.Contains("audiocharacter_bundle"))
            return GetGeneratedId(name[..FindSecondUnderscore(name)], name);
        if (id.Contains("audiostream_bundle"))
            return GetGeneratedId(name, name);
        if (id.Contains("characters_bundle"))
            return GetGeneratedId(name[..OrEnd(name.LastIndexOf('_'), name)], name);
        return id.Contains(bundleExtensionId) ? bundleRemapper.GetValueOrDefault(GetPathInBundle(id), id) : id;
    }

    private static string GetGeneratedId(string prefix, string name) =>
        $"{GENERATED_ROOT}{prefix}{bundleExtensionId}/{name}{AssetId.TemplateExtension}";

    private static int FindSecondUnderscore(string name)
    {
        int first = OrEnd(name.IndexOf('_'), name);
        int second = first < name.Length ? name.IndexOf('_', first + 1) : -1;
        return second < 0 ? first : second;
    }

    private static int OrEnd(int index, string name) => index < 0 ? name.Length : index;

    private static string GetPathInBundle(string id)
    {
        int start = id.LastIndexOf(bundleExtensionId, StringComparison.Ordinal) + bundleExtensionId.Length + 1;
        return start < id.Length ? AssetId.Stem(id[start..]) : "";
    }

    internal static void ResetStatics()
    {
        bundleRemapper.Clear();
        remapperCache.Clear();
        useBundles = true;
    }
}
