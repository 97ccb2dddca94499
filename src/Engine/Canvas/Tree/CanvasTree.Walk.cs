/*
 * Rebuilds the tree's entries, runs and clips in one depth-first pass from the root. Walk resets
 * the counts, then Visit places each rectangle, folds its canvas, opacity and clip into a copy of
 * the inherited state, and passes that to its active children. Each rectangle also records which
 * entries and clips its subtree produced, so that ApplyShifts can later move them in place. Run
 * and clip objects stay in their lists for reuse, and usedRuns and usedClips mark the live part.
 */
using System.Numerics;

namespace Engine;

// The traversal that collects the graphics: parents first, later siblings on top.
internal sealed partial class CanvasTree
{
    private readonly List<ClipShape> clips = [];
    private int usedClips, usedRuns;

    // Unique across trees, so that a rectangle that moved to another canvas isn't mistaken for one of this tree.
    private int walk;
    private static int lastWalk;

    /// <summary>The state that a rectangle passes to its children.</summary>
    private struct InheritedState
    {
        public Matrix4x4 ToCanvas;
        public bool IsAxisAligned;
        public Vector2 Size, Pivot;
        public Canvas Canvas;
        public int SortOrder;
        public ClipShape? Clip;
        public float Opacity;
        public bool TakesHits;
    }

    private void Walk()
    {
        walk = ++lastWalk;
        int runsBefore = usedRuns;
        entries.Clear();
        // Pending shifts can be dropped, because Visit reads current positions and starts a fresh
        // record with IsShifted unset.
        shifted.Clear();
        (usedClips, usedRuns) = (0, 0);
        Visit(Root, new()
        {
            ToCanvas = Matrix4x4.Identity,
            IsAxisAligned = !Canvas.InWorld,
            Canvas = Canvas,
            SortOrder = Canvas.SortOrder,
            Opacity = 1,
            TakesHits = true,
        });
        // A different count means runs appeared or vanished; RunOf reports a changed sort order in
        // a reused run.
        if (usedRuns != runsBefore)
            Canvases.OrderChanged();
        changes |= CanvasChanges.Appearance;
    }

    private void Visit(UIRect rect, in InheritedState above)
    {
        rect.Tree = this;
        rect.Walked = new()
        {
            Walk = walk,
            FirstEntry = entries.Count,
            FirstClip = usedClips,
            IsParentAxisAligned = above.IsAxisAligned,
        };
        var here = above;
        Place(rect, above, ref here);
        if (rect.Canvas is { IsActive: true } canvas && rect != Root)
        {
            here.Canvas = canvas;
            here.SortOrder = canvas.OverrideSorting ? canvas.SortOrder : above.SortOrder;
            if (canvas.IgnoresClips)
                here.Clip = null;
        }
        if (rect.Opacity is { } group)
        {
            here.Opacity *= group.Alpha;
            here.TakesHits &= group.TakesHits;
        }
        // Runs before the rectangle's own clip is made, so that clip affects its children but not
        // its own graphics.
        for (var graphic = rect.Graphics; graphic is not null; graphic = graphic.Next)
            Add(graphic, here);
        if (rect.Clip is not null)
            here.Clip = NextClip(here);
        var children = rect.Object.Children;
        for (int i = 0; i < children.Count; i++)
            if (children[i] is { ActiveInTree: true, Rect: { } child })
                Visit(child, here);
        (rect.Walked.EndEntry, rect.Walked.EndClip) = (entries.Count, usedClips);
    }

    private void Place(UIRect rect, in InheritedState above, ref InheritedState here)
    {
        here.Pivot = rect.Pivot;
        if (rect == Root)
        {
            here.Size = rect.Size;
            return;
        }
        here.Size = rect.SizeIn(above.Size);
        // Kept so that Apply can compute a later offset. With parent size 200, parent pivot 0.5,
        // both anchors at 1 and position -10, x is 200 * (1 - 0.5) - 10 = 90.
        var position = rect.Walked.Position = rect.PlaceIn(above.Pivot, above.Size);
        if (rect.LocalScale == Vector3.One && rect.LocalRotation.IsIdentity)
        {
            here.ToCanvas.Translation = Vector3.Transform(position, above.ToCanvas);
            return;
        }
        var own = Matrix4x4.CreateScale(rect.LocalScale) * Matrix4x4.CreateFromQuaternion(rect.LocalRotation);
        own.Translation = position;
        here.ToCanvas = own * above.ToCanvas;
        // Descendants inherit this, so moving one of them requests a full walk instead of a shift.
        here.IsAxisAligned = false;
    }

    private void Add(Graphic graphic, in InheritedState here)
    {
        var run = RunOf(here);
        run.Count++;
        entries.Add(new()
        {
            Graphic = graphic,
            ToCanvas = here.ToCanvas,
            Area = new(-here.Pivot * here.Size, (Vector2.One - here.Pivot) * here.Size),
            Opacity = here.Opacity,
            Clip = here.Clip,
            TakesHits = here.TakesHits,
            IsAxisAligned = here.IsAxisAligned,
        });
    }

    private CanvasRun RunOf(in InheritedState here)
    {
        // Compares just the latest run, to keep draw order: graphics of canvas A, then nested B,
        // then A again make three runs.
        if (usedRuns > 0 && runs[usedRuns - 1].Canvas == here.Canvas)
            return runs[usedRuns - 1];
        if (usedRuns == runs.Count)
            runs.Add(new(this));
        var run = runs[usedRuns++];
        // Must precede the assignment below, since a reused run still holds the previous walk's
        // sort order.
        if (run.SortOrder != here.SortOrder)
            Canvases.OrderChanged();
        run.Canvas = here.Canvas;
        run.SortOrder = here.SortOrder;
        run.First = entries.Count;
        run.Count = 0;
        return run;
    }

    private ClipShape NextClip(in InheritedState here)
    {
        // Parents take their clip before their children, which gives the outer-first order that
        // Apply relies on.
        if (usedClips == clips.Count)
            clips.Add(new());
        var clip = clips[usedClips++];
        clip.Set(new(-here.Pivot * here.Size, (Vector2.One - here.Pivot) * here.Size), here.ToCanvas, here.Clip);
        return clip;
    }
}
