namespace Engine;

// What the canvas keeps at each rectangle, so that its walks need no look-ups.
public sealed partial class UIRect
{
    /// <summary>The canvas that last saw it; stale below switched-off objects, which is harmless.</summary>
    internal CanvasTree? Tree;

    internal WalkedRect Walked;

    internal Canvas? Canvas;

    /// <summary>The first graphic of its object; the others follow in a chain.</summary>
    internal Graphic? Graphics;

    internal OpacityGroup? Opacity;
    internal ClipRect? Clip;
    internal LayoutGroup? Group;
    internal SizeFitter? Fitter;
    internal AspectFitter? Aspect;

    /// <summary>The size for which its layout last ran.</summary>
    internal System.Numerics.Vector2 ArrangedSize;

    /// <summary>Something that its layout depends on has changed.</summary>
    internal bool IsLayoutDirty = true;

    internal bool HasLayout => Group is not null || Fitter is not null || Aspect is not null;

    /// <summary>What it wants, or how it arranges its children, has changed: it and the groups above run again.</summary>
    internal void LayoutChanged()
    {
        if (LayoutPass.IsRunning)
            return;
        IsLayoutDirty = true;
        for (var at = ParentRect; at?.Group is not null; at = at.ParentRect)
            at.IsLayoutDirty = true;
        Tree?.Change(CanvasChanges.Layout);
    }

    /// <summary>Its components want another size: only a fitter or the group above cares.</summary>
    internal void PreferredSizeChanged()
    {
        if (Fitter is not null || ParentRect?.Group is not null)
            LayoutChanged();
    }

    // Where the canvas itself stands in the world makes no difference within it: the root is passed over.
    protected internal override void OnLocalChanged()
    {
        InvalidateWorld();
        if (Tree is not null && Tree.Root != this)
            Tree.Change(CanvasChanges.Hierarchy);
    }

    private void Shifted()
    {
        InvalidateWorld();
        if (Tree is not null && Tree.Root != this)
            Tree.Shift(this);
    }

    protected internal override void ParentChanged()
    {
        base.ParentChanged();
        LayoutChanged();
    }

    protected internal override void ChildrenChanged()
    {
        Tree?.Change(CanvasChanges.Hierarchy);
        LayoutChanged();
    }
}
