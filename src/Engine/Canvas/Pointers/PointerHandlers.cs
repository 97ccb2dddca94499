namespace Engine;

// What a component implements to hear of pointers. Each kind of event goes to the nearest object, from the one that was
// hit upwards, with a switched-on component that handles that kind.

public interface IPointerDown
{
    void OnPointerDown(PointerEvent e);
}

/// <summary>Goes to whoever took Down, wherever the pointer is let go.</summary>
public interface IPointerUp
{
    void OnPointerUp(PointerEvent e);
}

public interface IPointerClick
{
    void OnPointerClick(PointerEvent e);
}

/// <summary>For the object that was hit and all above it.</summary>
public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent e);
}

public interface IPointerExit
{
    void OnPointerExit(PointerEvent e);
}

/// <summary>Pressed on something that a drag may move.</summary>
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
