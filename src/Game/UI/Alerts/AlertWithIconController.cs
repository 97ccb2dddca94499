using Engine;

namespace Brask.Sarvik.UI;

/// <summary>An alert with a picture beside its message.</summary>
public sealed class AlertWithIconController : AlertController
{
    [Stored] private Image? Icon = null;

    public override void SetUp(Alert.Config config)
    {
        if (Icon != null)
            Icon.Sprite = UIPrefabsManager.LoadSprite(config.IconPath);
        base.SetUp(config);
    }
}
