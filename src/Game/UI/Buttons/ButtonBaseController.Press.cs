using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

// Press handling. A press ends with a click, or is cancelled by leaving the button or dragging.
public partial class ButtonBaseController
{
    /// <summary>Whether a click on its middle would press it. It can be disabled, covered, faded out or out of view.</summary>
    public bool CanBeClicked() => Pointer.FindClickPoint(this) != null;

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (!CanInteract)
            return;
        _pointerIn = true;
        _downPos = e.Position / Screen.Size;
        PlayAnim(AnimIndex.DOWN);
        OnDownEvents.Raise();
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        if (!CanInteract)
            return;
        PlayAnim(AnimIndex.UP);
        OnUpEvents.Raise();
    }

    public override void OnPointerClick(PointerEvent e)
    {
        bool isClick = _pointerIn && CanInteract;
        _pointerIn = false;
        if (!isClick)
            return;
        PlayAudio();
        Click.Raise();
    }

    public override void OnPointerExit(PointerEvent e)
    {
        base.OnPointerExit(e);
        CancelPress();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!_pointerIn)
            return;
        var way = Vector2.Abs(Input.PointerPosition / Screen.Size - _downPos);
        if (way.X > _dragThreshold || way.Y > _dragThreshold)
            CancelPress();
    }

    /// <summary>Cancels the press, so that releasing doesn't click.</summary>
    protected void CancelPress()
    {
        if (!_pointerIn)
            return;
        _pointerIn = false;
        ShowReleased();
        PlayAnim(AnimIndex.UP);
    }
}
