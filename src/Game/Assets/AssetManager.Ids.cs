namespace Brask;

// What the parts of an id mean.
public sealed partial class AssetManager
{
    private const string bundleExtensionId = "_bundle";

    /// <returns>In lower case; empty for installed resources.</returns>
    public static string GetBundleFromId(string assetId) =>
        assetId.ToLowerInvariant().Split('/').FirstOrDefault(part => part.Contains(bundleExtensionId), "");

    /// <summary>A scene's id is its bundle and its name.</summary>
    public static string GetSceneFromId(string assetId) => assetId.Split('/') is [_, var scene] ? scene : "";

    public static string GetAdditiveSceneFromId(string assetId) => GetSceneFromId(assetId).Replace("_merged", "_additive");

    public static string GetAssetIdFromBundlePath(string path) =>
        path.ToLowerInvariant().Split('/')[0].Replace(bundleExtensionId, "");
}
