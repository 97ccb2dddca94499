using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A button of a generated list, which chooses its background.</summary>
public sealed class ListButtonController : ButtonBaseController
{
    private const string DEFAULT_BACKGROUND = "Sarvik/CommonIcons/ButtonBase/button_base_default";

    [Stored] private Image? _ButtonBackground = null;

    /// <summary>An empty path leaves the background as it is, one without an image gives the default.</summary>
    public void SetButtonBackground(string? iconPath)
    {
        if (_ButtonBackground.Live() is not { } background || string.IsNullOrEmpty(iconPath))
            return;
        background.Sprite = UIPrefabsManager.LoadSprite(iconPath) ?? UIPrefabsManager.LoadSprite(DEFAULT_BACKGROUND);
        // Only the default is light.
        if (iconPath != DEFAULT_BACKGROUND)
            ButtonText?.Color = Palette.Get("cream");
    }
}
