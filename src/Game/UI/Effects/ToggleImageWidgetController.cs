/*
 * Sets an image's sprite from a flag and keeps no record of that flag.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Swaps an image between two sprites.</summary>
public sealed class ToggleImageWidgetController : Component
{
    public Image? Image;
    public Sprite? ActiveSprite;
    public Sprite? InactiveSprite;

    public void Toggle(bool active)
    {
        // With either sprite missing the image keeps what it shows, instead of going blank in one
        // of the two states.
        if (ActiveSprite != null && InactiveSprite != null)
            Image?.Sprite = active ? ActiveSprite : InactiveSprite;
    }
}
