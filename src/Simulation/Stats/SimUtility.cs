namespace Brask.Simulation;

/// <summary>Growth of a hero's health, attack and defence.</summary>
public static class SimUtility
{
    public const int PERCENT = 1000;
    public const string GROWTH = "nat_{0}_{1}";

    public enum StatType
    {
        HP = 0,
        ATK = 1,
        DEF = 2,
        MIGHT = 3,
        MANA = 4,
    }

    public static string GetSuffix(StatType type) => throw new NotImplementedException();

    public static string GetStatGrowthDataID(int rarity, StatType type) => throw new NotImplementedException();

    public static int GrowStat(
        ISimGameDataProvider provider, StatType type, int initial, int rarity, int level, int evolution, int awakening, int perfect,
        int baseIndex) => throw new NotImplementedException();

    public static int GrowStat(
        ISimGameDataProvider provider, string growthId, int initial, int level, int evolution, int awakening, int perfect, int baseIndex) =>
        throw new NotImplementedException();
}
