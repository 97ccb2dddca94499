using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// Loads the templates of screens, cells, widgets and icons by their paths in the interface's bundle. What can't be had
/// is logged and comes as nothing.
/// </summary>
public static partial class UIPrefabsManager
{
    /// <param name="absolutePath">The path names its bundle already.</param>
    /// <param name="instantiate">Gives a copy in the scene, else the template itself.</param>
    /// <param name="resourceLoad">From what is installed with the program.</param>
    /// <param name="permanentLoad">Stays in memory when the game mode changes.</param>
    public static SceneObject? Load(
        string path, bool absolutePath = false, bool instantiate = true, bool resourceLoad = false, bool permanentLoad = false)
    {
        if (FindTemplate(path, absolutePath, resourceLoad, permanentLoad) is { } template)
            return instantiate ? template.Copy() : template;
        LogManager.LogError("Unable to load prefab: " + path, LogChannel.UI);
        return null;
    }

    /// <summary>The component of a new copy.</summary>
    public static T? Load<T>(string path, bool absolutePath = false, bool resourceLoad = false, bool permanentLoad = false)
        where T : class
    {
        if (Load(path, absolutePath, instantiate: true, resourceLoad, permanentLoad) is not { } copy)
            return null;
        if (copy.Get<T>() is { } component)
            return component;
        LogMissing<T>(path);
        copy.Destroy();
        return null;
    }

    private static SceneObject? FindTemplate(string path, bool absolutePath, bool resourceLoad, bool permanentLoad)
    {
        if (App.Quitting)
            return null;
        return resourceLoad
            ? Engine.Assets.Installed.Load<SceneObject>(path)
            : ServiceLocator.Get<ITemplateSource>()?.LoadTemplate(GetAssetId(path, absolutePath));
    }

    private static string GetAssetId(string path, bool absolutePath) =>
        (absolutePath ? path : Const.UI_BUNDLE + path) + AssetId.TemplateExtension;

    private static void LogMissing<T>(string path) =>
        LogManager.LogError($"Unable to get component {typeof(T).Name} from prefab: {path}");
}
