using Brask.Pellam;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.RenderProfileManager;

namespace Brask.Sarvik;

// Applies the profile to shaders, cameras and the scene.
public sealed partial class RenderProfile
{
    public const string ShadowsKeyword = "SHADOWS_SCREEN_ON";
    public const string FlareObjectName = "LensFlareSetup";

    private int defaultFrameRate, defaultSamples;

    public static void SetShaderKeyword(string keyword, bool on) => ShaderGlobals.Set(keyword, on);

    public static void SetQualityLevelByName(string name) => QualityLevel.Find(name).Apply();

    /// <summary>Everything that may change while the game runs. The quality level and the resolution are set only at the start.</summary>
    public void Apply()
    {
        SetupShaders();
        SetupEveryCamera();
        SetupScene();
        SetupVsync();
    }

    /// <param name="shaderDictionary">Changes nothing: keywords are global, so they reach every shader.</param>
    public void SetupShaders(IReadOnlyDictionary<string, List<Shader>>? shaderDictionary = null)
    {
        fx_point_lights = !general_lowest;
        postfx_hdr &= PostEffectsController.SupportsHdrTextures;
        postfx_distortion &= PostEffectsController.SupportsHdrTextures;
        MaterialProperties.normalizeFresnelIntensity = !character_fresnel;
        UIPostEffectsController.dimWithFX = fx_particles is "High" or "Medium";
        SetShaderKeyword(ShadowsKeyword, postfx_shadows_dynamic);
        SetOffKeywords();
        ShaderGlobals.Detail = CurrentShaderLOD();
        particleDetail = fx_particles switch
        {
            "High" => ParticleDetail.PARTICLEDETAIL_HIGH,
            "Medium" => ParticleDetail.PARTICLEDETAIL_MEDIUM,
            _ => ParticleDetail.PARTICLEDETAIL_LOW,
        };
    }

    /// <summary>Includes cameras that are switched off: they are while a popup such as the settings is open.</summary>
    public void SetupEveryCamera()
    {
        foreach (var camera in Scenes.All<Camera>())
            if (camera.Get<PostEffectsController>() != null)
                SetupCamera(camera);
    }

    public void SetupCamera(Camera camera)
    {
        camera.Object.FindDescendant(FlareObjectName, inactive: true)?.Active = fx_flare && !general_lowest;
        if (camera.Get<PostEffectsController>() is { } effects)
            SetupPostEffects(effects);
        else
            LogManager.LogWarning("pfxController == null", LogChannel.RENDERING);
        camera.Get<PlanarReflectionController>()?.enablePlanarReflections = postfx_planar_reflections;
    }

    public void SetupScene() => alphasGeoGroup?.Active = enviro_detail != "Low";

    public void SetQualityLevel()
    {
        SetQualityLevelByName(system_quality);
        StoreAsyncSettings();
    }

    /// <summary>Sets the frame rate that telemetry measures against, not the engine's cap.</summary>
    public void SetupVsync() => PerformanceStats.Instance?.TargetFPS = general_fps_target_int;

    /// <summary>Pauses background downloads while a game mode loads.</summary>
    public void EnableFastAsync(bool enable) => DLCManager.Instance?.PauseDownload = enable;

    /// <summary>Remembers the engine's settings, which the developer panel shows as the defaults.</summary>
    public void StoreAsyncSettings() => (defaultFrameRate, defaultSamples) = (App.TargetFrameRate, Screen.Samples);

    private void SetOffKeywords()
    {
        SetShaderKeyword("CHR_REFLECTION_OFF", !character_reflections);
        SetShaderKeyword("CHR_FRESNEL_OFF", !character_fresnel);
        SetShaderKeyword("CHR_SPECULAR_OFF", !character_specular);
        SetShaderKeyword("CHR_EMISSIVE_OFF", !character_specular);
        SetShaderKeyword("CHR_NORMALMAP_OFF", !character_normalmap);
        SetShaderKeyword("CHR_SUBSURFACE_OFF", !character_normalmap);
        SetShaderKeyword("ENV_REFLECTION_OFF", !enviro_reflections);
        SetShaderKeyword("ENV_FRESNEL_OFF", !enviro_fresnel);
        SetShaderKeyword("ENV_SPECULAR_OFF", !enviro_specular);
        SetShaderKeyword("ENV_EMISSIVE_OFF", !enviro_specular);
        SetShaderKeyword("ENV_NORMALMAP_OFF", !enviro_normalmap);
        SetShaderKeyword("ENV_COMPLEX_PLAY_OFF", !enviro_complex_playfield);
        SetShaderKeyword("ENV_VERTEX_ANIMATION_OFF", !enviro_vertex_animation);
    }

    private void SetupPostEffects(PostEffectsController effects)
    {
        effects.enableBloom = !general_lowest && postfx_bloom != "Off";
        effects.enableVignette = !general_lowest && postfx_vignette;
        effects.enableDistortion = !general_lowest && postfx_distortion;
        if (!general_lowest)
            effects.enableDOF = postfx_dof;
        SetShaderKeyword(ShadowsKeyword, postfx_shadows_dynamic);
        effects.CheckToDisableHDR();
        effects.Enabled = effects.IsUsed;
    }
}
