using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>What the player's device is made of.</summary>
public sealed class DeviceConfig
{
    [JsonProperty("model")] public string Model { get; set; } = "";
    [JsonProperty("gpu")] public string GPU { get; set; } = "";
    [JsonProperty("cpu")] public string CPU { get; set; } = "";
    [JsonProperty("os")] public string OS { get; set; } = "";

    /// <summary>Megabytes.</summary>
    [JsonProperty("ram")] public int Ram { get; set; }

    /// <summary>Never known here.</summary>
    [JsonProperty("pixels")] public int Pixels { get; set; }
}
