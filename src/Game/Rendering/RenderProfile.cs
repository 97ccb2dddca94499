using Newtonsoft.Json;

namespace Brask.Sarvik;

/// <summary>A level of graphics quality.</summary>
public sealed class RenderProfile
{
    [JsonProperty("_id")] public string _id { get; set; } = "";

    public bool postfx_shadows_blob { get; set; }

    public string enviro_detail { get; set; } = "High";
}
