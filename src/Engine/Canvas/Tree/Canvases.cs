using System.Runtime.InteropServices;

namespace Engine;

/// <summary>All canvases that are switched on, and the order in which they are drawn.</summary>
internal static class Canvases
{
    private static readonly List<Canvas> all = [];
    private static readonly List<CanvasRun> order = [];
    private static bool isOrdered;

    public static void Start()
    {
        FrameLoop.Add(FrameStep.Layout, Fill);
        // Once more for what has changed since: all is settled before the first camera looks.
        FrameLoop.Add(FrameStep.Draw, () => InOrder());
        EngineHost.OnReset(Reset);
    }

    public static void Add(Canvas canvas)
    {
        all.Add(canvas);
        Refresh();
    }

    public static void Remove(Canvas canvas)
    {
        all.Remove(canvas);
        OrderChanged();
        Refresh();
    }

    /// <summary>Runs came, went or changed their rank.</summary>
    public static void OrderChanged() => isOrdered = false;

    /// <summary>Brings outermost canvases in line with tree, window and cameras.</summary>
    public static void Refresh()
    {
        foreach (var canvas in all)
        {
            canvas.UpdateRootRole();
            if (canvas.Tree is not null)
                canvas.FitView();
        }
    }

    /// <summary>All that is drawn, the lowest first, with places up to date.</summary>
    public static ReadOnlySpan<CanvasRun> InOrder()
    {
        Refresh();
        foreach (var canvas in all)
            canvas.Tree?.Collect();
        if (!isOrdered)
            Sort();
        isOrdered = true;
        return CollectionsMarshal.AsSpan(order);
    }

    /// <summary>Already here, so that the pictures that come into view are on their way before the frame waits for them.</summary>
    private static void Fill()
    {
        foreach (var run in InOrder())
            run.Tree.Fill();
    }

    private static void Sort()
    {
        foreach (var run in order)
            Cameras.Remove(run);
        order.Clear();
        foreach (var canvas in all)
            if (canvas.Tree is { } tree)
                foreach (var run in tree.Runs)
                    Insert(run);
        for (int i = 0; i < order.Count; i++)
        {
            order[i].Number = i;
            Cameras.Add(order[i]);
        }
    }

    /// <summary>The outermost canvas that a thing of the world stands in, and the sort order that counts there; null outside of canvases.</summary>
    public static (Canvas Outermost, int SortOrder)? FindEnclosing(SceneObject thing)
    {
        Canvas? outermost = null;
        int? sortOrder = null;
        for (var at = thing; at is not null; at = at.Parent)
        {
            if (at.Rect?.Canvas is not { } canvas)
                continue;
            outermost = canvas;
            if (canvas is { IsActive: true, OverrideSorting: true })
                sortOrder ??= canvas.SortOrder;
        }
        return outermost is null ? null : (outermost, sortOrder ?? outermost.SortOrder);
    }

    // Behind all that have the same rank: what came first stays below.
    private static void Insert(CanvasRun run)
    {
        int at = order.Count;
        while (at > 0 && Rank(order[at - 1]).CompareTo(Rank(run)) > 0)
            at--;
        order.Insert(at, run);
    }

    // A canvas without a camera lies over the whole window, above all that cameras show.
    private static (int Depth, int SortOrder) Rank(CanvasRun run) =>
        (run.Tree.Canvas.Camera?.Depth ?? int.MaxValue, run.SortOrder);

    private static void Reset()
    {
        all.Clear();
        order.Clear();
        isOrdered = false;
    }
}
