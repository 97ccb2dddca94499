/*
 * Compares the stamps collected with the numbers that the event in StampEvent asks for. The three
 * reward checks each pass one such pair to IsReached, and HasUnclaimedRewards is true once any of
 * them is.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>The stamps that the player has collected.</summary>
public sealed class UserStampEvent
{
    [JsonProperty("e_id")] public string ID { get; set; } = "";
    [JsonProperty("hc_count")] public int HCCount { get; set; }
    [JsonProperty("sc_count")] public int SCCount { get; set; }
    [JsonProperty("chest_count")] public int ChestCount { get; set; }
    /// <summary>
    /// Starts with needed counts of 0, so no check succeeds until a config is set.
    /// </summary>
    [JsonProperty("config")] public StampEvent StampEvent { get; set; } = new();

    /// <summary>
    /// With 5 stamps needed, 4 give false and 5 give true.
    /// </summary>
    public bool HasUnclaimedHCRewards() => IsReached(HCCount, StampEvent.HCCount);

    public bool HasUnclaimedSCRewards() => IsReached(SCCount, StampEvent.SCCount);

    public bool HasUnclaimedChestRewards() => IsReached(ChestCount, StampEvent.ChestCount);

    public bool HasUnclaimedRewards() => HasUnclaimedHCRewards() || HasUnclaimedSCRewards() || HasUnclaimedChestRewards();

    public string GetRewardForSection(string section) => "";

    // An event that needs no stamps has no such reward.
    private static bool IsReached(int collected, int needed) => needed != 0 && collected >= needed;
}
