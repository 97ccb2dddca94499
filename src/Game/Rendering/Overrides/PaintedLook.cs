using System.Numerics;
using Engine;

/// <summary>
/// Shows a material override on the painted shader of figures, which has no specular light or emission: it knows a
/// tint, a rim light and erosion.
/// </summary>
internal sealed class PaintedLook(UniformOverrides block)
{
    private static readonly UniformName[] uniforms = ["tint", "rim", "erode"];

    // What others had set on this renderer before the override began.
    private readonly Vector4?[] originals = new Vector4?[uniforms.Length];
    private readonly bool[] isOverridden = new bool[uniforms.Length];

    public void Write(MaterialProperties target, float amount, float time)
    {
        if (target.b_Tint)
            Set(0, Fade(target._TintGradient?.At(time) ?? target._Tint, amount));
        else if (target is { EMISSIVE_ON: true, b_EmissionColor: true })
            Set(0, Fade(target._EmissionGradient?.At(time) ?? target._EmissionColor, amount * target._EmissionIntensity));
        if (target.b_FresnelColor)
            Set(1, Fade(target._FresnelGradient?.At(time) ?? target._FresnelColor, amount * amount * target._FresnelIntensity));
        if (target is { EROSION_ON: true, b_ErosionValue: true })
            Set(2, new(Ease.Lerp(0, target._ErosionValue, amount), 0, 0, 0));
    }

    public void Restore()
    {
        for (int i = 0; i < uniforms.Length; i++)
        {
            if (!isOverridden[i])
                continue;
            isOverridden[i] = false;
            if (originals[i] is { } original)
                block.Set(uniforms[i], original);
            else
                block.Remove(uniforms[i]);
        }
    }

    private static Vector4 Fade(Color color, float strength) => new(color.R, color.G, color.B, Math.Clamp(color.A * strength, 0, 1));

    private void Set(int index, Vector4 value)
    {
        (originals[index], isOverridden[index]) = (block.Find(uniforms[index]), true);
        block.Set(uniforms[index], value);
    }
}
