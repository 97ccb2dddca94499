using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Templates of the bundles that are open, for screens that are tried alone.</summary>
public sealed class OpenBundles : ITemplateSource
{
    public SceneObject? LoadTemplate(string assetId) => Engine.Assets.Load<SceneObject>(assetId);

    public IReadOnlyList<string> GetAssetNamesFromBundle(string bundleId, string filter) =>
        [.. (Engine.Assets.FindBundle(bundleId)?.Names ?? []).Where(name => name.Contains(filter))];
}
