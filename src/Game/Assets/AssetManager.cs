using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask;

/// <summary>
/// Loads whatever the game names by asset id: a path whose first part with "_bundle" names a bundle; without one the
/// asset is installed with the program. The boot adds it; it lives for the whole run.
/// </summary>
public sealed partial class AssetManager : Component, ITemplateSource
{
    /// <summary>How long a loaded asset is remembered.</summary>
    public enum AssetStorage
    {
        /// <summary>Until <see cref="UnloadAsset"/>.</summary>
        PERMANENT = 0,

        /// <summary>Until the game mode changes.</summary>
        TEMPORARY = 1,

        /// <summary>Not at all.</summary>
        CUSTOM = 2,
    }

    private static AssetManager? _instance;

    public static AssetManager? Instance => _instance.Live();

    /// <summary>Without bundles there is only what is installed with the program.</summary>
    public static bool useBundles { get; set; } = true;

    /// <summary>
    /// Drops the temporary assets and closes the bundles that each mode opens for itself. What still uses an asset
    /// keeps it.
    /// </summary>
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
