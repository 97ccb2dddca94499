/*
 * Logs pointer events as the object's name and a word, in one static list that all three
 * components share, so events of different objects stay in order. A test picks a component by the
 * interfaces it implements, since these decide which events an object handles.
 */
namespace Engine.Tests;

/// <summary>Writes down the pointer events that reach its object.</summary>
public class Ear : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
{
    public static readonly List<string> Heard = [];

    /// <summary>
    /// Empties the list as it reads it, so the next call returns just what came since.
    /// </summary>
    public static string Taken()
    {
        string all = string.Join(", ", Heard);
        Heard.Clear();
        return all;
    }

    public void OnPointerDown(PointerEvent e) => Write("down");
    public void OnPointerUp(PointerEvent e) => Write("up");
    public void OnPointerClick(PointerEvent e) => Write("click");
    public void OnPointerEnter(PointerEvent e) => Write("enter");
    public void OnPointerExit(PointerEvent e) => Write("exit");

    protected void Write(string what) => Heard.Add($"{Object.Name} {what}");
}

/// <summary>Takes drags too.</summary>
public sealed class DragEar : Ear, IDragReady, IBeginDrag, IDrag, IEndDrag
{
    public void OnDragReady(PointerEvent e) => Write("ready");
    public void OnBeginDrag(PointerEvent e) => Write("begin");
    /// <summary>
    /// Logs the horizontal movement alone.
    /// </summary>
    public void OnDrag(PointerEvent e) => Write($"drag {e.Delta.X}");
    public void OnEndDrag(PointerEvent e) => Write("end");
}

/// <summary>Hears clicks alone.</summary>
public sealed class ClickEar : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => Ear.Heard.Add($"{Object.Name} click");
}
