/*
 * Marks the start and the end of a set's hold on the shader globals. SetShaderGlobals writes the
 * values that the frame writers leave out, turns on the keyword and then runs WriteFrameGlobals,
 * so the shaders have the full set at once. ResetShaderGlobals puts neutral values in place and
 * turns the keyword off again.
 */
using System.Numerics;
using Engine;

namespace Brask;

// What a set writes when it comes into force, and what it leaves behind.
public sealed partial class RenderGlobals
{
    /// <summary>While this keyword is off, the world shader ignores the globals and uses the engine's default light.</summary>
    private const string InForceKeyword = "RENDER_GLOBALS_ON";

    /// <summary>
    /// Grouped by value to keep the table short. Plain numbers and keywords are written as vectors
    /// too, with the number in X: UnitX stands for 1, and zero turns a keyword off. For colours,
    /// (0, 0, 0, 1) is opaque black.
    /// </summary>
    private static readonly (Vector4 Value, string[] Names)[] neutralValues =
    [
        (Vector4.Zero,
        [
            "_PointLightIntensities", "_PointLightMultipliers", "_EnvironmentLightDirection", "_EnvironmentLightDirectionFill",
            "_CharacterLight1Direction", "_CharacterLight2Direction", "_UILightDirection", "_EnvironmentLightDiffuseColor",
            "_EnvironmentLightDiffuseColorFill", "_CharacterLight2DiffuseColor", "_UILightDiffuseColor", "_LightProbesMultiplier",
            "_LightProbesDesat", "_ErosionSear", "_ErosionMul", "_FogParameters", "_PointLightRange", "EFFECT_LIGHTS_ON", InForceKeyword,
        ]),
        (new(0, 0, 0, 1),
        [
            "_EnvironmentLightSpecularColor", "_CharacterLight1DiffuseColor", "_CharacterLight1SpecularColor", "_CharacterLight2SpecularColor",
            "_ParticleLightSpecularColor", "_GlobalVertexLight", "_LightProbesDesatColor", "_LightmapLightColor", "_ErosionSearColor",
            "_ErosionSearColor2", "_FogColor", "_ParticleTint",
        ]),
        (Vector4.UnitX, ["_LightmapToneMidpoint", "_LightmapToneOffset", "_HighContrastPow", "_PlayerCharacterBoost"]),
        (Vector4.One, ["_LightmapDarkColor"]),
    ];

    /// <summary>The game's shaders by group: "Character", "Environment" and "PostEffects".</summary>
    public static IReadOnlyDictionary<string, List<Shader>> GetShaderDictionary() => GameShaders.ByGroup;

    /// <summary>
    /// Values written only here, such as LightmapToneOffset or ErosionTexture, don't follow later
    /// changes to their fields until this method runs again.
    /// </summary>
    public void SetShaderGlobals()
    {
        ShaderGlobals.Set("_LightProbesDesat", LightProbesDesat);
        ShaderGlobals.Set("_LightProbesDesatColor", LightProbesDesatColor);
        ShaderGlobals.Set("_LightmapToneMidpoint", LightmapToneMidpoint);
        ShaderGlobals.Set("_LightmapToneOffset", LightmapToneOffset);
        ShaderGlobals.Set("_HighContrastPow", HighContrastPow);
        ShaderGlobals.Set("_LightmapDarkColor", ToneMapDarkColor);
        ShaderGlobals.Set("_LightmapLightColor", ToneMapLightColor);
        ShaderGlobals.Set("_ErosionTex", ErosionTexture);
        ShaderGlobals.Set("_ReflectionMap", ReflectionMap);
        ShaderGlobals.Set(InForceKeyword, true);
        // The set may come into force after this frame's late update.
        oldTeamValues = null;
        // Has to follow the reset of oldTeamValues. Otherwise a set that returns with unchanged
        // team values would skip them, and the shaders would keep those of the set that was in
        // force in between.
        WriteFrameGlobals();
    }

    private static void ResetShaderGlobals()
    {
        foreach (var (value, names) in neutralValues)
            foreach (string name in names)
                ShaderGlobals.Set(name, value);
        // Matrices and textures don't fit the table of vectors, so they are cleared one by one.
        // The cast on null selects the overload for textures.
        ShaderGlobals.Set("_PointLightPositions", default(Matrix4x4));
        ShaderGlobals.Set("_PointLightColors", default(Matrix4x4));
        ShaderGlobals.Set("_ReflectionMap", (Texture?)null);
    }
}
