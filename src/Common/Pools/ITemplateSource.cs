using Engine;

namespace Brask.Pellam;

/// <summary>Supplies templates to the scene pools.</summary>
public interface ITemplateSource
{
    /// <returns>Null when there is no such template.</returns>
    SceneObject? LoadTemplate(string assetId);

    /// <returns>The names of the bundle's assets that contain the filter.</returns>
    IReadOnlyList<string> GetAssetNamesFromBundle(string bundleId, string filter);
}
