namespace Engine;

/// <summary>Shows a texture, or a part of it.</summary>
public sealed class RawImage : Graphic
{
    public RawImage() => HitTarget = true;

    public Texture? Texture { get; set => Change(ref field, value); }

    public UvRect Part { get; set => Change(ref field, value); } = UvRect.Whole;

    internal override bool SnapsCorners => true;

    protected override void Fill(UIMesh mesh, in Area area, float pixelsPerUnit)
    {
        mesh.Use(Texture);
        mesh.AddQuad(area.Min, area.Max, Part, Color);
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var image = (RawImage)copy;
        (image.Texture, image.Part) = (Texture, Part);
    }
}
