using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A button with an icon.</summary>
public sealed class TopBarGenericRoundButtonWidget : TopBarActionButton
{
    [Stored] private Image? _Image = null;

    /// <param name="icon">The name of a hero icon. Null or empty keeps the icon that is shown.</param>
    public void Init(Action? onClick, string? icon = null)
    {
        this.onClick = onClick;
        if (!string.IsNullOrEmpty(icon))
            SetIcon(icon);
    }

    public void SetIcon(string path) =>
        _Image?.Sprite = UIPrefabsManager.LoadSprite(Const.CHARACTER_ICONS_DIR + path) ?? UIPrefabsManager.LoadSprite(Const.CHARACTER_CARD_DEFAULT_ICON);

    public void SetButtonActive(bool active) => SetButtonState(active ? ButtonState.ACTIVE : ButtonState.DISABLED);
}
