using Engine;

namespace Brask.Sarvik.UI;

/// <summary>One option in the open list of a <see cref="DropdownController"/>.</summary>
public sealed class TopBarDropDownButton : Component, IPointerClick
{
    [Stored] private Button? _Toggle = null;
    [Stored] private SceneObject? _LockedMarker = null;

    private string lockReason = "";

    /// <param name="reason">Shown to a player who presses it all the same.</param>
    public void SetButtonLocked(bool locked, string reason = "")
    {
        lockReason = reason;
        _Toggle?.Interactable = !locked;
        _LockedMarker.SafeSetActive(locked);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (lockReason != "")
            GlobalCalloutsController.ShowInMiddle(lockReason);
    }
}
