namespace Engine;

/// <summary>A stretch of graphics that are drawn one after another, with nothing of another canvas between them.</summary>
internal sealed class CanvasRun(CanvasTree tree) : IDrawn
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

    /// <summary>Particles and models in a canvas take its sort order and no distance: they come after all runs that have it.</summary>
    public DrawPlace? PlaceFor(Camera? camera) =>
        Tree.Canvas.Camera == camera ? new(DrawStage.Canvas, SortOrder, 1f / (Number + 1)) : null;

    public void Draw(Camera? camera)
    {
        Tree.Fill();
        if (Tree.Canvas.ToClip() is { } toClip)
            Painter.Draw(Mesh, toClip, null);
    }
}
