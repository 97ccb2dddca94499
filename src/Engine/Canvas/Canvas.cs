using System.Numerics;

namespace Engine;

/// <summary>
/// Draws the graphics below it, later siblings on top. The outermost canvas is a real rectangle in the world: it fills
/// the view of its camera, or the window when it has none. One within another only changes the order.
/// Switched off, the outermost canvas hides all below it.
/// </summary>
[NeedsRect]
public sealed partial class Canvas : Component
{
    public Camera? Camera
    {
        get => field.Live();
        set
        {
            field = value;
            Canvases.OrderChanged();
        }
    }

    /// <summary>Stands where its transform puts it; the camera is the one that looks at it.</summary>
    public bool InWorld
    {
        get;
        set
        {
            field = value;
            Tree?.Change(CanvasChanges.All);
        }
    }

    /// <summary>The window size for which one unit is one pixel.</summary>
    public Vector2 ReferenceSize { get; set; } = new(1280, 720);

    /// <summary>0 keeps the reference's width in view, 1 its height.</summary>
    public float Match { get; set; } = 1;

    /// <summary>How far it stands in front of its camera.</summary>
    public float PlaneDistance { get; set; } = 100;

    /// <summary>Canvases with a higher one are drawn later. Below another canvas it counts only with <see cref="OverrideSorting"/>.</summary>
    public int SortOrder
    {
        get;
        set
        {
            field = value;
            Rect.Tree?.Change(CanvasChanges.Hierarchy);
        }
    }

    /// <summary>Leaves its place in the order of the canvas above for one of its own.</summary>
    public bool OverrideSorting
    {
        get;
        set
        {
            field = value;
            Rect.Tree?.Change(CanvasChanges.Hierarchy);
        }
    }

    /// <summary>In UI units.</summary>
    public Vector2 Size => Rect.Size;

    /// <summary>Window pixels in one UI unit.</summary>
    public float PixelsPerUnit { get; private set; } = 1;

    /// <summary>What it draws; only the outermost canvas has it.</summary>
    internal CanvasTree? Tree { get; private set; }

    /// <summary>Arranges a rectangle and all below it at once, rather than before the next picture.</summary>
    public static void LayoutNow(UIRect rect) => LayoutPass.Update(rect);

    // Known while it is switched off too: the canvases below it don't turn into outermost ones then.
    protected override void OnCreate() => Rect.Canvas = this;

    protected override void OnDestroy() => Rect.Canvas = null;

    protected override void OnEnable()
    {
        Rect.Tree?.Change(CanvasChanges.Hierarchy);
        Canvases.Add(this);
    }

    protected override void OnDisable()
    {
        Rect.Tree?.Change(CanvasChanges.Hierarchy);
        Tree = null;
        Canvases.Remove(this);
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var canvas = (Canvas)copy;
        canvas.Camera = copier.Find(Camera!);
        (canvas.InWorld, canvas.ReferenceSize, canvas.Match) = (InWorld, ReferenceSize, Match);
        (canvas.PlaneDistance, canvas.SortOrder, canvas.OverrideSorting) = (PlaneDistance, SortOrder, OverrideSorting);
    }

    /// <summary>Takes or gives up the part of the outermost canvas, as those above come and go.</summary>
    internal void UpdateRootRole()
    {
        var above = Rect.ParentRect;
        while (above is not null && above.Canvas is null)
            above = above.ParentRect;
        if (above is null == Tree is not null)
            return;
        Tree = above is null ? new(this, Rect) : null;
        Canvases.OrderChanged();
    }
}
