/*
 * Holds a district's level and timers and derives its stage from Level and UpgradeAt. Level 0 with
 * a positive UpgradeAt is being built; level 0 with UpgradeAt 0 fits none of the three checks.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

public sealed class UserDistrict
{
    [JsonProperty("id")] public string Gid { get; set; } = "";
    [JsonProperty("level")] public int Level { get; set; }
    [JsonProperty("u_timer")] public int UpgradeAt { get; set; }
    [JsonProperty("r_timer")] public int ResourceAt { get; set; }
    [JsonProperty("r_type")] public string ResearchType { get; set; } = "";
    [JsonProperty("c_timer")] public int CollectAt { get; set; }

    public bool IsBeingBuilt() => Level == 0 && UpgradeAt > 0;

    public bool IsBuilt() => Level >= 1 && UpgradeAt == 0;

    public bool IsUpgrading() => Level >= 1 && UpgradeAt != 0;

    /// <summary>
    /// Overwrites the values in place, so references to this object stay valid. A new property has
    /// to be added here too.
    /// </summary>
    public void CopyDistrict(UserDistrict updated)
    {
        Gid = updated.Gid;
        Level = updated.Level;
        UpgradeAt = updated.UpgradeAt;
        ResourceAt = updated.ResourceAt;
        ResearchType = updated.ResearchType;
        CollectAt = updated.CollectAt;
    }
}
