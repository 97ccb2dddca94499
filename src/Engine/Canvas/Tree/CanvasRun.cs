namespace Engine;

/// <summary>A stretch of graphics that are drawn one after another, with nothing of another canvas between them.</summary>
internal sealed class CanvasRun(CanvasTree tree) : IDrawable
{
    public CanvasTree Tree { get; } = tree;
    public UIMesh Mesh { get; } = new();

    /// <summary>The nearest canvas above its graphics.</summary>
    public Canvas Canvas = null!;

    public int SortOrder;

    /// <summary>Its entries in the tree's list.</summary>
    public int First, Count;

    /// <summary>Its place among all runs of the same rank.</summary>
    public int Number;

    /// <summary>
    /// Of equal rank, canvases in the world come first, the farthest first of all, then the others in their order.
    /// Particles and models in a canvas take its sort order and no distance: they come after all runs that have it.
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
