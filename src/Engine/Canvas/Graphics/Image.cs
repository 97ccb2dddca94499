using System.Numerics;

namespace Engine;

/// <summary>Shows a sprite, or a plain colour without one.</summary>
public partial class Image : Graphic, IMeasurable
{
    public Image() => HitTarget = true;

    public Sprite? Sprite { get; set => SetAndResize(ref field, value); }

    public ImageKind Kind { get; set => SetAndResize(ref field, value); }

    /// <summary>Keeps the sprite's aspect ratio within the rectangle, shrinking towards the pivot.</summary>
    public bool KeepAspect { get; set => SetAndRedraw(ref field, value); }

    /// <summary>Keeps the sprite's aspect ratio and fills the rectangle: what is too wide or too high is left out on both sides. Only for simple images.</summary>
    public bool Cover { get; set => SetAndRedraw(ref field, value); }

    /// <summary>Mixes towards white, from 0 to 1.</summary>
    public float Shine { get; set => SetAndRedraw(ref field, value); }

    /// <summary>The scale of borders and tiles.</summary>
    public float SliceScale { get; set => SetAndResize(ref field, value); } = 1;

    /// <summary>How much of a filled image shows, from 0 to 1.</summary>
    public float Amount { get; set => SetAndRedraw(ref field, Math.Clamp(value, 0, 1)); } = 1;

    public FillFrom From { get; set => SetAndRedraw(ref field, value); }

    /// <summary>The size of the chamfer at the corners of a simple image.</summary>
    public float CutCorners { get; set => SetAndRedraw(ref field, value); }

    /// <summary>Pixels with a lower alpha don't receive pointer events.</summary>
    public float HitAlpha { get; set; }

    internal override bool SnapsCorners => true;

    public LayoutSize Measure(Axis axis)
    {
        if (Sprite is not { } sprite)
            return LayoutSize.None;
        if (Kind is ImageKind.Simple or ImageKind.Filled)
            return new(0, sprite.Size[(int)axis]);
        var border = sprite.Border;
        return new(0, (axis == Axis.X ? border.Left + border.Right : border.Top + border.Bottom) * SliceScale);
    }

    protected internal override bool IsHit(Vector2 point, in Area area)
    {
        if (!area.Contains(point))
            return false;
        if (HitAlpha <= 0 || Sprite is not { } sprite)
            return true;
        var drawn = DrawnArea(area);
        if (!drawn.Contains(point))
            return false;
        var at = Kind is ImageKind.Simple or ImageKind.Filled
            ? (point - drawn.Min) / drawn.Size
            : SlicedPointAt(point, drawn);
        return sprite.AlphaAt(at.X, at.Y) >= HitAlpha;
    }

    protected override void BuildMesh(UIMesh mesh, in Area area, float pixelsPerUnit)
    {
        var drawn = DrawnArea(area);
        if (drawn.IsEmpty)
            return;
        if (Kind is ImageKind.Sliced or ImageKind.Tiled && Sprite is not null)
        {
            FillSlices(mesh, drawn, pixelsPerUnit);
            return;
        }
        if (!FindPicture(drawn, pixelsPerUnit, out var texture, out var uv))
            return;
        mesh.SetTexture(texture);
        if (Kind == ImageKind.Filled && Amount < 1)
            FillPart(mesh, drawn, uv);
        else if (CutCorners > 0)
            FillCut(mesh, drawn, uv);
        else
            mesh.AddQuad(drawn.Min, drawn.Max, uv, Color, Shine);
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var image = (Image)copy;
        image.Sprite = Sprite;
        image.Kind = Kind;
        image.KeepAspect = KeepAspect;
        image.Cover = Cover;
        image.Shine = Shine;
        image.SliceScale = SliceScale;
        image.Amount = Amount;
        image.From = From;
        image.HitAlpha = HitAlpha;
        image.CutCorners = CutCorners;
    }

    private bool FindPicture(in Area drawn, float pixelsPerUnit, out Texture? texture, out UvRect uv)
    {
        (texture, uv) = (null, UvRect.Full);
        if (Sprite is not { } sprite)
            return true;
        var scale = drawn.Size / sprite.Size;
        bool isReady = sprite.TryGetTexture(Math.Max(scale.X, scale.Y) * pixelsPerUnit, out var found, out uv);
        texture = found;
        if (Cover)
        {
            var rest = (Vector2.One - scale / Math.Max(scale.X, scale.Y)) / 2;
            uv = new(uv.At(rest.X, rest.Y), uv.At(1 - rest.X, 1 - rest.Y));
        }
        return isReady;
    }

    // The pivot is the origin, so scaling the corners shrinks towards it.
    private Area DrawnArea(in Area area)
    {
        if (!KeepAspect || Sprite is not { } sprite || area.IsEmpty)
            return area;
        var room = area.Size / sprite.Size;
        var part = new Vector2(Math.Min(room.X, room.Y)) / room;
        return new(area.Min * part, area.Max * part);
    }
}
