/*
 * Logs pointer events as the object's name and a word, in one static list that all three
 * components share, so a test can compare the order across objects. The components differ in the
 * interfaces they implement, and with these in the events that their objects handle.
 */
namespace Engine.Tests;

/// <summary>Writes down the pointer events that reach its object.</summary>
public class PointerRecorder : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
{
    /// <summary>
    /// Static, so it outlives a test; clear it before a new one starts.
    /// </summary>
    public static readonly List<string> Events = [];

    /// <summary>
    /// Empties the list as it reads it, so the next call returns just what came since.
    /// </summary>
    public static string TakeEvents()
    {
        string all = string.Join(", ", Events);
        Events.Clear();
        return all;
    }

    public void OnPointerDown(PointerEvent e) => Write("down");
    public void OnPointerUp(PointerEvent e) => Write("up");
    public void OnPointerClick(PointerEvent e) => Write("click");
    public void OnPointerEnter(PointerEvent e) => Write("enter");
    public void OnPointerExit(PointerEvent e) => Write("exit");

    protected void Write(string what) => Events.Add($"{Object.Name} {what}");
}

/// <summary>Writes down drags too.</summary>
public sealed class DragRecorder : PointerRecorder, IDragReady, IBeginDrag, IDrag, IEndDrag
{
    public void OnDragReady(PointerEvent e) => Write("ready");
    public void OnBeginDrag(PointerEvent e) => Write("begin");
    /// <summary>
    /// The movement since the last event, horizontal part alone.
    /// </summary>
    public void OnDrag(PointerEvent e) => Write($"drag {e.Delta.X}");
    public void OnEndDrag(PointerEvent e) => Write("end");
}

/// <summary>Writes down clicks only.</summary>
public sealed class ClickRecorder : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => PointerRecorder.Events.Add($"{Object.Name} click");
}
