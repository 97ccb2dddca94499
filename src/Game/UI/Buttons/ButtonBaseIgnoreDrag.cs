using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A button that cancels its press on any drag, and keeps the drag from an enclosing scroll area.</summary>
public class ButtonBaseIgnoreDrag : ButtonBaseController, IDrag
{
    public virtual void OnDrag(PointerEvent e) => CancelPress();
}
