using System.Numerics;

namespace Engine;

/// <summary>
/// The transform of a UI object: a rectangle attached to its parent by two anchors. Values are computed on reading and so
/// are always current, except where a layout group or fitter has yet to run.
/// </summary>
public sealed partial class UIRect : Transform
{
    private static readonly Vector2 middle = new(0.5f);

    private Vector2 anchorMin = middle, anchorMax = middle, pivot = middle, position, sizeDelta = new(100);
    private float depth;

    internal UIRect(SceneObject owner) : base(owner)
    {
    }

    /// <summary>The anchor of the lower left corner, as a fraction of the parent.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Set(value, anchorMax, position, sizeDelta);
    }

    /// <summary>The anchor of the upper right corner, as a fraction of the parent.</summary>
    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Set(anchorMin, value, position, sizeDelta);
    }

    /// <summary>The point that <see cref="Position"/> places, and the centre of rotation and scaling.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            if (pivot == value || Object.Destroyed)
                return;
            pivot = value;
            OnLocalChanged();
        }
    }

    /// <summary>The pivot's offset from its reference point between the anchors.</summary>
    public Vector2 Position
    {
        get => position;
        set => Set(anchorMin, anchorMax, value, sizeDelta);
    }

    /// <summary>The size minus the distance between the anchors. If the anchors coincide, it is the size.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Set(anchorMin, anchorMax, position, value);
    }

    public Vector2 Size => SizeIn(ParentSize);

    /// <summary>The size of the parent rectangle, or zero without one.</summary>
    public Vector2 ParentSize => ParentRect?.Size ?? Vector2.Zero;

    /// <summary>The rectangle in its own space, with the origin at the pivot.</summary>
    public Area Area
    {
        get
        {
            var size = Size;
            return new(-pivot * size, (Vector2.One - pivot) * size);
        }
    }

    /// <summary>The pivot's position relative to the parent's pivot.</summary>
    public override Vector3 LocalPosition
    {
        get => ParentRect is { } above ? PlaceIn(above.pivot, above.Size) : new(position, depth);
        set
        {
            if (Object.Destroyed || LocalPosition == value)
                return;
            var shift = value - LocalPosition;
            (position, depth) = (position + new Vector2(shift.X, shift.Y), value.Z);
            Shifted();
        }
    }

    /// <summary>Its root canvas, or null if it isn't in an enabled one.</summary>
    internal Canvas? OutermostCanvas
    {
        get
        {
            for (var at = this; at is not null; at = at.ParentRect)
                if (at.Canvas is { Tree: not null } canvas)
                    return canvas;
            return null;
        }
    }

    internal UIRect? ParentRect => Object.Parent?.Rect;

    /// <summary>Lower left, upper left, upper right and lower right corner in the world.</summary>
    public void WorldCorners(Span<Vector3> corners)
    {
        var (min, max) = Area;
        corners[0] = PointToWorld(new(min, 0));
        corners[1] = PointToWorld(new(min.X, max.Y, 0));
        corners[2] = PointToWorld(new(max, 0));
        corners[3] = PointToWorld(new(max.X, min.Y, 0));
    }

    /// <summary>Projects a window point onto the rectangle's plane, in local space.</summary>
    /// <returns>False if the plane is seen edge-on, or the rectangle is in no canvas.</returns>
    public bool FromScreen(Vector2 screenPoint, out Vector2 point)
    {
        point = default;
        var canvas = OutermostCanvas;
        if (canvas?.RayThrough(screenPoint) is not { } ray)
            return false;
        var outer = canvas.Rect;
        var origin = PointToLocal(outer.PointToWorld(ray.Origin));
        var direction = VectorToLocal(outer.VectorToWorld(ray.Direction));
        if (direction.Z == 0)
            return false;
        var met = origin - direction * (origin.Z / direction.Z);
        point = new(met.X, met.Y);
        return true;
    }

    /// <summary>The window pixel at which a point of its own space is seen, or null if it is in no canvas.</summary>
    public Vector2? ToScreen(Vector2 point) => OutermostCanvas?.ToWindow(PointToWorld(new(point, 0)));

    /// <summary>The upright part of the window in which a part of its own space lies. Empty if it is in no canvas.</summary>
    public Area ToScreen(in Area part)
    {
        var area = Area.Empty;
        if (OutermostCanvas is not { } canvas)
            return area;
        foreach (var corner in (ReadOnlySpan<Vector2>)[part.Min, new(part.Min.X, part.Max.Y), part.Max, new(part.Max.X, part.Min.Y)])
            area = area.Include(canvas.ToWindow(PointToWorld(new(corner, 0))));
        return area;
    }

    /// <summary>Makes it cover its parent and follow the parent's size.</summary>
    public void StretchOverParent() => Set(Vector2.Zero, Vector2.One, Vector2.Zero, Vector2.Zero);

    /// <summary>Sets all values with a single invalidation.</summary>
    internal void Set(Vector2 anchorMin, Vector2 anchorMax, Vector2 position, Vector2 sizeDelta)
    {
        bool resized = anchorMin != this.anchorMin || anchorMax != this.anchorMax || sizeDelta != this.sizeDelta;
        if ((!resized && position == this.position) || Object.Destroyed)
            return;
        this.anchorMin = anchorMin;
        this.anchorMax = anchorMax;
        this.position = position;
        this.sizeDelta = sizeDelta;
        if (!resized)
        {
            Shifted();
            return;
        }
        InvalidateWorld();
        // Also for a root: its size moves everything that is anchored to it.
        Tree?.Change(CanvasChanges.Hierarchy);
        LayoutChanged();
    }

    /// <summary>Sets the size along one axis, regardless of the anchors.</summary>
    internal void SetLength(Axis axis, float length)
    {
        int i = (int)axis;
        var delta = sizeDelta;
        delta[i] = length - ParentSize[i] * (anchorMax[i] - anchorMin[i]);
        SizeDelta = delta;
    }

    internal Vector2 SizeIn(Vector2 parentSize) => parentSize * (anchorMax - anchorMin) + sizeDelta;

    internal Vector3 PlaceIn(Vector2 parentPivot, Vector2 parentSize) =>
        new(parentSize * (anchorMin + (anchorMax - anchorMin) * pivot - parentPivot) + position, depth);

    protected internal override void CopyTo(Transform copy)
    {
        base.CopyTo(copy);
        var rect = (UIRect)copy;
        rect.anchorMin = anchorMin;
        rect.anchorMax = anchorMax;
        rect.pivot = pivot;
        rect.position = position;
        rect.sizeDelta = sizeDelta;
        rect.depth = depth;
    }
}
