/*
 * Moves material values between materials, snapshots and override blocks by looping over three
 * tables of slots, for floats, colours and keywords. A slot pairs a shader uniform with the field
 * that holds its value. For an override, CopyFromMaterial first takes the originals, LerpTo blends
 * them with the effect's values into a result, and CopyToMaterialPropertyBlock writes that result
 * to the renderer until RemoveFrom clears it. Capturing and block writing both pass over
 * reflection slots.
 */
using Engine;

// Capturing, blending and writing.
public sealed partial class MaterialProperties
{
    private static readonly UniformName erosionValue = nameof(_ErosionValue);

    /// <summary>
    /// Any value but 0 counts as fully on, so 2.5 and -1 both give 1.
    /// </summary>
    public static float Normalize(float value) => value == 0 ? 0 : 1;

    /// <summary>
    /// A uniform that the material lacks reads as 0, and a missing colour below as white.
    /// </summary>
    public static float GetMaterialFloat(Material material, UniformName id) => material.Find(id)?.X ?? 0;

    public static Color GetMaterialColor(Material material, UniformName id) =>
        material.Find(id) is { } value ? new(value.X, value.Y, value.Z, value.W) : Color.White;

    /// <summary>
    /// The same colour at both ends, so it reads alike at any time. Alpha is forced to 1 and the
    /// colour's own alpha is lost.
    /// </summary>
    public static Gradient GetGradientFromColor(Color color) => new((0, color.WithAlpha(1)), (1, color.WithAlpha(1)));

    /// <summary>Captures the material's values. The flags stay as they are.</summary>
    public void CopyFromMaterial(Material material)
    {
        foreach (var slot in floats.Where(static slot => !slot.IsReflection))
            slot.Value(this) = GetMaterialFloat(material, slot.Uniform);
        // The inner assignment stores the colour with its alpha, and the gradient is built from
        // that same colour, so the two agree in hue.
        foreach (var slot in colors.Where(static slot => !slot.IsReflection))
            slot.Gradient!(this) = GetGradientFromColor(slot.Value(this) = GetMaterialColor(material, slot.Uniform));
        // Keywords are read as numbers: 0 or missing is off, anything else on.
        foreach (var slot in keywords.Where(static slot => !slot.IsReflection))
            slot.Value(this) = GetMaterialFloat(material, slot.Uniform) != 0;
    }

    /// <summary>
    /// Unlike CopyFromMaterial, this takes the reflection slots along.
    /// </summary>
    public void CopyFromMaterialProperies(MaterialProperties other)
    {
        Array.ForEach(floats, slot => slot.Copy(other, this));
        Array.ForEach(colors, slot => slot.Copy(other, this));
        Array.ForEach(keywords, slot => slot.Copy(other, this));
    }

    /// <summary>Writes all keywords, and all values that the material has.</summary>
    public void CopyToMaterial(Material material)
    {
        foreach (var slot in floats.Where(slot => material.Find(slot.Uniform) != null))
            material.Set(slot.Uniform, slot.Value(this));
        foreach (var slot in colors.Where(slot => material.Find(slot.Uniform) != null))
            material.Set(slot.Uniform, slot.Value(this));
        foreach (var slot in keywords)
            material.Set(slot.Uniform, slot.Value(this));
    }

    /// <summary>Blends these values towards those that the destination drives.</summary>
    /// <param name="time">From 0 to 1: where the destination's gradients are read.</param>
    public void LerpTo(MaterialProperties result, MaterialProperties destination, float amount, float time)
    {
        foreach (var slot in floats)
            slot.Blend(this, destination, result, Ease.Lerp(slot.Value(this), slot.Value(destination), amount));
        foreach (var slot in colors)
        {
            // A gradient on the destination wins over its plain colour, which is used when there
            // is none.
            var (from, to) = (slot.Value(this), slot.Gradient!(destination)?.At(time) ?? slot.Value(destination));
            slot.Blend(this, destination, result, new Color(Mix(from.R, to.R), Mix(from.G, to.G), Mix(from.B, to.B), Mix(from.A, to.A)));
        }
        // A keyword can't be half on, so it switches to the destination as soon as amount exceeds
        // 0. At exactly 0 it keeps the source's state.
        foreach (var slot in keywords)
            slot.Blend(this, destination, result, slot.Value(amount > 0 ? destination : this));
        // Comes after the float loop so that its result stands. The squared amount makes the
        // intensity lag behind the rest: at 0.5 its weight is 0.25. With normalizing on, both ends
        // are reduced to 0 or 1 first.
        if (destination.b_FresnelIntensity)
            result._FresnelIntensity = normalizeFresnelIntensity
                ? Ease.Lerp(Normalize(_FresnelIntensity), Normalize(destination._FresnelIntensity), amount * amount)
                : Ease.Lerp(_FresnelIntensity, destination._FresnelIntensity, amount * amount);

        float Mix(float from, float to) => float.Lerp(from, to, amount);
    }

    /// <summary>Writes the values whose flags are set.</summary>
    public void CopyToMaterialPropertyBlock(UniformOverrides block)
    {
        foreach (var slot in floats)
            if (IsWritten(slot))
                block.Set(slot.Uniform, slot.Value(this));
        foreach (var slot in colors)
            if (IsWritten(slot))
                block.Set(slot.Uniform, slot.Value(this));
        // Has to follow the float loop: with erosion off, it overrides any erosion value written
        // there with 0.
        if (!EROSION_ON)
            block.Set(erosionValue, 0f);
    }

    /// <summary>Removes all that <see cref="CopyToMaterialPropertyBlock"/> can have written.</summary>
    internal static void RemoveFrom(UniformOverrides block)
    {
        // Removes without looking at flags, since those of the override that wrote the values may
        // differ from the present ones.
        foreach (var slot in floats)
            block.Remove(slot.Uniform);
        foreach (var slot in colors)
            block.Remove(slot.Uniform);
    }

    /// <summary>
    /// Emission slots also need EMISSIVE_ON, so a driven emission colour stays out of the block
    /// while that keyword is off.
    /// </summary>
    private bool IsWritten<T>(Slot<T> slot) => slot.IsDriven(this) && !slot.IsReflection && (EMISSIVE_ON || !slot.IsEmission);
}
