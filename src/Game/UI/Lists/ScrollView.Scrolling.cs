using Engine;

namespace Brask.Sarvik.UI;

// Programmatic scrolling.
public sealed partial class ScrollView
{
    /// <param name="immediate">Jumps there. Otherwise it animates and blocks the player's scrolling meanwhile.</param>
    public void ScrollToIndex(int index, bool immediate) => WhenLaidOut(() => ScrollToLine(index, immediate));

    /// <summary>How far it is scrolled, from 0 to 1. For a vertical list 1 is the top.</summary>
    public float GetPosition() => ScrollArea.Normalized[Along];

    /// <summary>Jumps there, once it is laid out.</summary>
    public void SetPosition(float position) => WhenLaidOut(() => JumpTo(position));

    private void ScrollToLine(int index, bool immediate)
    {
        int count = Delegate.Live()?.CellCount() ?? 0;
        if (count < 2 || CellsPerLine < 1 || count < CellsPerLine)
            return;
        int lines = count / CellsPerLine;
        int line = Math.Clamp(index, 0, count - 1) / CellsPerLine;
        // The lower half of the list shows the end of the line, the upper half its start.
        float part = Math.Min(1, (line + (line > lines / 2 ? 1f : 0)) / lines);
        float target = PagedScrollView ? _pagePoints[GetPageOf(index)] : Direction == ScrollDirection.Vertical ? 1 - part : part;
        if (immediate)
            JumpTo(target);
        else
            _snap.Start(Along, target, blocksInput: true);
    }

    private void JumpTo(float target)
    {
        ScrollArea.StopMoving();
        var position = ScrollArea.Normalized;
        position[Along] = target;
        ScrollArea.Normalized = position;
    }
}
