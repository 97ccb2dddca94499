using System.Globalization;
using Newtonsoft.Json;

namespace Brask.Sarvik;

/// <summary>A level of graphics quality: a document from the server, or a local preset.</summary>
public sealed partial class RenderProfile
{
    public const int kShaderLOD_Reduced = 50;
    public const int kShaderLOD_Lowest = 100;
    public const int kShaderLOD_Regular = 200;
    public const int kShaderLOD_Shadows = 800;
    public const int kShaderLOD_DyShadows = 1400;
    public const int kShaderLOD_Max = 1400;

    /// <summary>The server's profiles with their shader detail levels, richest first.</summary>
    public enum LocalProfileNames
    {
        A_AUltra2x = 1400,
        A_Ultra_MSAA_Off = 1300,
        B_Bloom_Med_DOF_Off_LowRes_Off = 1200,
        C_Planar_Off = 1100,
        D_Bloom_Low_Distortion_Off_Env_Reflect_Off = 1000,
        E_Bloom_Off_EnvField_Off_DYShadowsOff = 900,
        F_Post_Off_EnvNormal_Off = 800,
        G_CharNorm_Off_CharRefl_Off = 700,
        H_Vertex_Only = 600,
        J_Lowest_540 = 500,
    }

    [JsonProperty("_id")] public string _id { get; set; } = "";

    public bool character_fresnel { get; set; } = true;
    public bool character_specular { get; set; } = true;
    public bool character_normalmap { get; set; } = true;
    public bool character_reflections { get; set; } = true;

    /// <summary>Also keeps the animated water.</summary>
    public bool enviro_reflections { get; set; } = true;

    public bool enviro_fresnel { get; set; } = true;
    public bool enviro_specular { get; set; } = true;
    public bool enviro_normalmap { get; set; } = true;

    /// <summary>Point lights reach the ground, per pixel.</summary>
    public bool enviro_complex_playfield { get; set; } = true;

    public bool enviro_vertex_animation { get; set; } = true;

    /// <summary>"Off", "Low", "Medium" or "High". "Low" hides small scenery.</summary>
    public string enviro_detail { get; set; } = "High";

    /// <summary>Anything but "Off" enables bloom.</summary>
    public string postfx_bloom { get; set; } = "High";

    /// <summary>Without the vignette there are no post effects at all.</summary>
    public bool postfx_vignette { get; set; } = true;

    public bool postfx_lowres { get; set; }
    public bool postfx_dof { get; set; }
    public bool postfx_distortion { get; set; } = true;
    public bool postfx_shadows_blob { get; set; } = true;
    public bool postfx_shadows_dynamic { get; set; } = true;
    public bool postfx_planar_reflections { get; set; }

    /// <summary>Only the developer panel reads it; in play the quality level decides.</summary>
    public bool postfx_fsaa { get; set; }

    public bool postfx_hdr { get; set; }

    /// <summary>A value that contains "Low" disables trails.</summary>
    public string fx_trails { get; set; } = "High";

    public bool fx_flare { get; set; } = true;
    public string fx_particles { get; set; } = "High";

    [JsonIgnore] public bool fx_point_lights { get; set; } = true;

    /// <summary>The name of a <see cref="QualityLevel"/>.</summary>
    public string system_quality { get; set; } = "Fantastic";

    [JsonProperty("levelOfDetail")] public int levelOfDetail_int { get; set; } = kShaderLOD_Max;

    /// <summary>Despite its name, the scene's height in pixels. "0" keeps the window's.</summary>
    [JsonProperty("screen_height")] public string screen_width_string { get; set; } = "0";

    [JsonProperty("general_fps_target")] public string general_fps_target_string { get; set; } = "0";

    /// <summary>Switches off post effects, flares and the lights of effects, whatever the other values say.</summary>
    public bool general_lowest { get; set; }

    [JsonIgnore] public int screen_width_int => ParseOrZero(screen_width_string);

    [JsonIgnore] public int general_fps_target_int => ParseOrZero(general_fps_target_string);

    public int CurrentShaderLOD() => general_lowest ? kShaderLOD_Lowest : levelOfDetail_int;

    private static int ParseOrZero(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;

    public sealed record Profile(int lod = kShaderLOD_Reduced, string system_quality = "Fastest");
}
