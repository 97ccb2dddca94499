namespace Brask.Simulation;

/// <summary>Turns talismans into property effects with their powers.</summary>
public static partial class SimTalismanUtility
{
    public const string GrowthTypeMult = "mult";
    public const string GrowthTypeAdd = "add";

    public record struct TalismanPropertyEffectValue(string ProperyEffectName, int Value);

    public static List<SimPropertyEffectData> GetTalismanEffects(ISimGameDataProvider provider, List<SimTalismanModel> talismans) =>
        throw new NotImplementedException();

    public static List<SimPropertyEffectData> GetTalismanEffects(ISimGameDataProvider provider, SimTalismanModel talisman) =>
        throw new NotImplementedException();

    public static List<TalismanPropertyEffectValue> GetPrimaryStatsEffects(ISimGameDataProvider provider, SimTalismanModel? talisman) =>
        throw new NotImplementedException();

    public static List<TalismanPropertyEffectValue> GetSecondaryStatsEffects(ISimGameDataProvider provider, SimTalismanModel? talisman) =>
        throw new NotImplementedException();

    public static List<TalismanPropertyEffectValue> GetSetStatsEffects(ISimGameDataProvider provider, SimTalismanModel? talisman) =>
        throw new NotImplementedException();

    public static int GetBaseValue(ISimGameDataProvider provider, string key, int evo, int baseValue) => throw new NotImplementedException();

    public static int CalculateGrowth(int baseValue, string type, int growth, int level) => throw new NotImplementedException();
}
