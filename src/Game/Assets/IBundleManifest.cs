namespace Brask;

/// <summary>Knows which bundles are downloaded. Without one all are installed with the program.</summary>
public interface IBundleManifest
{
    bool IsBundlePartOfManifest(string bundleId);
}
