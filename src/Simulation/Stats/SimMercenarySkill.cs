namespace Brask.Simulation;

public sealed record SimMercenarySkill : ISimHashProvider
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("level")] public int Level { get; init; }
    [JsonProperty("equipped")] public bool Equipped { get; init; }

    public long GetSimHash() => SimUtils.GetStableHashCode(Id) ^ Level ^ (Equipped ? 1 : 0);
}
