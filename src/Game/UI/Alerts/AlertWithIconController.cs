using Engine;

namespace Brask.Sarvik.UI;

/// <summary>An alert with an image beside its message.</summary>
public sealed class AlertWithIconController : AlertController
{
    [Stored] private Image? Icon = null;

    public override void SetUp(Alert.Config config)
    {
        if (Icon != null)
        {
            Icon.Sprite = UIPrefabsManager.LoadSprite(config.IconPath);
            // Without a sprite it would be a plain white field.
            Icon.Object.Active = Icon.Sprite != null;
        }
        base.SetUp(config);
    }
}
