using System.Numerics;

namespace Engine;

/// <summary>Something that a canvas draws. A subclass writes its own vertices.</summary>
[NeedsRect]
public abstract class Graphic : Component
{
    private UIMesh? mesh;
    private Material? ownMaterial;
    private Area filledArea;
    private Area bounds;
    private Area? boundsArea;
    private float filledScale;
    private int filledSpriteVersion = -1;

    public Color Color { get; set => SetAndRedraw(ref field, value); } = Color.White;

    /// <summary>The opacity of <see cref="Color"/>, for clips that fade.</summary>
    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>How it becomes pixels, where the usual way won't do; common to all that use it. What its mesh names itself wins.</summary>
    public Material? SharedMaterial
    {
        get;
        set
        {
            ownMaterial = null;
            SetAndRedraw(ref field, value);
        }
    }

    /// <summary>Whether pointers stop at it.</summary>
    public bool HitTarget { get; set; }

    /// <summary>The next graphic on the same object.</summary>
    internal Graphic? Next { get; private set; }

    /// <summary>What it wrote last, in the space of its rectangle.</summary>
    internal UIMesh Mesh => mesh ??= new();

    /// <summary>Is drawn before the other graphics of its object.</summary>
    internal virtual bool DrawsFirst => false;

    /// <summary>Lays each corner on a whole window pixel, rather than moving it all as one.</summary>
    internal virtual bool SnapsCorners => false;

    internal Material? Material => ownMaterial ?? SharedMaterial;

    /// <summary>Its material as its own, which it becomes with the first call.</summary>
    public Material OwnMaterial()
    {
        if (ownMaterial is not null)
            return ownMaterial;
        Redraw();
        return ownMaterial = (SharedMaterial ?? Material.UI).Copy();
    }

    /// <summary>Asks for new vertices before the next picture.</summary>
    public void Redraw()
    {
        filledSpriteVersion = -1;
        boundsArea = null;
        Object?.Rect?.Tree?.Change(CanvasChanges.Appearance);
    }

    /// <summary>Writes the vertices.</summary>
    /// <param name="mesh">Empty. Its space is the rectangle's, whose zero is the pivot.</param>
    /// <param name="area">The rectangle.</param>
    /// <param name="pixelsPerUnit">Window pixels a unit, for what should be sharp.</param>
    protected abstract void BuildMesh(UIMesh mesh, in Area area, float pixelsPerUnit);

    /// <summary>Whether a pointer at that point of the rectangle's space touches it.</summary>
    protected internal virtual bool IsHit(Vector2 point, in Area area) => area.Contains(point);

    /// <summary>The farthest that it may draw; what lies outside a clip isn't filled at all.</summary>
    internal virtual Area MaxBounds(in Area area) => area;

    protected override void OnEnable()
    {
        Rect.Graphics = InsertInto(Rect.Graphics);
        Rect.Tree?.Change(CanvasChanges.Hierarchy);
        Rect.PreferredSizeChanged();
    }

    protected override void OnDisable()
    {
        Rect.Graphics = RemoveFrom(Rect.Graphics);
        Next = null;
        Rect.Tree?.Change(CanvasChanges.Hierarchy);
        Rect.PreferredSizeChanged();
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var graphic = (Graphic)copy;
        (graphic.Color, graphic.SharedMaterial, graphic.HitTarget) = (Color, SharedMaterial, HitTarget);
    }

    /// <summary>For settings that change only the looks.</summary>
    protected void SetAndRedraw<T>(ref T stored, T value)
    {
        if (Setting.Change(ref stored, value))
            Redraw();
    }

    /// <summary>For settings that also change the size it wants.</summary>
    protected void SetAndResize<T>(ref T stored, T value)
    {
        if (Setting.Change(ref stored, value))
            InvalidateSize();
    }

    /// <summary>It looks different and wants another size.</summary>
    protected void InvalidateSize()
    {
        Redraw();
        Object?.Rect?.PreferredSizeChanged();
    }

    /// <summary>The mesh for that area and scale, filled again only if something changed.</summary>
    internal UIMesh GetMesh(in Area area, float pixelsPerUnit)
    {
        if (filledSpriteVersion == SpriteCache.Version && filledArea == area && filledScale == pixelsPerUnit)
            return Mesh;
        (filledSpriteVersion, filledArea, filledScale) = (SpriteCache.Version, area, pixelsPerUnit);
        Mesh.Clear();
        try
        {
            BuildMesh(Mesh, area, pixelsPerUnit);
        }
        catch (Exception error)
        {
            Log.Error($"{this}: drawing failed", error);
        }
        // What is empty still waits for its picture.
        (bounds, boundsArea) = (Area.Empty, Mesh.VertexCount > 0 ? area : null);
        foreach (ref readonly var vertex in Mesh.Vertices)
            bounds = bounds.Include(new Vector2(vertex.Position.X, vertex.Position.Y));
        return Mesh;
    }

    /// <summary>Round all that it wrote; before that, round all that it may write.</summary>
    internal ref readonly Area Bounds(in Area area)
    {
        if (boundsArea != area)
            (bounds, boundsArea) = (MaxBounds(area), area);
        return ref bounds;
    }

    // In the order of the components, however they were switched on.
    private Graphic InsertInto(Graphic? first)
    {
        if (first is null || ComesBefore(first))
        {
            Next = first;
            return this;
        }
        first.Next = InsertInto(first.Next);
        return first;
    }

    private bool ComesBefore(Graphic other) => DrawsFirst == other.DrawsFirst
        ? Object.Components.IndexOf(this) < Object.Components.IndexOf(other)
        : DrawsFirst;

    private Graphic? RemoveFrom(Graphic? first)
    {
        if (first is null || first == this)
            return Next;
        first.Next = RemoveFrom(first.Next);
        return first;
    }
}
