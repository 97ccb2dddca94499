using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

// Asynchronous loading. Cached templates complete inside the call.
public static partial class UIPrefabsManager
{
    /// <param name="onLoaded">Receives the template, or null.</param>
    public static void LoadAsync(string path, Action<object?> onLoaded, bool permanentLoad = false)
    {
        if (!App.Quitting)
            AssetManager.Instance?.LoadAsset(GetAssetId(path, absolutePath: false), onLoaded, GetStorage(permanentLoad));
    }

    /// <param name="onLoaded">Receives the component, or null.</param>
    /// <param name="instantiate">Returns the component of a new instance instead of the template's.</param>
    public static void LoadAsync<T>(string path, bool instantiate, Action<T?> onLoaded, bool permanentLoad = false)
        where T : class =>
        LoadAsync(path, loaded => onLoaded(InternalInstantiateAsync<T>(loaded, path, instantiate)), permanentLoad);

    private static T? InternalInstantiateAsync<T>(object? loaded, string path, bool instantiate) where T : class
    {
        if (loaded is SceneObject template)
            return Take<T>(template, path, instantiate);
        LogManager.LogError("Unable to load prefab: " + path, LogChannel.UI);
        return null;
    }
}
