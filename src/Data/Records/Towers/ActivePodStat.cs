using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>The best times of a tower.</summary>
public sealed class ActivePodStat
{
    [JsonProperty("_id")] public string PodId { get; set; } = "";

    /// <summary>The best time on each floor.</summary>
    public Dictionary<string, TimeScore> TimeScoreMap { get; set; } = [];

    public void UpdateActivePodStat(ActivePodStat? activePodStat)
    {
        if (activePodStat != null)
            (PodId, TimeScoreMap) = (activePodStat.PodId, activePodStat.TimeScoreMap);
    }
}
