using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>One participant's share of a <see cref="UserQuestEvent"/>.</summary>
public sealed class UserQuestEventInfo
{
    [JsonProperty("id")] public string ID { get; set; } = "";

    public int Points { get; set; }

    public int Rank { get; set; }

    /// <summary>The ids of those that were reached.</summary>
    public List<string> Milestones { get; set; } = [];
}
