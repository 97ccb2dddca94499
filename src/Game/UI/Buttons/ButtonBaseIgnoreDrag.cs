using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A button that takes its press back with the first movement, and keeps the drag from whatever scrolls around it.</summary>
public class ButtonBaseIgnoreDrag : ButtonBaseController, IDrag
{
    public virtual void OnDrag(PointerEvent e) => CancelPress();
}
