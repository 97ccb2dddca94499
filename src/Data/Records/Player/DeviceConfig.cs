using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>The hardware of the player's device.</summary>
public sealed class DeviceConfig
{
    [JsonProperty("model")] public string Model { get; set; } = "";
    [JsonProperty("gpu")] public string GPU { get; set; } = "";
    [JsonProperty("cpu")] public string CPU { get; set; } = "";
    [JsonProperty("os")] public string OS { get; set; } = "";

    /// <summary>The device's memory in megabytes.</summary>
    [JsonProperty("ram")] public int Ram { get; set; }

    /// <summary>Never set on desktop.</summary>
    [JsonProperty("pixels")] public int Pixels { get; set; }
}
