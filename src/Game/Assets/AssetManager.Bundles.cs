using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask;

// Opening and closing bundles.
public sealed partial class AssetManager
{
    private const string DOWNLOAD_FOLDER = "DLC/Bundles/";
    private const string FAILED = "error";

    // By lower-case id, which may contain "/".
    private readonly Dictionary<string, Bundle> assetBundles = [];

    /// <summary>The folder of the bundle's file. A downloaded bundle takes precedence over an installed one.</summary>
    public static string GetBundlePath(string bundleId) =>
        bundleId.Length > 0 && ServiceLocator.Get<IBundleManifest>()?.IsBundlePartOfManifest(bundleId) == true
            ? Path.Combine(Device.Current.DataFolder, DOWNLOAD_FOLDER)
            : Engine.Assets.InstalledBundles + "/";

    /// <param name="cb">Gets an empty string, or "error" when the bundle can't be opened.</param>
    public IEnumerator<Wait> LoadBundleAsync(string bundle, Action<string>? cb = null)
    {
        bundle = bundle.ToLowerInvariant();
        if (!NeedsOpening(bundle))
        {
            cb?.Invoke("");
            yield break;
        }
        if (!IsValidBundleId(bundle))
        {
            cb?.Invoke(FAILED);
            yield break;
        }
        var opening = Engine.Assets.OpenBundleAsync(GetBundleFile(bundle), ASSET_ROOT + bundle);
        yield return Wait.For(opening);
        if (opening.Bundle is { } opened)
            assetBundles[bundle] = opened;
        if (cb != null)
            cb(opening.Bundle == null ? FAILED : "");
        else
            yield return Wait.Frame;
    }

    /// <summary>Opens bundles side by side, so that a long list takes no more frames than a short one.</summary>
    public IEnumerator<Wait> LoadBundles(IEnumerable<string> bundles)
    {
        foreach (var opening in bundles.Select(bundle => Run(LoadBundleAsync(bundle, static _ => { }))).ToList())
            yield return Wait.For(opening);
    }

    /// <summary>Like <see cref="LoadBundles"/>, for bundles that the installed content need not have.</summary>
    public IEnumerator<Wait> LoadInstalledBundles(IEnumerable<string> bundles) =>
        LoadBundles(bundles.Select(bundle => bundle.ToLowerInvariant()).Where(IsBundleOnDisk));

    /// <param name="cb">Gets an empty string, whether the bundle could be opened or not.</param>
    public void LoadBundle(string bundle, Action<string>? cb = null) => Run(LoadBundleAsync(bundle, _ => cb?.Invoke("")));

    public void LoadBundleSync(string bundle)
    {
        bundle = bundle.ToLowerInvariant();
        if (NeedsOpening(bundle) && IsValidBundleId(bundle) && Engine.Assets.OpenBundle(GetBundleFile(bundle), ASSET_ROOT + bundle) is { } opened)
            assetBundles[bundle] = opened;
    }

    /// <param name="bundle">Lower case.</param>
    /// <param name="unloadAll">Destroys what was loaded from it, too.</param>
    public void UnloadBundle(string bundle, bool unloadAll)
    {
        if (useBundles && assetBundles.Remove(bundle, out var opened))
            opened.Close(unloadAll);
    }

    /// <summary>For a bundle whose file has been replaced, since an open one goes on reading the old file.</summary>
    public void ReopenBundle(string bundle)
    {
        bundle = bundle.ToLowerInvariant();
        if (!assetBundles.ContainsKey(bundle) || loadingFrom.Contains(bundle))
            return;
        UnloadBundle(bundle, unloadAll: false);
        LoadBundleSync(bundle);
    }

    public bool GetBundle(string bundleId, out Bundle? bundle) =>
        assetBundles.TryGetValue(bundleId.ToLowerInvariant(), out bundle);

    /// <param name="filter">Only names that contain it; empty: all.</param>
    /// <returns>Full names, each beginning with "assets/bundles/" and the bundle.</returns>
    public IReadOnlyList<string> GetAssetNamesFromBundle(string bundleId, string filter)
    {
        if (!useBundles)
            return [];
        if (GetBundle(bundleId, out var bundle))
            return filter.Length == 0 ? bundle!.Names : [.. bundle!.Names.Where(name => name.Contains(filter, StringComparison.OrdinalIgnoreCase))];
        LogManager.LogError("Cannot find bundle: " + bundleId, LogChannel.ASSETS);
        return [];
    }

    private bool NeedsOpening(string bundle) => useBundles && bundle.Length > 0 && FindBundle(bundle) == null;

    /// <summary>Ids come from game data and manifest: none may name a folder above or beside the bundles.</summary>
    private static bool IsValidBundleId(string bundle)
    {
        if (bundle.Split('/', '\\').All(part => part.Trim('.', ' ').Length > 0 && !part.Contains(':')))
            return true;
        LogManager.LogError($"'{bundle}' is not a valid bundle id", LogChannel.ASSETS);
        return false;
    }

    private static string GetBundleFile(string bundle) => GetBundlePath(bundle) + bundle + Engine.Assets.BUNDLE_EXTENSION;

    /// <param name="bundle">Lower case. Installed bundles are folders, downloaded ones files.</param>
    private static bool IsBundleOnDisk(string bundle) => File.Exists(GetBundleFile(bundle)) || Directory.Exists(GetBundlePath(bundle) + bundle);

    /// <summary>Asset ids name only the last part of a bundle that was opened as "scenes/..._bundle".</summary>
    private Bundle? FindBundle(string bundle)
    {
        if (assetBundles.TryGetValue(bundle, out var opened))
            return opened;
        foreach (var (id, other) in assetBundles)
            if (id.Length > bundle.Length && id[^(bundle.Length + 1)] == '/' && id.EndsWith(bundle, StringComparison.Ordinal))
                return other;
        return null;
    }
}
