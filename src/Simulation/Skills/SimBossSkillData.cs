namespace Brask.Simulation;

/// <summary>A scripted skill of a boss.</summary>
public sealed record SimBossSkillData
{
    public enum BossSkillTypes
    {
        NORMAL = 0,
        OVERDRIVE = 1,
    }

    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("b_skl_type")] public BossSkillTypes BossSkillType { get; init; }
    [JsonProperty("bid")] public List<string> BossIds { get; init; } = [];

    /// <summary>The script, an instruction a line: "skill:" and an id, or "wait:" and milliseconds.</summary>
    [JsonProperty("data")] public List<string> Data { get; init; } = [];

    [JsonProperty("rtime")] public int RechargeTime { get; init; }
}
