using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask;

/// <summary>
/// Loads assets by id. The first path segment containing "_bundle" names the bundle; without one, the asset is an installed
/// resource. It is added during boot and lives for the whole run.
/// </summary>
public sealed partial class AssetManager : Component, ITemplateSource
{
    /// <summary>How long a loaded asset is cached.</summary>
    public enum AssetStorage
    {
        /// <summary>Until <see cref="UnloadAsset"/>.</summary>
        PERMANENT = 0,

        /// <summary>Until the game mode changes.</summary>
        TEMPORARY = 1,

        /// <summary>Not cached.</summary>
        CUSTOM = 2,
    }

    private static AssetManager? _instance;

    public static AssetManager? Instance => _instance.Live();

    /// <summary>Without bundles there is only what is installed with the program.</summary>
    public static bool useBundles { get; set; } = true;

    /// <summary>Drops the temporary assets and closes the per-mode bundles. Assets still referenced stay alive.</summary>
    public void PurgeAssets()
    {
        foreach (var (id, asset) in loadedAssetList)
            if (asset.temporary)
                loadedAssetList.Remove(id);
        foreach (string id in assetBundles.Keys)
            if (BelongsToMode(id))
                CloseAfterLoads(id);
    }

    protected override void OnCreate()
    {
        _instance = this;
        ServiceLocator.Register<ITemplateSource>(this);
    }

    protected override void OnDestroy() => ServiceLocator.Unregister<ITemplateSource>(this);

    /// <summary>Music and ambience play on while the mode changes.</summary>
    private static bool BelongsToMode(string bundleId) =>
        bundleId.Contains("pf_")
        || (bundleId.Contains("audioevent") && !bundleId.Contains("_mx") && !bundleId.Contains("_amb"));
}
