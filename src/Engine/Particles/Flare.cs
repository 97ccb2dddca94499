/*
 * Draws a star of three layers that faces the camera. The shape is built once by MakeStar and
 * shared, while each flare has its own painter and mesh. MeshFor refills that mesh for each
 * camera, directly in world space.
 */
using System.Numerics;

namespace Engine;

/// <summary>A lens flare.</summary>
public sealed class Flare : Renderer
{
    /// <summary>Long vertical and horizontal rays over short diagonal ones.</summary>
    private static readonly FlatShape star = FlatShape.Read([MakeStar(0.42f, 45, 0), MakeStar(1, 0, 1), MakeStar(0.55f, 0, 2)]);

    private readonly EffectPainter painter = new();
    private readonly EffectMesh mesh = new();

    public Flare() => SharedMaterials = [Material.Effect];

    /// <summary>The length of its rays.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>From 0 (invisible) to 1 (opaque).</summary>
    public float Brightness { get; set; } = 1;

    public Color Tint { get; set; } = Color.White;

    public override Bounds Bounds
    {
        get
        {
            // The longest ray has length 1, so Scale alone is the reach. It may be negative, hence
            // the absolute value.
            var reach = new Vector3(MathF.Abs(Scale));
            return new Bounds(-reach, reach).Transformed(Transform.ToWorld);
        }
    }

    /// <summary>
    /// Begin already receives the object's transform, so another one here would apply it twice.
    /// </summary>
    private protected override Matrix4x4 MeshToWorld => Matrix4x4.Identity;

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var flare = (Flare)copy;
        flare.Scale = Scale;
        flare.Brightness = Brightness;
        flare.Tint = Tint;
    }

    internal override IMesh? MeshFor(Camera camera)
    {
        if (Scale == 0 || Brightness <= 0 || Tint.A <= 0)
            return null;
        painter.Begin(mesh, camera, Transform.ToWorld);
        float alpha = Math.Min(1, Tint.A * Brightness);
        // One colour per tone of the star. With an opaque tint and brightness 0.5, the alphas are
        // 0.2, 0.35 and 0.5, the last for the whitened inner star.
        painter.SetColors([Tint.WithAlpha(alpha * 0.4f), Tint.WithAlpha(alpha * 0.7f), Color.Lerp(Tint, Color.White, 0.7f).WithAlpha(alpha)]);
        painter.SetOrigin(Vector3.Zero, 0, 0);
        painter.Add(star, Facing.Camera, new(Scale), 0);
        return mesh;
    }

    /// <summary>
    /// Returns the tone and eight corners, 45 degrees apart, as 17 numbers. Even corners are tips
    /// and odd ones lie at 8% of the size, which gives four thin rays.
    /// </summary>
    private static float[] MakeStar(float size, float degrees, int tone)
    {
        const float WAIST = 0.08f;
        float[] outline = new float[17];
        outline[0] = tone;
        for (int i = 0; i < 8; i++)
        {
            var (sine, cosine) = MathF.SinCos((i * 45 + degrees) / Angles.DEGREES);
            float reach = i % 2 == 0 ? size : size * WAIST;
            (outline[i * 2 + 1], outline[i * 2 + 2]) = (cosine * reach, sine * reach);
        }
        return outline;
    }
}
