using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Something that a new level has unlocked.</summary>
public sealed class RoomUnlockWidget : UIComponentBase
{
    [Stored] private Label _UnlockName = null!;
    [Stored] private Label _UnlockDescription = null!;
    [Stored] private Image? _Image = null;

    /// <param name="nameId">A text id, as is the description's.</param>
    public void Init(string nameId, string descriptionId, Sprite? icon = null)
    {
        _UnlockName.Text = LocalizeText(nameId);
        _UnlockDescription.Text = LocalizeText(descriptionId);
        _Image?.Sprite = icon;
    }
}
