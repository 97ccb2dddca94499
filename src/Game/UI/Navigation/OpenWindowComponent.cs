using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets a button in a template close some layers and open a window.</summary>
public sealed class OpenWindowComponent : Component
{
    public string PrefabPath = "";
    public UILayer UILayer;
    public List<UILayer> LayersToClose = [];

    [Handler]
    public void OpenWindow()
    {
        foreach (var layer in LayersToClose.OrderDescending())
            WindowsManager.CloseAllOnLayer(layer);
        WindowsManager.Open(PrefabPath, UILayer);
    }
}
