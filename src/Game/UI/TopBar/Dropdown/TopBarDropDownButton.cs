using Engine;

namespace Brask.Sarvik.UI;

/// <summary>One option in the open list of a <see cref="DropdownController"/>.</summary>
public sealed class TopBarDropDownButton : Component
{
    [Stored] private Button? _Toggle = null;
    [Stored] private SceneObject? _LockedMarker = null;

    /// <param name="reason">Shown to a player who presses it all the same.</param>
    public void SetButtonLocked(bool locked, string reason = "")
    {
        _Toggle?.Interactable = !locked;
        Get<DisabledButtonReason>()?.Reason = reason;
        _LockedMarker.SafeSetActive(locked);
    }
}
