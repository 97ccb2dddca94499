using Engine;

namespace Brask;

// Opening downloaded bundles.
public sealed partial class DLCManager
{
    /// <summary>Levels, sets, characters and their sounds are opened by whoever needs them.</summary>
    private static readonly string[] onDemandMarks = ["sc_lvl", "sc_set", "pf_", "_mx", "_amb", "audioevent_"];

    private readonly List<string> bundleNames = [];

    /// <summary>While set, a pass remembers what it has fetched for the next mount pass, which clears it.</summary>
    public bool ManuallyMountBundles { get; set; }

    public static bool AllowBundleToAlwaysMount(string bundleId) => bundleId.Contains("_bundle") && !onDemandMarks.Any(bundleId.Contains);

    /// <summary>Opens the bundles that the last pass has remembered.</summary>
    /// <param name="mountAll">Then also opens every listed bundle of which the listed version is stored.</param>
    public IEnumerator<Wait> MountBundles(Action<bool>? callback, bool mountAll)
    {
        CurrentDLCState = DLCState.MOUNTINGBUNDLES;
        ManuallyMountBundles = false;
        List<string> bundles = [.. bundleNames, .. mountAll ? GetStoredBundles() : []];
        bundleNames.Clear();
        try
        {
            yield return Wait.For(AssetManager.Instance!.LoadBundles(bundles.Distinct().Where(AllowBundleToAlwaysMount)));
        }
        finally
        {
            CurrentDLCState = DLCState.IDLE;
        }
        callback?.Invoke(true);
    }

    // The rest of an interrupted download, or the version before an update, must be fetched first.
    private IEnumerable<string> GetStoredBundles()
    {
        if (serverManifestInfo is not { } manifest)
            return [];
        var valid = folder.CleanUp(manifest);
        return manifest.assetList.Where(asset => valid.Contains(asset.uncompressed_asset_id)).Select(asset => asset.BundleName);
    }
}
