/*
 * Holds the speaker, image, words and offset of the dialog beside a tutorial step, reached through
 * FTEData.DialogTooltipConfig, which can be null.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>What someone says beside a step.</summary>
public sealed record FteDialogConfig
{
    [JsonProperty("speaker")] public string Speaker { get; init; } = "";
    [JsonProperty("image")] public string Image { get; init; } = "";
    [JsonProperty("dialogue")] public string Dialogue { get; init; } = "";
    [JsonProperty("x_offset")] public float XOffset { get; init; }
    [JsonProperty("y_offset")] public float YOffset { get; init; }
    /// <summary>
    /// Whole numbers only, unlike the step's own StepDelay, which takes fractions.
    /// </summary>
    [JsonProperty("cancel_delay")] public int CancelDelay { get; init; }
}
