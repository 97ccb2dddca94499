/*
 * Paints one colour on an image and shows the selection twice, by the button's state and by a
 * separate mark, which ShowSelected keeps in step.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A colour to choose.</summary>
public sealed class PresetColorButton : ButtonBaseController
{
    [Stored] private Image _ColorImage = null!;
    [Stored] private SceneObject _SelectedMark = null!;

    /// <summary>The colour that it offers.</summary>
    public new void SetColor(Color color) => _ColorImage.Color = color;

    public void ShowSelected(bool isSelected)
    {
        SetState(isSelected ? ButtonState.SELECTED : ButtonState.ACTIVE);
        _SelectedMark.Active = isSelected;
    }
}
