using Engine;

namespace Brask.Pellam.FirstResponder;

/// <summary>Loads the responses of the game: one file each, in the top folder of their bundle.</summary>
public sealed class BundleAssetDataLoader : DataLoaderBase
{
    public const string AssetBundleName = "firstresponder_bundle";

    protected override IEnumerable<ResponseData> LoadResponses() => LoadFromAssetBundles().OfType<ResponseData>();

    private static IEnumerable<object?> LoadFromAssetBundles() => AssetManager.Instance is { } assets
        ? assets.GetAssetNamesFromBundle(AssetBundleName, AssetId.TemplateExtension)
            .Select(Path.GetFileNameWithoutExtension)
            .Distinct()
            .Select(name => assets.LoadAsset($"{AssetBundleName}/{name}", AssetManager.AssetStorage.PERMANENT))
        : [];
}
