/*
 * Pairs the player's progress with the achievement's row in the game data, which
 * GetAchievementData finds by ID.
 */
using Brask.Client.Gamedata;
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>How far the player has come in an achievement.</summary>
public sealed class Achievement
{
    private AchievementData? data;

    [JsonProperty("id")] public string ID { get; set; } = "";
    [JsonProperty("completed")] public bool Completed { get; set; }
    [JsonProperty("progress")] public int Progress { get; set; }
    [JsonProperty("total")] public int Total { get; set; }

    /// <summary>The player took the reward.</summary>
    [JsonProperty("claimed")] public bool Claimed { get; set; }

    /// <summary>
    /// A null result isn't kept, so a call made before the tables exist is simply tried again
    /// later; a row once found is reused.
    /// </summary>
    public AchievementData? GetAchievementData() => data ??= RecordContext.Current.Gamedata?.Achievements.FindByPK(ID);

    /// <summary>
    /// Updates this object in place, so code that holds it sees the new progress.
    /// </summary>
    public void CopyAchievement(Achievement updatedAchivement)
    {
        ID = updatedAchivement.ID;
        Completed = updatedAchivement.Completed;
        Progress = updatedAchivement.Progress;
        Total = updatedAchivement.Total;
        Claimed = updatedAchivement.Claimed;
    }
}
