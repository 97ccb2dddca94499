namespace Brask.Simulation;

public sealed partial class MercenaryStatsData
{
    public static MercenaryStatsData? CreateMercenaryStatsData(
        ISimGameDataProvider provider, string mercenaryId, string text, int rarity, int level, int evolution, int awakening, int perfect) =>
        throw new NotImplementedException();

    public static MercenaryStatsData? CreateStatsData(string text) => throw new NotImplementedException();

    public static MercenaryStatsData Clone(MercenaryStatsData data) => throw new NotImplementedException();

    public static MercenaryStatsData? GetGrowStat(
        ISimGameDataProvider provider, MercenaryStatsData? data, int rarity, int level, int evolution, int awakening, int perfect) =>
        throw new NotImplementedException();

    /// <summary>Only what the talismans add. In battle the same effects are granted as buffs instead.</summary>
    public static MercenaryStatsData CreateFromSimTalismanMercData(
        ISimGameDataProvider provider, MercenaryStatsData baseData, List<SimTalismanModel> talismans) => throw new NotImplementedException();

    public static List<StatConfig> CreateMercenaryFilteredStatObjects(MercenaryStatsData data, List<SimUtility.StatType> types) =>
        throw new NotImplementedException();
}
