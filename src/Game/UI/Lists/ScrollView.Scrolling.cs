using Engine;

namespace Brask.Sarvik.UI;

// Scrolling by itself.
public sealed partial class ScrollView
{
    /// <param name="immediate">It jumps there; else it moves, and the player can't scroll meanwhile.</param>
    public void ScrollToIndex(int index, bool immediate) => WhenLaidOut(() => ScrollToLine(index, immediate));

    private void ScrollToLine(int index, bool immediate)
    {
        int count = Delegate.Live()?.CellCount() ?? 0;
        if (count < 2 || LineCount < 1 || count < LineCount)
            return;
        int lines = count / LineCount;
        int line = Math.Clamp(index, 0, count - 1) / LineCount;
        // The lower half of the list shows the end of the line, the upper half its start.
        float part = Math.Min(1, (line + (line > lines / 2 ? 1f : 0)) / lines);
        float target = PagedScrollView ? _pagePoints[GetPageOf(index)] : Direction == ScrollDirection.Vertical ? 1 - part : part;
        if (!immediate)
        {
            _snap.Start(Along, target, blocksHand: true);
            return;
        }
        ScrollArea.StopMoving();
        var position = ScrollArea.Normalized;
        position[Along] = target;
        ScrollArea.Normalized = position;
    }
}
