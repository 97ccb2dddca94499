namespace Engine;

/// <summary>A stretch of graphics that are drawn one after another, with nothing of another canvas between them.</summary>
internal sealed class CanvasRun(CanvasTree tree)
{
    public CanvasTree Tree { get; } = tree;
    public UIMesh Mesh { get; } = new();

    /// <summary>The nearest canvas above its graphics.</summary>
    public Canvas Canvas = null!;

    public int SortOrder;

    /// <summary>Its entries in the tree's list.</summary>
    public int First, Count;
}
