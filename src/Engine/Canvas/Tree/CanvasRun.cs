namespace Engine;

/// <summary>Consecutive graphics that are drawn together, with no other canvas in between.</summary>
internal sealed class CanvasRun(CanvasTree tree) : IDrawable
{
    public CanvasTree Tree { get; } = tree;
    public UIMesh Mesh { get; } = new();

    /// <summary>The nearest canvas above its graphics.</summary>
    public Canvas Canvas = null!;

    public int SortOrder;

    /// <summary>Its range in the tree's entries.</summary>
    public int First, Count;

    /// <summary>Its index among the runs of equal rank.</summary>
    public int Number;

    /// <summary>
    /// At equal rank, world-space canvases draw first, back to front, then the others in order. Particles and models in a
    /// canvas draw after all runs of its sort order.
    /// </summary>
    public DrawSortKey? GetSortKey(Camera? camera)
    {
        var canvas = Tree.Canvas;
        if (canvas.Camera != camera)
            return null;
        return new(DrawStage.Canvas, SortOrder, canvas.InWorld ? 1 + canvas.CameraDistance : 1f / (Number + 1));
    }

    public void Draw(Camera? camera)
    {
        Tree.Fill();
        if (Tree.Canvas.ToClip() is { } toClip)
            Painter.Draw(Mesh, toClip);
    }
}
