using System.Numerics;

namespace Engine;

/// <summary>The base class of everything a canvas draws. Subclasses build their own mesh.</summary>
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

    /// <summary>An optional material, shared with other graphics. A material set on the mesh itself takes precedence.</summary>
    public Material? SharedMaterial
    {
        get;
        set
        {
            ownMaterial = null;
            SetAndRedraw(ref field, value);
        }
    }

    /// <summary>Whether it receives and blocks pointer events.</summary>
    public bool HitTarget { get; set; }

    /// <summary>The next graphic on the same object.</summary>
    internal Graphic? Next { get; private set; }

    /// <summary>The last mesh built, in the rectangle's space.</summary>
    internal UIMesh Mesh => mesh ??= new();

    /// <summary>Is drawn before the other graphics of its object.</summary>
    internal virtual bool DrawsFirst => false;

    /// <summary>Snaps each vertex to a window pixel, instead of only the origin.</summary>
    internal virtual bool SnapsCorners => false;

    internal Material? Material => ownMaterial ?? SharedMaterial;

    /// <summary>Returns this graphic's private material, copying the shared one on the first call.</summary>
    public Material OwnMaterial()
    {
        if (ownMaterial is not null)
            return ownMaterial;
        Redraw();
        return ownMaterial = (SharedMaterial ?? Material.UI).Copy();
    }

    /// <summary>Marks the mesh for rebuilding before the next draw.</summary>
    public void Redraw()
    {
        filledSpriteVersion = -1;
        boundsArea = null;
        Object?.Rect?.Tree?.Change(CanvasChanges.Appearance);
    }

    /// <summary>Writes the vertices.</summary>
    /// <param name="mesh">An empty mesh in the rectangle's space, with the origin at the pivot.</param>
    /// <param name="area">The rectangle.</param>
    /// <param name="pixelsPerUnit">Window pixels per unit, for sharp rasterization.</param>
    protected abstract void BuildMesh(UIMesh mesh, in Area area, float pixelsPerUnit);

    /// <summary>Whether a point in the rectangle's space hits the graphic.</summary>
    protected internal virtual bool IsHit(Vector2 point, in Area area) => area.Contains(point);

    /// <summary>Conservative bounds. The mesh isn't built if they lie outside the clip.</summary>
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
        graphic.Color = Color;
        graphic.SharedMaterial = SharedMaterial;
        graphic.HitTarget = HitTarget;
    }

    /// <summary>Sets a field that affects only the appearance.</summary>
    protected void SetAndRedraw<T>(ref T stored, T value)
    {
        if (Setting.Change(ref stored, value))
            Redraw();
    }

    /// <summary>Sets a field that also affects the preferred size.</summary>
    protected void SetAndResize<T>(ref T stored, T value)
    {
        if (Setting.Change(ref stored, value))
            InvalidateSize();
    }

    /// <summary>Marks the mesh and the layout as dirty.</summary>
    protected void InvalidateSize()
    {
        Redraw();
        Object?.Rect?.PreferredSizeChanged();
    }

    /// <summary>Returns the mesh for that area and scale, rebuilding it if needed.</summary>
    internal UIMesh GetMesh(in Area area, float pixelsPerUnit)
    {
        if (filledSpriteVersion == SpriteCache.Version && filledArea == area && filledScale == pixelsPerUnit)
            return Mesh;
        filledSpriteVersion = SpriteCache.Version;
        filledArea = area;
        filledScale = pixelsPerUnit;
        Mesh.Clear();
        try
        {
            BuildMesh(Mesh, area, pixelsPerUnit);
        }
        catch (Exception error)
        {
            Log.Error($"{this}: drawing failed", error);
        }
        // An empty mesh is still waiting for its texture.
        (bounds, boundsArea) = (Area.Empty, Mesh.VertexCount > 0 ? area : null);
        foreach (ref readonly var vertex in Mesh.Vertices)
            bounds = bounds.Include(new Vector2(vertex.Position.X, vertex.Position.Y));
        return Mesh;
    }

    /// <summary>The bounds of the mesh, or the conservative bounds until it is built.</summary>
    internal ref readonly Area Bounds(in Area area)
    {
        if (boundsArea != area)
            (bounds, boundsArea) = (MaxBounds(area), area);
        return ref bounds;
    }

    // Keeps the list in component order, regardless of the order of enabling.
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
