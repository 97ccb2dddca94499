using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Keeps the stack of opened objects and parents them to their layers.</summary>
public sealed partial class UILayersController : Component
{
    /// <summary>One entry of the stack.</summary>
    /// <param name="winController">Widgets may have none.</param>
    public sealed record Config(SceneObject LayerObject, UILayer Layer, WindowController? winController);

    [Stored] private Transform BattleLayer = null!;
    [Stored] private Transform ScreenLayer = null!;
    [Stored] private Transform OverlayLayer = null!;
    [Stored] private Transform PopupLayer = null!;
    [Stored] private Transform TopbarLayer = null!;
    [Stored] private Transform DialogueLayer = null!;
    [Stored] private Transform LoadingLayer = null!;
    [Stored] private Transform CriticalLayer = null!;

    // In the order of opening, whatever the layers: the last is the newest.
    private readonly List<Config> _orderedConfigs = [];

    public IReadOnlyList<Config> OrderedConfigs => _orderedConfigs;

    public Transform? GetLayer(UILayer layer)
    {
        switch (layer)
        {
            case UILayer.BATTLE: return BattleLayer;
            case UILayer.SCREEN: return ScreenLayer;
            case UILayer.OVERLAY: return OverlayLayer;
            case UILayer.POPUP: return PopupLayer;
            case UILayer.TOPBAR: return TopbarLayer;
            case UILayer.DIALOGUE: return DialogueLayer;
            case UILayer.LOADING: return LoadingLayer;
            case UILayer.CRITICAL: return CriticalLayer;
            default:
                LogManager.LogError("Unhandled UI layer: " + layer);
                return null;
        }
    }

    public Config AddToLayer(SceneObject target, UILayer layer, WindowController? controller)
    {
        var config = new Config(target, layer, controller);
        AddToLayer(config);
        return config;
    }

    public void AddToLayer(Config config)
    {
        if (GetLayer(config.Layer) is { } layer)
            config.LayerObject.SetParent(layer.Object);
        _orderedConfigs.Add(config);
        RefreshDimmer();
    }

    /// <param name="changeParent">Moves objects that aren't destroyed out of the layers.</param>
    public void RemoveFromLayers(SceneObject target, bool delete, bool changeParent)
    {
        for (int i = _orderedConfigs.Count - 1; i >= 0; i--)
            if (_orderedConfigs[i].LayerObject == target)
                _orderedConfigs.RemoveAt(i);
        if (delete)
            target.Destroy();
        else if (changeParent)
            target.SetParent(null);
        RefreshDimmer();
    }

    /// <summary>
    /// Closes windows normally, and removes other objects immediately. A window behind a screen has no outro: it would
    /// shine through while the screen fades.
    /// </summary>
    public void CloseAllOnLayer(UILayer layer)
    {
        if (GetLayer(layer) is not { } parent)
            return;
        bool isCovered = false;
        foreach (var child in parent.Object.Children.Reverse().ToArray())
        {
            if (child.Get<WindowController>() is { } window)
            {
                if (isCovered)
                    window.SkipOutro();
                window.Close();
                isCovered |= window.IsScreen;
            }
            else if (IsValidObject(child))
                RemoveFromLayers(child, delete: true, changeParent: true);
        }
    }

    public int GetWindowCountForLayer(UILayer layer)
    {
        // The map camera asks every frame.
        int count = 0;
        foreach (var config in _orderedConfigs)
            if (config.Layer == layer && config.winController.Live() != null)
                count++;
        return count;
    }

    /// <summary>The newest window of those that cover others.</summary>
    public WindowController? GetValidTopWindow() => FindLast(static config => config.Layer.TakesTop());

    public WindowController? GetTopWindowInLayer(UILayer layer) => FindLast(config => config.Layer == layer);

    /// <summary>The first of that class that lies directly on the layer.</summary>
    public T? GetLayerComponent<T>(UILayer layer) where T : class
    {
        if (GetLayer(layer) is { } parent)
            foreach (var child in parent.Object.Children)
                if (child.Get<T>() is { } found)
                    return found;
        return null;
    }

    private WindowController? FindLast(Predicate<Config> isMeant)
    {
        for (int i = _orderedConfigs.Count - 1; i >= 0; i--)
            if (_orderedConfigs[i].winController.Live() is { } window && isMeant(_orderedConfigs[i]))
                return window;
        return null;
    }
}
