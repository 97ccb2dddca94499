/*
 * Gid leads to the SimTalismanData row, and Evo and Level drive its growth in SimTalismanUtility.
 * Secondary stats grow by their own levels instead.
 */
namespace Brask.Simulation;

/// <summary>An owned talisman as the battle input names it.</summary>
public class SimTalismanModel : ISimHashProvider
{
    [JsonProperty("g_id")] public string Gid { get; set; } = "";
    [JsonProperty("evo")] public int Evo { get; set; }
    [JsonProperty("level")] public int Level { get; set; }
    [JsonProperty("secondary_stats")] public List<SimSecondaryStat> SecondaryStats { get; set; } = [];

    public long GetSimHash()
    {
        long hash = SimUtils.GetStableHashCode(Gid) ^ Evo ^ Level;
        // XOR ignores order, so the same stats listed differently give the same hash.
        foreach (var stat in SecondaryStats)
            hash ^= stat.GetSimHash();
        return hash;
    }
}
