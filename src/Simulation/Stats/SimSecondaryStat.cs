/*
 * A talisman's secondary stat with its own level, hashed as part of the talisman.
 */
namespace Brask.Simulation;

public sealed class SimSecondaryStat : ISimHashProvider
{
    [JsonProperty("stat_id")] public string StatId { get; set; } = "";
    [JsonProperty("level")] public int Level { get; set; }

    /// <summary>
    /// The setters make instances mutable, so a copy can change without touching this one.
    /// </summary>
    public SimSecondaryStat Clone() => new() { StatId = StatId, Level = Level };

    public long GetSimHash() => SimUtils.GetStableHashCode(StatId) ^ Level;
}
