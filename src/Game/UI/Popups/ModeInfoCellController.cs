/*
 * Shows one localized text and, if the config names one, a picture above which no further state is
 * kept; a null config changes nothing.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>One paragraph of the <see cref="ModeInfoPopupController"/>, with an optional picture.</summary>
public sealed class ModeInfoCellController : UIComponentBase
{
    public sealed class Config
    {
        public string? ImagePath;

        /// <summary>A text id.</summary>
        public string DescriptionText = "";
    }

    [Stored] private Image? _Image = null;
    [Stored] private Label _DescriptionText = null!;

    public void Init(Config? config)
    {
        if (config == null)
            return;
        _Image?.Sprite = string.IsNullOrEmpty(config.ImagePath) ? null : UIPrefabsManager.LoadSprite(config.ImagePath);
        // Goes by the loaded sprite, not by the path, so a picture that could not be loaded hides
        // the image as well.
        _Image.SafeSetActive(_Image?.Sprite != null);
        _DescriptionText.TextKey = config.DescriptionText;
    }
}
