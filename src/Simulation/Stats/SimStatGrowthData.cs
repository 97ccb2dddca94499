/*
 * Immutable JSON row of growth lists, which SimUtility.GrowStat reads through the getters. The
 * base value has an index of its own, while the other lists are read by evolution minus one.
 */
namespace Brask.Simulation;

/// <summary>How one stat grows for heroes of one rarity.</summary>
public sealed record SimStatGrowthData
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("bv")] public List<int> BaseValue { get; init; } = [];
    [JsonProperty("inc")] public bool IncludeBase { get; init; }
    [JsonProperty("lvl")] public List<int> Level { get; init; } = [];
    [JsonProperty("evo")] public List<int> Evo { get; init; } = [];
    [JsonProperty("awk")] public List<int> Awakening { get; init; } = [];
    [JsonProperty("prf")] public List<int> PerfectEvo { get; init; } = [];

    public int GetBaseValue(int index) => GetValue(BaseValue, index);

    public int GetLevelGrowth(int index) => GetValue(Level, index);

    public int GetEvoGrowth(int index) => GetValue(Evo, index);

    public int GetAwakeningGrowth(int index) => GetValue(Awakening, index);

    public int GetPerfectEvoGrowth(int index) => GetValue(PerfectEvo, index);

    /// <summary>
    /// An index outside the list takes the nearest entry: for [10, 20, 30], -1 gives 10 and 5 gives
    /// 30. A null or empty list gives 0.
    /// </summary>
    public static int GetValue(List<int>? list, int index) =>
        list is null || list.Count == 0 ? 0 : list[Math.Clamp(index, 0, list.Count - 1)];
}
