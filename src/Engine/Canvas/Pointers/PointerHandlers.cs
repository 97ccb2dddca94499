namespace Engine;

// The interfaces for receiving pointer events. An event bubbles up from the hit object to the first object with an enabled
// component that handles it.

public interface IPointerDown
{
    void OnPointerDown(PointerEvent e);
}

/// <summary>Sent to the object that received Down, wherever the pointer is released.</summary>
public interface IPointerUp
{
    void OnPointerUp(PointerEvent e);
}

public interface IPointerClick
{
    void OnPointerClick(PointerEvent e);
}

/// <summary>Sent to the hit object and all its ancestors.</summary>
public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent e);
}

public interface IPointerExit
{
    void OnPointerExit(PointerEvent e);
}

/// <summary>Sent when a draggable object is pressed, before any drag begins.</summary>
public interface IDragReady
{
    void OnDragReady(PointerEvent e);
}

public interface IBeginDrag
{
    void OnBeginDrag(PointerEvent e);
}

public interface IDrag
{
    void OnDrag(PointerEvent e);
}

public interface IEndDrag
{
    void OnEndDrag(PointerEvent e);
}

public interface IWheel
{
    void OnWheel(PointerEvent e);
}
