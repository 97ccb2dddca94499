using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A milestone of a contest or coliseum. Those of one event share its id.</summary>
public sealed record MilestoneRewardsData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("event_id")] public string EventID { get; init; } = "";
    [JsonProperty("m_points")] public int MilestonePoints { get; init; }
    [JsonProperty("r_items")] public List<GamedataKeyValueStringInteger> RewardItems { get; init; } = [];
    [JsonProperty("r_talismans")] public List<string> RewardTalismans { get; init; } = [];
    [JsonProperty("product")] public string ProductID { get; init; } = "";

    /// <summary>The screens show the milestone of the final index, and how much of it the points fill.</summary>
    /// <param name="milestones">Of one event, in ascending order.</param>
    /// <param name="finalIndex">The first milestone that is still ahead, otherwise the last.</param>
    /// <returns>The earned points for each milestone.</returns>
    public static List<int> GetMilestonePoints(List<MilestoneRewardsData>? milestones, int earnedPoints, out int finalIndex)
    {
        int count = Math.Max(1, milestones?.Count ?? 0);
        int ahead = milestones?.FindIndex(milestone => milestone.MilestonePoints > earnedPoints) ?? -1;
        finalIndex = ahead < 0 ? count - 1 : ahead;
        return [.. Enumerable.Repeat(earnedPoints, count)];
    }
}
