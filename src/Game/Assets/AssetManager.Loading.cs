using Brask.Pellam;
using Engine;

namespace Brask;

// Loading and caching single assets.
public sealed partial class AssetManager
{
    // By remapped id.
    private readonly Dictionary<string, AssetInfo> loadedAssetList = new(StringComparer.OrdinalIgnoreCase);

    // One entry per running load, since closing its bundle meanwhile would make it fail.
    private readonly List<string> loadingFrom = [];

    /// <summary>Loads synchronously. The bundle must be open, unless it is one that each mode opens for itself.</summary>
    /// <returns>Null when the asset can't be had.</returns>
    public object? LoadAsset(string assetId, AssetStorage storage)
    {
        string id = GetRemapBundle(assetId);
        if (FindLoaded(id) is { } known)
            return known;
        string bundle = GetBundleFromId(id);
        object? asset = bundle.Length == 0
            ? Engine.Assets.Installed.Load<object>(id)
            : FindOrOpen(bundle)?.Load<object>(GetIdFromBundle(id, bundle));
        if (asset != null)
            RegisterAsset(storage, asset, id);
        return asset;
    }

    /// <param name="loadedCallback">Receives the asset or null, inside the call if the asset is cached.</param>
    /// <param name="unloadBundle">Closes the bundle afterwards, for bundles that hold little else.</param>
    public void LoadAsset(string assetId, Action<object?>? loadedCallback, AssetStorage storage, bool unloadBundle = false)
    {
        if (FindLoaded(GetRemapBundle(assetId)) is { } known)
            loadedCallback?.Invoke(known);
        else
            Run(LoadAssetAsync(assetId, loadedCallback, storage, unloadBundle));
    }

    public IEnumerator<Wait> LoadAssetAsync(string assetId, Action<object?>? loadedCallback, AssetStorage storage, bool unloadBundle)
    {
        string id = GetRemapBundle(assetId);
        if (FindLoaded(id) is { } known)
        {
            loadedCallback?.Invoke(known);
            yield break;
        }

        string bundle = GetBundleFromId(id);
        loadingFrom.Add(bundle);
        try
        {
            yield return Wait.For(LoadBundleAsync(bundle));
            // Another load may have cached it in the meantime.
            object? asset = FindLoaded(id);
            if (asset == null && StartLoad(id, bundle) is { } load)
            {
                yield return Wait.For(load);
                asset = FindLoaded(id) ?? load.Asset;
            }
            if (asset != null && FindLoaded(id) == null)
                RegisterAsset(storage, asset, id);
            loadedCallback?.Invoke(asset);
        }
        finally
        {
            loadingFrom.Remove(bundle);
            if (unloadBundle)
                CloseAfterLoads(bundle);
        }
    }

    public void LoadCharacterAsync(string assetId, Action<object?>? loadedCallback, AssetStorage storage) =>
        LoadAsset(assetId, loadedCallback, storage, unloadBundle: true);

    public void LoadStreamingAsset(string assetId, Action<object?>? loadedCallback) =>
        LoadAsset(assetId, loadedCallback, AssetStorage.PERMANENT, unloadBundle: false);

    public SceneObject? LoadCharacterSync(string assetId, AssetStorage storage)
    {
        LoadBundleSync(GetBundleFromId(GetRemapBundle(assetId)));
        return LoadAsset(assetId, storage) as SceneObject;
    }

    /// <summary>Loads a template that need not exist, opening its bundle if there is one. Its absence is not an error.</summary>
    public SceneObject? LoadOptionalTemplate(string assetId, AssetStorage storage)
    {
        string id = GetRemapBundle(assetId);
        string bundle = GetBundleFromId(id);
        if (bundle.Length > 0 && FindBundle(bundle) == null && IsBundleOnDisk(bundle))
            LoadBundleSync(bundle);
        return FindBundle(bundle)?.Contains(GetIdFromBundle(id, bundle)) == true ? LoadAsset(assetId, storage) as SceneObject : null;
    }

    public AssetInfo? GetLoadedAsset(string id) => loadedAssetList.GetValueOrDefault(GetRemapBundle(id));

    /// <summary>Removes the asset from the cache. It stays alive while it is referenced.</summary>
    public void UnloadAsset(string assetId)
    {
        if (!loadedAssetList.Remove(GetRemapBundle(assetId)))
            LogManager.LogError("UnloadAsset - Cannot find asset Id :" + assetId.ToLowerInvariant(), LogChannel.ASSETS);
    }

    public void RegisterAsset(AssetStorage storage, object asset, string assetId)
    {
        if (storage != AssetStorage.CUSTOM)
            loadedAssetList[assetId] = new(asset, temporary: storage == AssetStorage.TEMPORARY);
    }

    SceneObject? ITemplateSource.LoadTemplate(string assetId) => LoadAsset(assetId, AssetStorage.TEMPORARY) as SceneObject;

    /// <summary>The id within the bundle. Generated bundles are stored under a different folder.</summary>
    private static string GetIdFromBundle(string id, string bundle) =>
        id[id.IndexOf(bundle, StringComparison.OrdinalIgnoreCase)..];

    private object? FindLoaded(string id) => loadedAssetList.GetValueOrDefault(id)?.obj.Live();

    private AssetLoad<object>? StartLoad(string id, string bundle) =>
        bundle.Length == 0
            ? Engine.Assets.Installed.LoadAsync<object>(id)
            : FindBundleOrLog(bundle)?.LoadAsync<object>(GetIdFromBundle(id, bundle));

    private void CloseAfterLoads(string bundle)
    {
        if (!loadingFrom.Contains(bundle))
            UnloadBundle(bundle, unloadAll: false);
    }

    private Bundle? FindOrOpen(string bundle)
    {
        if (!bundle.Contains("pf_") && !bundle.Contains("audioevent"))
            return FindBundleOrLog(bundle);
        LoadBundleSync(bundle);
        return FindBundle(bundle);
    }

    private Bundle? FindBundleOrLog(string bundle)
    {
        var opened = FindBundle(bundle);
        if (opened == null)
            LogManager.LogError("LoadAsset: Cannot find bundle " + bundle, LogChannel.ASSETS);
        return opened;
    }
}
