namespace Brask.Simulation;

/// <summary>Property effects that the battle input grants to every agent of a team.</summary>
public sealed record SimBuffData : ISimHashProvider
{
    [JsonProperty("pes")] public List<string> PropEffectID { get; init; } = [];
    [JsonProperty("lvl")] public int Level { get; init; }
    [JsonProperty("team")] public int Team { get; init; }

    public long GetSimHash()
    {
        int hash = Level ^ Team;
        foreach (string id in PropEffectID)
            hash ^= SimUtils.GetStableHashCode(id);
        return hash;
    }
}
