/*
 * Bundles sound options, language, tutorial steps, controls and the rating state into one JSON
 * object. Options and RateMyAppComplete start as objects, whereas Language and FTE are null until
 * set, so code that reads those two must allow for null.
 */
using Brask.Simulation;
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>The player's settings, synchronized between devices.</summary>
public sealed class UserSettings
{
    [JsonProperty("options")] public Options Options { get; set; } = new();
    [JsonProperty("lang")] public string? Language { get; set; }

    /// <summary>The steps of the tutorial that are done.</summary>
    [JsonProperty("fte")] public List<string>? FTE { get; set; }

    [JsonProperty("fte_v")] public int FteVersion { get; set; }
    [JsonProperty("lfps")] public bool limitFps { get; set; } = true;
    [JsonProperty("control")] public SimSystem.AutoControlStates ControlType { get; set; } = SimSystem.AutoControlStates.SIMPLE;
    [JsonProperty("rate")] public RateMyAppData RateMyAppComplete { get; set; } = new();
}
