using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>The progress of a player or a clan in one contest.</summary>
public sealed class UserQuestEvent
{
    [JsonProperty("id")] public string ID { get; set; } = "";

    public int Points { get; set; }

    public List<UserQuestEventInfo> Users { get; set; } = [];

    /// <returns>0 for a player who doesn't take part.</returns>
    public int GetUserRank(string playerID) => Users.Find(user => user.ID == playerID)?.Rank ?? 0;
}
