using Engine;

/// <summary>
/// Target values of a material override. The flag "b" + name says that the override drives that value; a colour's
/// gradient, if set, replaces the colour over the effect's length. See <see cref="PaintedLook"/> for those that the shader draws.
/// </summary>
public sealed partial class MaterialProperties
{
    public float _NL;
    public bool b_NL;
    public float _NL2;
    public bool b_NL2;
    public float _NormalMapIntensity;
    public bool b_NormalMapIntensity;
    public float _DiffuseIntensity;
    public bool b_DiffuseIntensity;
    public Color _SpecularColor = Color.White;
    public bool b_SpecularColor;
    public Gradient? _SpecularGradient;
    public float _GlossModulation;
    public bool b_GlossModulation;
    public float _SpecularIntensity;
    public bool b_SpecularIntensity;

    public bool FRESNEL_ON, bFRESNEL_ON;
    public Color _FresnelColor = Color.White;
    public bool b_FresnelColor;
    public Gradient? _FresnelGradient;
    public float _FresnelPower;
    public bool b_FresnelPower;
    public float _FresnelIntensity;
    public bool b_FresnelIntensity;

    public bool REFLECTION_ON, bREFLECTION_ON;
    public Color _ReflectionColor = Color.White;
    public bool b_ReflectionColor;
    public Gradient? _ReflectionGradient;
    public float _ReflectionHDR;
    public bool b_ReflectionHDR;
    public float _ReflectionGloss;
    public bool b_ReflectionGloss;

    public bool EMISSIVE_ON, bEMISSIVE_ON;
    public Color _EmissionColor = Color.White;
    public bool b_EmissionColor;
    public Gradient? _EmissionGradient;
    public float _EmissionIntensity;
    public bool b_EmissionIntensity;

    public bool EROSION_ON, bEROSION_ON;
    public float _ErosionValue;
    public bool b_ErosionValue;

    public bool TINT_ON, bTINT_ON;
    public Color _Tint = Color.White;
    public bool b_Tint;
    public Gradient? _TintGradient;

    /// <summary>Set on low graphics quality: a rim light is either on or off.</summary>
    public static bool normalizeFresnelIntensity { get; set; }
}
