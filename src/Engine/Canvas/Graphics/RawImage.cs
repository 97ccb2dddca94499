/*
 * Draws its texture as one quad over the whole area, so a part whose ratio differs from the area's
 * is stretched. Unlike Image, it has no setting to keep the ratio, crop or cut corners.
 */
namespace Engine;

/// <summary>Shows a texture, or a part of it.</summary>
public sealed class RawImage : Graphic
{
    public RawImage() => HitTarget = true;

    public Texture? Texture { get; set => SetAndRedraw(ref field, value); }

    public UvRect Uv { get; set => SetAndRedraw(ref field, value); } = UvRect.Full;

    internal override bool SnapsCorners => true;

    protected override void BuildMesh(UIMesh mesh, in Area area, float pixelsPerUnit)
    {
        mesh.SetTexture(Texture);
        mesh.AddQuad(area.Min, area.Max, Uv, Color);
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var image = (RawImage)copy;
        image.Texture = Texture;
        image.Uv = Uv;
    }
}
