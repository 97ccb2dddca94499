/*
 * Pairs the outcome of a won siege with that of a lost one. GetOutcomeForResult picks between them
 * and gives null if the chosen one was not set.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>What a siege brings.</summary>
public sealed class SiegeRewards
{
    [JsonProperty("win_outcome")] public SiegeOutCome? WinOutcome { get; set; }
    [JsonProperty("loss_outcome")] public SiegeOutCome? LossOutcome { get; set; }

    public SiegeOutCome? GetOutcomeForResult(bool win) => win ? WinOutcome : LossOutcome;
}
