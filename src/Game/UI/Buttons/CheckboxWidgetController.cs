using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A box that shows a mark or not.</summary>
public class CheckboxWidgetController : Component
{
    [Stored] private SceneObject? _CheckedMark = null;

    /// <summary>False also while the player can't see the mark.</summary>
    public bool Checked => _CheckedMark.Live()?.ActiveInTree == true;

    public void SetCheck(bool isChecked)
    {
        if (_CheckedMark.Live() is { } mark)
            mark.Active = isChecked;
    }
}
