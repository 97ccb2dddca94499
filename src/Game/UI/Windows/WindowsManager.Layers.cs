using Brask.Pellam;
using Engine;
using Config = Brask.Sarvik.UI.UILayersController.Config;

namespace Brask.Sarvik.UI;

// The layers and all that lies on them, windows or not.
public sealed partial class WindowsManager
{
    /// <summary>The stack, the oldest first. The change of a game mode remembers it.</summary>
    public IReadOnlyList<Config> OrderedConfigs => LayersController.OrderedConfigs;

    /// <summary>Adds an object to a layer without notifying any window.</summary>
    public static void AddToCanvas(SceneObject target, UILayer layer, WindowController? window = null) =>
        InstanceOrError()?.LayersController.AddToLayer(target, layer, window);

    /// <summary>Hides the dimmer while the last popup closes.</summary>
    internal void LightUpAfterPopups() => LayersController.LightUpAfterPopups();

    /// <param name="changeParent">Moves objects that aren't destroyed out of the canvas.</param>
    public static void RemoveFromCanvas(SceneObject target, bool delete, bool changeParent)
    {
        if (Instance is { } manager)
            manager.LayersController.RemoveFromLayers(target, delete, changeParent);
        else
            LogManager.LogError("Cannot find Windows Manager Instance!");
    }

    public static void CloseAllOnLayer(UILayer layer) => InstanceOrError()?.LayersController.CloseAllOnLayer(layer);

    public static int GetWindowCountForLayer(UILayer layer) => Instance?.LayersController.GetWindowCountForLayer(layer) ?? 0;

    /// <summary>The first of that class that lies directly on the layer.</summary>
    public static T? GetLayerComponent<T>(UILayer layer) where T : class =>
        InstanceOrError()?.LayersController.GetLayerComponent<T>(layer);
}
