/*
 * Holds the changes for one streak length; ColiseumStreakModifierWrapper caps longer streaks at
 * the last row.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>What a streak of wins changes.</summary>
public sealed record ColiseumStreakModifier
{
    [JsonProperty("streak")] public int Streak { get; init; }
    [JsonProperty("pt_mult")] public float PointMultiplier { get; init; }
    /// <summary>
    /// A whole number, whereas PointMultiplier can hold fractions.
    /// </summary>
    [JsonProperty("might_up_mod")] public int UpperMightMultiplier { get; init; }
    [JsonProperty("might_down_mod")] public int LowerMightMultiplier { get; init; }
}
