using Engine;

namespace Brask.Pellam;

/// <summary>Where the scene pools get their templates. Without one there is nothing to pool.</summary>
public interface ITemplateSource
{
    /// <returns>Nothing when there is no such template.</returns>
    SceneObject? LoadTemplate(string assetId);

    /// <returns>The names of the bundle's assets that contain the filter.</returns>
    IReadOnlyList<string> GetAssetNamesFromBundle(string bundleId, string filter);
}
