using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The classes and templates of the demos, on top of the game's own.</summary>
public static class SampleContent
{
    private const string BUNDLE = "samples_bundle";

    /// <returns>The content folder.</returns>
    public static string Install()
    {
        GameClasses.Add(typeof(SampleContent).Assembly);
        return GameContent.Install();
    }

    /// <summary>Lets the window manager open the demos' screens by their paths. Needs the asset manager.</summary>
    public static void OpenBundle()
    {
        AssetManager.Instance!.LoadBundleSync(BUNDLE);
        foreach (string asset in AssetManager.Instance.GetAssetNamesFromBundle(BUNDLE, ""))
            AssetManager.RegisterBundleRemap(asset);
    }
}
