using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The graphics below a root canvas, in draw order. It is updated only after changes, so an idle canvas costs a few
/// comparisons per frame.
/// </summary>
internal sealed partial class CanvasTree(Canvas canvas, UIRect root)
{
    // Layout may invalidate layout, and building meshes may move atlas slots. Both converge quickly or never.
    private const int MAX_ITERATIONS = 3;

    private readonly List<CanvasEntry> entries = [];
    private readonly List<CanvasRun> runs = [];
    private CanvasChanges changes = CanvasChanges.All;
    private int picturesVersion = -1;

    public Canvas Canvas { get; } = canvas;
    public UIRect Root { get; } = root;

    public ReadOnlySpan<CanvasEntry> Entries => CollectionsMarshal.AsSpan(entries);
    public ReadOnlySpan<CanvasRun> Runs => CollectionsMarshal.AsSpan(runs)[..usedRuns];

    public void Change(CanvasChanges change) => changes |= change;

    /// <summary>Updates layout, transforms, order and inherited state for drawing and hit testing.</summary>
    public void Collect()
    {
        for (int go = 0; go < MAX_ITERATIONS && Take(CanvasChanges.Layout); go++)
            LayoutPass.Update(Root);
        if (Take(CanvasChanges.Hierarchy))
            Walk();
        else
            ApplyShifts();
    }

    /// <summary>Rebuilds the dirty meshes.</summary>
    public void Fill()
    {
        Collect();
        for (int go = 0; go < MAX_ITERATIONS && (Take(CanvasChanges.Appearance) || picturesVersion != SpriteCache.Version); go++)
        {
            picturesVersion = SpriteCache.Version;
            foreach (var run in Runs)
                Batcher.Fill(run, Entries.Slice(run.First, run.Count));
        }
    }

    private bool Take(CanvasChanges change)
    {
        bool had = (changes & change) != 0;
        changes &= ~change;
        return had;
    }
}
