using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// All graphics below an outermost canvas, in drawing order. It is brought up to date only when something changed, so a
/// resting canvas costs a few comparisons a frame.
/// </summary>
internal sealed partial class CanvasTree(Canvas canvas, UIRect root)
{
    // Measuring may change what was measured, and drawing may move pictures drawn before. It settles at once or never.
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

    /// <summary>Brings layout, places, order and what is inherited up to date, for drawing and for hits.</summary>
    public void Collect()
    {
        for (int go = 0; go < MAX_ITERATIONS && Take(CanvasChanges.Layout); go++)
            LayoutPass.Update(Root);
        if (Take(CanvasChanges.Hierarchy))
            Walk();
        else
            ApplyShifts();
    }

    /// <summary>Makes the meshes right.</summary>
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
