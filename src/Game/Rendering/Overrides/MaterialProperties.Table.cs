/*
 * Lets the override's values be treated as data: each slot ties a shader name to accessors for the
 * value, its driven flag and, for colours, its gradient. The slots hold no values themselves; the
 * accessors return references into whichever instance is passed in, so the static tables serve all
 * instances. Copy and Blend work on one slot at a time, so a whole set is treated by walking the
 * three tables.
 */
using Engine;

// The values as tables, so that each operation is written once.
public sealed partial class MaterialProperties
{
    /// <summary>
    /// Value and flag must belong to the same name: the value accessors here share one type, so a
    /// mixed-up pair would still compile and drive the wrong value.
    /// </summary>
    private static readonly Slot<float>[] floats =
    [
        new("_NL", p => ref p._NL, p => ref p.b_NL),
        new("_NL2", p => ref p._NL2, p => ref p.b_NL2),
        new("_NormalMapIntensity", p => ref p._NormalMapIntensity, p => ref p.b_NormalMapIntensity),
        new("_DiffuseIntensity", p => ref p._DiffuseIntensity, p => ref p.b_DiffuseIntensity),
        new("_GlossModulation", p => ref p._GlossModulation, p => ref p.b_GlossModulation),
        new("_SpecularIntensity", p => ref p._SpecularIntensity, p => ref p.b_SpecularIntensity),
        new("_FresnelPower", p => ref p._FresnelPower, p => ref p.b_FresnelPower),
        new("_FresnelIntensity", p => ref p._FresnelIntensity, p => ref p.b_FresnelIntensity),
        new("_ReflectionHDR", p => ref p._ReflectionHDR, p => ref p.b_ReflectionHDR),
        new("_ReflectionGloss", p => ref p._ReflectionGloss, p => ref p.b_ReflectionGloss),
        new("_EmissionIntensity", p => ref p._EmissionIntensity, p => ref p.b_EmissionIntensity),
        new("_ErosionValue", p => ref p._ErosionValue, p => ref p.b_ErosionValue),
    ];

    /// <summary>
    /// The fourth accessor lets Copy carry the gradient along; the other tables leave it null.
    /// </summary>
    private static readonly Slot<Color>[] colors =
    [
        new("_SpecularColor", p => ref p._SpecularColor, p => ref p.b_SpecularColor, p => ref p._SpecularGradient),
        new("_FresnelColor", p => ref p._FresnelColor, p => ref p.b_FresnelColor, p => ref p._FresnelGradient),
        new("_ReflectionColor", p => ref p._ReflectionColor, p => ref p.b_ReflectionColor, p => ref p._ReflectionGradient),
        new("_EmissionColor", p => ref p._EmissionColor, p => ref p.b_EmissionColor, p => ref p._EmissionGradient),
        new("_Tint", p => ref p._Tint, p => ref p.b_Tint, p => ref p._TintGradient),
    ];

    private static readonly Slot<bool>[] keywords =
    [
        new("FRESNEL_ON", p => ref p.FRESNEL_ON, p => ref p.bFRESNEL_ON),
        new("REFLECTION_ON", p => ref p.REFLECTION_ON, p => ref p.bREFLECTION_ON),
        new("EMISSIVE_ON", p => ref p.EMISSIVE_ON, p => ref p.bEMISSIVE_ON),
        new("EROSION_ON", p => ref p.EROSION_ON, p => ref p.bEROSION_ON),
        new("TINT_ON", p => ref p.TINT_ON, p => ref p.bTINT_ON),
    ];

    /// <summary>
    /// Returns a reference, so that one lambda serves for both reading and assigning, which a Func
    /// could not do.
    /// </summary>
    private delegate ref T Field<T>(MaterialProperties properties);

    private sealed record Slot<T>(string Name, Field<T> Value, Field<bool> IsDriven, Field<Gradient?>? Gradient = null)
    {
        public UniformName Uniform { get; } = Name;

        /// <summary>Reflection is only written to materials; it is neither captured nor overridden.</summary>
        public bool IsReflection { get; } = Name.Contains("reflection", StringComparison.OrdinalIgnoreCase);

        /// <summary>
        /// Matches _EmissionIntensity and _EmissionColor, but not the keyword EMISSIVE_ON.
        /// </summary>
        public bool IsEmission { get; } = Name.StartsWith("_Emission", StringComparison.Ordinal);

        public void Copy(MaterialProperties from, MaterialProperties to)
        {
            (Value(to), IsDriven(to)) = (Value(from), IsDriven(from));
            if (Gradient != null)
                Gradient(to) = Gradient(from);
        }

        /// <summary>Writes the blended value where the destination drives it, else the base's.</summary>
        public void Blend(MaterialProperties original, MaterialProperties destination, MaterialProperties result, T blended)
        {
            // With an original of 2 and a blended 5, a driven slot gives 5 and any other 2. For a
            // reflection slot the result's flag keeps what it held before, and gradients are not
            // touched.
            Value(result) = IsDriven(destination) ? blended : Value(original);
            if (!IsReflection)
                IsDriven(result) = IsDriven(destination);
        }
    }
}
