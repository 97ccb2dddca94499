using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.Store;

/// <summary>The icon on a tab's button.</summary>
public sealed class StoreTabButtonController : UIComponentBase
{
    [Stored] private Image? _Icon = null;

    public void Init(string iconPath) => _Icon?.Sprite = UIPrefabsManager.LoadSprite(iconPath);
}
