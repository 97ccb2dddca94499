using System.Numerics;
using Engine;

namespace Brask;

/// <summary>Turns the hue, saturation and value of a renderer's shared materials into the vectors that the shader uses.</summary>
public sealed class HueShiftProcessor : Component
{
    private static readonly UniformName hue = "_Hue", saturation = "_Saturation", value = "_Value",
        red = "_HueShiftRed", green = "_HueShiftGreen", blue = "_HueShiftBlue";

    private Material?[]? materials;

    /// <summary>A shifted colour's channels are the dot products of the colour with these vectors. The shift is done in YIQ space.</summary>
    /// <param name="hue">In degrees.</param>
    public static (Vector4 Red, Vector4 Green, Vector4 Blue) GetHueShiftVectors(float hue, float saturation, float value)
    {
        var (sine, cosine) = MathF.SinCos(hue / Angles.DEGREES);
        var luma = new Vector4(0.299f, 0.587f, 0.114f, 0) * value;
        float u = value * saturation * cosine, w = value * saturation * sine;
        return (
            luma + new Vector4(0.701f, -0.587f, -0.114f, 0) * u + new Vector4(0.168f, 0.330f, -0.497f, 0) * w,
            luma + new Vector4(-0.299f, 0.413f, -0.114f, 0) * u + new Vector4(-0.328f, 0.035f, 0.292f, 0) * w,
            luma + new Vector4(-0.300f, -0.588f, 0.886f, 0) * u + new Vector4(1.250f, -1.050f, -0.203f, 0) * w);
    }

    /// <summary>Skips a material that lacks one of the three values.</summary>
    public static void SetHueShiftForMaterial(Material? material)
    {
        if (material?.Find(hue) is not { } h || material.Find(saturation) is not { } s || material.Find(value) is not { } v)
            return;
        var vectors = GetHueShiftVectors(h.X, s.X, v.X);
        material.Set(red, vectors.Red);
        material.Set(green, vectors.Green);
        material.Set(blue, vectors.Blue);
    }

    public void Setup() => materials = Get<Renderer>()?.SharedMaterials;

    public void SetHueShiftVectors()
    {
        if (materials == null)
            Log.Error("Could not find materials");
        else
            Array.ForEach(materials, SetHueShiftForMaterial);
    }

    public void TriggerHueShiftVectors()
    {
        Setup();
        SetHueShiftVectors();
    }

    protected override void OnStart() => TriggerHueShiftVectors();

    protected override void OnDestroy() => materials = null;
}
