using Engine;

namespace Brask;

// Used only by tools.
public sealed partial class AssetManager
{
    public static bool IsUseDlcBuild => true;

    public static bool IsIncludeCoreBuild => true;

    public IReadOnlyDictionary<string, Bundle> GetBundles() => assetBundles;

    public IReadOnlyDictionary<string, AssetInfo> GetAssets() => loadedAssetList;

    /// <summary>One line an asset: its id, and P for permanent or T for temporary.</summary>
    public string GetLoadedAssetsString()
    {
        var lines = loadedAssetList.Select(asset => $"{asset.Key}, {(asset.Value.temporary ? 'T' : 'P')}");
        return string.Join('\n', lines.Prepend($"Assets count={loadedAssetList.Count}"));
    }

    /// <summary>Each asset is cached under its object's name.</summary>
    public void LoadAllAssetsFromBundle(string bundleId, AssetStorage storage) => LoadBundle(bundleId, _ =>
    {
        if (useBundles && GetBundle(bundleId, out var bundle))
            foreach (string name in bundle!.Names)
                if (bundle.Load<object>(name) is { } asset && FindLoaded(GetName(asset, name)) == null)
                    RegisterAsset(storage, asset, GetName(asset, name));
    });

    public void _LoadStreamingAssetAsync(string assetId, Action<SoundClip?> loadedCallback)
    {
        var load = Engine.Assets.Installed.LoadAsync<SoundClip>(assetId);
        load.Then(_ => loadedCallback(load.Asset));
    }

    /// <summary>Loads what a level adds to its scene, if there is such a scene.</summary>
    public void _LoadSceneAdditive(string id, Action cb)
    {
        if (LevelInfoList.Instance?.HasAdditiveScene(GetAssetIdFromBundlePath(id)) == true)
            LoadScene($"{GetBundleFromId(id).Replace("_merged", "_additive")}/{GetAdditiveSceneFromId(id)}", cb, additive: true);
        else
            cb();
    }

    private static string GetName(object asset, string id) => (asset as SceneObject)?.Name ?? Path.GetFileNameWithoutExtension(id);
}
