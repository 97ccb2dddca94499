using Engine;

namespace Brask.Sarvik.UI;

/// <summary>One option in the open list of a <see cref="DropdownController"/>.</summary>
public sealed class TopBarDropDownButton : Component
{
    [Stored] private Button? _Toggle = null;
    [Stored] private SceneObject? _LockedMarker = null;

    public void SetButtonLocked(bool locked)
    {
        _Toggle?.Interactable = !locked;
        _LockedMarker.SafeSetActive(locked);
    }
}
