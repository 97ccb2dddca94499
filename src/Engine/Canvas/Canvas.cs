using System.Numerics;

namespace Engine;

/// <summary>
/// Draws the graphics below it, later siblings on top. A root canvas is a rectangle in the world that fills its camera's
/// view, or the window if it has no camera; disabling it hides everything below. A nested canvas only changes the draw
/// order.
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

    /// <summary>Makes it a world-space canvas, placed by its transform and seen by its camera.</summary>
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

    /// <summary>0 scales to match the reference width, 1 to match the height.</summary>
    public float Match { get; set; } = 1;

    /// <summary>How far it stands in front of its camera.</summary>
    public float PlaneDistance { get; set; } = 100;

    /// <summary>Higher orders draw later. A nested canvas uses it only with <see cref="OverrideSorting"/>.</summary>
    public int SortOrder
    {
        get;
        set
        {
            field = value;
            Rect.Tree?.Change(CanvasChanges.Hierarchy);
        }
    }

    /// <summary>Sorts a nested canvas by its own order instead of its position in the hierarchy.</summary>
    public bool OverrideSorting
    {
        get;
        set
        {
            field = value;
            Rect.Tree?.Change(CanvasChanges.Hierarchy);
        }
    }

    /// <summary>Shows a nested canvas whole, whatever <see cref="ClipRect"/> is above it.</summary>
    public bool IgnoresClips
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

    /// <summary>The collected graphics. Only a root canvas has a tree.</summary>
    internal CanvasTree? Tree { get; private set; }

    /// <summary>Lays out a rectangle and its descendants now, instead of before the next draw.</summary>
    public static void LayoutNow(UIRect rect) => LayoutPass.Update(rect);

    // Registered even while disabled, so that the canvases below don't become roots.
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
        canvas.InWorld = InWorld;
        canvas.ReferenceSize = ReferenceSize;
        canvas.Match = Match;
        canvas.PlaneDistance = PlaneDistance;
        canvas.SortOrder = SortOrder;
        canvas.OverrideSorting = OverrideSorting;
        canvas.IgnoresClips = IgnoresClips;
    }

    /// <summary>Becomes or stops being a root canvas as ancestor canvases are added and removed.</summary>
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
