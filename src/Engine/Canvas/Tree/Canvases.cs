using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The enabled canvases and their draw order.</summary>
internal static class Canvases
{
    private static readonly List<Canvas> all = [];
    private static readonly List<CanvasRun> order = [];
    private static bool isOrdered;

    public static void Start()
    {
        FrameLoop.Add(FrameStep.Layout, Fill);
        // Update once more for late changes, before the first camera draws.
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

    /// <summary>Call when runs were added, removed or changed rank.</summary>
    public static void OrderChanged() => isOrdered = false;

    /// <summary>Updates the root canvases for changes of hierarchy, window and cameras.</summary>
    public static void Refresh()
    {
        foreach (var canvas in all)
        {
            canvas.UpdateRootRole();
            if (canvas.Tree is not null)
                canvas.FitView();
        }
    }

    /// <summary>All runs in draw order, with updated transforms.</summary>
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

    /// <summary>Builds meshes early, so that newly visible sprites start rasterizing before the frame waits for them.</summary>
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

    /// <summary>Finds the root canvas that contains an object and the sort order there; null outside canvases.</summary>
    public static (Canvas Outermost, int SortOrder)? FindEnclosing(SceneObject item)
    {
        Canvas? outermost = null;
        int? sortOrder = null;
        for (var at = item; at is not null; at = at.Parent)
        {
            if (at.Rect?.Canvas is not { } canvas)
                continue;
            outermost = canvas;
            if (canvas is { IsActive: true, OverrideSorting: true })
                sortOrder ??= canvas.SortOrder;
        }
        return outermost is null ? null : (outermost, sortOrder ?? outermost.SortOrder);
    }

    // Insert after runs of equal rank, to keep the order stable.
    private static void Insert(CanvasRun run)
    {
        int at = order.Count;
        while (at > 0 && Rank(order[at - 1]).CompareTo(Rank(run)) > 0)
            at--;
        order.Insert(at, run);
    }

    // A canvas without a camera is an overlay, drawn above all cameras.
    private static (int Depth, int SortOrder) Rank(CanvasRun run) =>
        (run.Tree.Canvas.Camera?.Depth ?? int.MaxValue, run.SortOrder);

    private static void Reset()
    {
        all.Clear();
        order.Clear();
        isOrdered = false;
    }
}
