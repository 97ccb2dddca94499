using Brask.Pellam;
using Engine;
using Config = Brask.Sarvik.UI.UILayersController.Config;

namespace Brask.Sarvik.UI;

// Opening and closing windows.
public sealed partial class WindowsManager
{
    private readonly Dictionary<WindowController, Config> _controllersDict = [];

    /// <summary>Opens the window of that asset path. It starts after the caller has had the chance to configure it.</summary>
    /// <param name="resourceLoad">It is installed with the program, not part of the interface's bundle.</param>
    public static SceneObject? Open(string path, UILayer layer, bool resourceLoad = false) =>
        InstanceOrError()?.OpenInternal(path, layer, resourceLoad);

    /// <summary>The same, and gives the component that the caller configures.</summary>
    public static T? Open<T>(string path, UILayer layer, bool resourceLoad = false) where T : class
    {
        if (InstanceOrError() is not { } manager)
            return null;
        if (manager.OpenInternal(path, layer, resourceLoad) is not { } window)
        {
            LogManager.LogError("Error opening prefab: " + path, LogChannel.UI);
            return null;
        }
        if (window.Get<T>() is { } component)
            return component;
        LogManager.LogError($"Error getting component: {typeof(T).Name} from prefab: {path}", LogChannel.UI);
        return null;
    }

    /// <summary>Removes a window that was opened here. Windows call this after their outro.</summary>
    /// <returns>Whether the window was on the stack.</returns>
    public bool CloseWindow(WindowController window)
    {
        if (!_controllersDict.TryGetValue(window, out var closed))
            return false;
        var previousTop = GetTopWindowConfig();
        LayersController.RemoveFromLayers(closed.LayerObject, delete: true, changeParent: true);
        _controllersDict.Remove(window);

        var newTop = GetTopWindowConfig();
        bool returns = newTop != null && ShouldCallOnReturn(previousTop, newTop);
        if (returns)
            newTop!.winController!.OnReturn();
        else if ((newTop != previousTop || !closed.Layer.TakesTop()) && newTop?.winController is SarvikWindowController { IsClosing: false } screen)
            screen.TakeTopBar();
        SetMultiTouch(!returns || newTop!.Layer == UILayer.SCREEN);
        return true;
    }

    /// <summary>The top window, ignoring dialogues and loading views.</summary>
    public Config? GetTopWindowConfig() => Find(LayersController.GetValidTopWindow());

    public Config? GetTopWindowInLayerConfig(UILayer layer) => Find(LayersController.GetTopWindowInLayer(layer));

    private SceneObject? OpenInternal(string path, UILayer layer, bool resourceLoad)
    {
        if (UIPrefabsManager.Load(path, resourceLoad: resourceLoad) is not { } opened)
            return null;
        // Listeners and duplicate checks identify the window by this name.
        opened.Name = path;
        if (opened.Get<WindowController>() is not { } window)
        {
            LogManager.LogError("WindowController component missing from prefab: " + path, LogChannel.UI);
            opened.Destroy();
            return null;
        }

        ForgetDestroyed();
        var covered = GetTopWindowConfig();
        var config = LayersController.AddToLayer(opened, layer, window);
        window.Init(this, layer);
        if (!_controllersDict.TryAdd(window, config))
            LogManager.LogError("Opening a WindowController instance that already exist for prefab: " + path, LogChannel.UI);
        if (layer.TakesTop())
            covered?.winController!.OnLeave();
        SetMultiTouch(layer == UILayer.SCREEN);
        window.OnOpen();
        return opened;
    }

    /// <summary>Removes windows that were destroyed without being closed.</summary>
    private void ForgetDestroyed()
    {
        foreach (var window in _controllersDict.Keys)
            if (window.Live() == null)
                _controllersDict.Remove(window);
    }

    /// <summary>OnReturn is called only if the closed window was on the same or a higher layer.</summary>
    private static bool ShouldCallOnReturn(Config? previousTop, Config newTop) =>
        previousTop != null && previousTop != newTop && previousTop.Layer >= newTop.Layer;

    private Config? Find(WindowController? window) => window == null ? null : _controllersDict.GetValueOrDefault(window);
}
