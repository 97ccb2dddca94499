/*
 * Keeps both possible outcomes of a battle, and GetOutcomeForResult picks one by the result; it
 * gives null when that outcome wasn't set.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>What a battle in the arena brings.</summary>
public sealed class ColiseumRewards
{
    [JsonProperty("win_outcome")] public ColiseumOutcome? WinOutcome { get; set; }
    [JsonProperty("loss_outcome")] public ColiseumOutcome? LossOutcome { get; set; }

    public ColiseumOutcome? GetOutcomeForResult(bool win) => win ? WinOutcome : LossOutcome;
}
