using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// Loads the templates of screens, cells, widgets and icons by their paths in the UI bundle. A failure is logged once and
/// yields null.
/// </summary>
public static partial class UIPrefabsManager
{
    /// <param name="absolutePath">The path names its bundle already.</param>
    /// <param name="instantiate">Returns a new instance instead of the template.</param>
    /// <param name="resourceLoad">Loads from the installed resources.</param>
    /// <param name="permanentLoad">Stays in memory when the game mode changes.</param>
    public static SceneObject? Load(
        string path, bool absolutePath = false, bool instantiate = true, bool resourceLoad = false, bool permanentLoad = false) =>
        LoadInternal<SceneObject>(path, absolutePath, instantiate, resourceLoad, permanentLoad);

    /// <summary>The component of a new copy.</summary>
    public static T? Load<T>(string path, bool absolutePath = false, bool resourceLoad = false, bool permanentLoad = false)
        where T : class =>
        LoadInternal<T>(path, absolutePath, instantiate: true, resourceLoad, permanentLoad);

    /// <summary>The component of a new copy that covers the container. Without a container nothing is loaded.</summary>
    public static T? LoadInto<T>(Transform? container, string path) where T : class
    {
        var widget = container.Live() == null ? null : Load<T>(path);
        UIUtility.ExpandToParent(container, (widget as Component)?.Rect);
        return widget;
    }

    /// <summary>Loads the sprite of an icon template. Callers are expected to have a fallback.</summary>
    /// <param name="checkChildObjects">Also searches the descendants for the image.</param>
    public static Sprite? LoadSprite(
        string path, bool absolutePath = false, bool resourceLoad = false, bool permanentLoad = false, bool checkChildObjects = false)
    {
        if (ValidFilename(path)
            && LoadInternal<Image>(path, absolutePath, instantiate: false, resourceLoad, permanentLoad, checkChildObjects) is { } image)
            return image.Sprite;
        LogManager.LogError("Unable to load image prefab: " + path, LogChannel.UI);
        return null;
    }

    /// <summary>For icons named by data, which may be missing without that being an error.</summary>
    public static Sprite? LoadSpriteOrDefault(string path, string defaultPath) =>
        LoadSprite(UIPrefabExists(path) ? path : defaultPath, checkChildObjects: true);

    /// <summary>Whether the path could name a template: ids in the game data may be empty.</summary>
    public static bool ValidFilename(string? path) =>
        !string.IsNullOrEmpty(path) && path[^1] != '/' && (!path.Contains('/') || path[path.LastIndexOf('/') + 1] != '.');

    public static bool UIPrefabExists(string path) => PrefabExists(Const.UI_BUNDLE + path);

    /// <param name="path">Including its bundle.</param>
    public static bool PrefabExists(string path)
    {
        if (AssetManager.useBundles)
            return AssetManager.Instance?.GetBundle(Const.UI_BUNDLE.TrimEnd('/'), out var bundle) == true
                && bundle!.Contains("assets/bundles/" + path.ToLowerInvariant() + AssetId.TemplateExtension);
        return File.Exists(Path.Combine(AssetManager.GetBundlePath(""), path + AssetId.FileExtension));
    }

    private static T? LoadInternal<T>(
        string path, bool absolutePath, bool instantiate, bool resourceLoad, bool permanentLoad, bool checkChildObjects = false)
        where T : class
    {
        var template = App.Quitting ? null
            : resourceLoad ? Engine.Assets.Installed.Load<SceneObject>(path)
            : AssetManager.Instance?.LoadAsset(GetAssetId(path, absolutePath), GetStorage(permanentLoad)) as SceneObject;
        if (template != null)
            return Take<T>(template, path, instantiate, checkChildObjects);
        LogManager.LogError("Unable to load prefab: " + path, LogChannel.UI);
        return null;
    }

    /// <summary>An instance that lacks the component is destroyed.</summary>
    private static T? Take<T>(SceneObject template, string path, bool instantiate, bool checkChildObjects = false)
        where T : class
    {
        var found = instantiate ? template.Copy() : template;
        if (typeof(T) == typeof(SceneObject))
            return (T)(object)found;
        if ((checkChildObjects ? found.GetInChildren<T>(inactive: true) : found.Get<T>()) is { } component)
            return component;
        LogManager.LogError($"Unable to get component {typeof(T).Name} from prefab: {path}");
        if (instantiate)
            found.Destroy();
        return null;
    }

    private static string GetAssetId(string path, bool absolutePath) =>
        (absolutePath ? path : Const.UI_BUNDLE + path) + AssetId.TemplateExtension;

    private static AssetManager.AssetStorage GetStorage(bool permanentLoad) =>
        permanentLoad ? AssetManager.AssetStorage.PERMANENT : AssetManager.AssetStorage.TEMPORARY;
}
