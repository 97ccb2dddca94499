using System.Numerics;

namespace Engine;

// Canvas state cached on each rectangle, so that traversals need no lookups.
public sealed partial class UIRect
{
    /// <summary>The tree that last visited it. It may be stale below inactive objects, which is harmless.</summary>
    internal CanvasTree? Tree;

    internal WalkedRect Walked;

    internal Canvas? Canvas;

    /// <summary>The head of the linked list of its object's graphics.</summary>
    internal Graphic? Graphics;

    internal OpacityGroup? Opacity;
    internal ClipRect? Clip;
    internal LayoutGroup? Group;
    internal SizeFitter? Fitter;
    internal AspectFitter? Aspect;

    /// <summary>The size for which its layout last ran.</summary>
    internal Vector2 ArrangedSize;

    /// <summary>Something that its layout depends on has changed.</summary>
    internal bool IsLayoutDirty = true;

    internal bool HasLayout => Group is not null || Fitter is not null || Aspect is not null;

    /// <summary>Marks its layout and the ancestor groups as dirty.</summary>
    internal void LayoutChanged()
    {
        if (LayoutPass.IsRunning)
            return;
        IsLayoutDirty = true;
        for (var at = ParentRect; at?.Group is not null; at = at.ParentRect)
            at.IsLayoutDirty = true;
        Tree?.Change(CanvasChanges.Layout);
    }

    /// <summary>Marks its fitter and the parent group as dirty.</summary>
    internal void PreferredSizeChanged()
    {
        if (Fitter is not null || ParentRect?.Group is not null)
            LayoutChanged();
    }

    // Moving the root in the world changes nothing inside the canvas.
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
