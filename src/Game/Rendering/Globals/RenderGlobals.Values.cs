using System.Numerics;
using Engine;

namespace Brask;

// What a scene sets. content/shaders/world.glsl and post-effects.glsl show what each value does.
public sealed partial class RenderGlobals
{
    private static readonly Color midGrey = new(0.5f, 0.5f, 0.5f);

    /// <summary>The id in the selector; if empty, the scene's name.</summary>
    public string SelectorId = "";

    public float _LMLightMultiply = 2.5f, _LMAmbientLevel = 0.25f;
    public Color _ShadowSubtract = Color.Black;

    public float _ShimmerBias = 0.99f, _ShimmerPower = 2, _ShimmerSpeed = 2.3f, _ShimmerPosOffset = 0.25f, _ShimmerPosMultiply = 4, _ShimmerPosition;

    public float _CheapFresnelIntensity = 1, _CheapFresnelPower = 2;
    public Color _CheapFresnelColor = Color.White;

    /// <summary>X is for team 0 and Y for team 1. The hue is in degrees.</summary>
    public Vector4 TeamHue, TeamSaturation = Vector4.One, TeamValue = Vector4.One;

    public float _DropShadowDirectionRad, _DropShadowLength = 3;
    public Vector4 _DropShadowParameters;
    public Color _DropShadowColor = Color.Black;

    /// <summary>The width of the area in which characters cast shadows.</summary>
    public float _DyanmicShadowDistance = 23;

    /// <summary>X is the strength of cast shadows.</summary>
    public Vector4 _ShadowParameters = new(0.6f, 0, 0, 0);

    /// <summary>The brightness of characters.</summary>
    public float LightProbesMultiplier = 1;

    public float LightProbesDesat;
    public Color LightProbesDesatColor = Color.White;

    public float LightmapToneMidpoint = 0.5f, LightmapToneOffset, HighContrastPow = 2;
    public Color ToneMapDarkColor = Color.White, ToneMapLightColor = Color.Black;

    public Color ParticleTint = Color.White;

    /// <summary>Its alpha is the fog's max density.</summary>
    public Color FogColor = midGrey;

    /// <summary>Near and far distance, top and bottom height.</summary>
    public Vector4 FogParameters = new(10, 100, 100, 0);

    /// <summary>Shaders sample a missing texture as white.</summary>
    public Texture? ReflectionMap;

    public Material? LowEndWaterMaterial;

    /// <summary>Tints that are added to the world, to models in the UI and to the sky. Mid-grey adds nothing.</summary>
    public Color GlobalVertexLightColor = midGrey, UIVertexLightColor = midGrey, SkyboxVertexLightColor = midGrey;

    public float GlobalVertexLightMul, UIVertexLightMul, SkyboxVertexLightMul;

    public float VignetteDarkness = 20.1f, VignetteSharpness = 32, VignetteContrast;
    public float VignetteContrastR = 0.5f, VignetteContrastG = 0.5f, VignetteContrastB = 0.5f;
    public Vector2 VignetteCenter = new(0.5f);

    public float BloomIntensity = 0.28f, BloomLDRThreshold = 0.4f, BloomHDRThreshold = 0.4f, BloomClose = 0.5f, BloomFar = 1.6f;
    public Color BloomColor = Color.White;

    public float DistortionIntensity = 50;

    /// <summary>The opacity of scenery that blocks the camera.</summary>
    public float EnvironmentAlpha = 0.1f;

    public bool wantPlanar, wantDOF, DOFDebug;
    public float DOFSize = 12, DOFFocal, DOFSpread = 0.2f;

    public float PlayerCharacterBoost = 1;

    public Texture? ErosionTexture;
    public float ErosionSear, ErosionMul;
    public Color ErosionColorOne = midGrey, ErosionColorTwo = midGrey;

    public SceneObject? SkyboxObject;
}
