/*
 * Carries graphics options as plain text and flags, and does not check the text against a list of
 * allowed values. A new instance has its quality texts at High or Fantastic and its flags off.
 */
using Newtonsoft.Json;

namespace Brask.Sarvik;

/// <summary>A level of graphics quality.</summary>
public sealed class RenderProfile
{
    [JsonProperty("_id")] public string _id { get; set; } = "";

    public string system_quality { get; set; } = "Fantastic";
    public string postfx_bloom { get; set; } = "High";

    public bool postfx_vignette { get; set; }

    public bool postfx_distortion { get; set; }

    public string fx_trails { get; set; } = "High";

    public bool fx_flare { get; set; }

    public bool fx_point_lights { get; set; }

    public bool postfx_shadows_blob { get; set; }

    public string enviro_detail { get; set; } = "High";
}
