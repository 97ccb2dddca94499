/*
 * Turns pointer events into state that can be polled: the handlers set flags, which stay until the
 * next event or poll.
 */
namespace Engine;

/// <summary>Stores a click until it is polled.</summary>
internal sealed class DevPress : Component, IPointerDown, IPointerUp, IPointerClick
{
    private bool isClicked;

    public bool IsHeld { get; private set; }

    public bool TakeClick()
    {
        bool was = isClicked;
        // Each click is reported once; several between two polls count as one.
        isClicked = false;
        return was;
    }

    public void OnPointerDown(PointerEvent e) => IsHeld = true;

    public void OnPointerUp(PointerEvent e) => IsHeld = false;

    public void OnPointerClick(PointerEvent e) => isClicked = true;
}
