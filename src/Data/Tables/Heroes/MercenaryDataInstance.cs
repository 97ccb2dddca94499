using Brask.Simulation;

namespace Brask.Client.Gamedata;

/// <summary>A hero of the game data at a level and evolution, with the stats it has there.</summary>
public sealed class MercenaryDataInstance(
    ISimGameDataProvider provider, MercenaryData mercData, int level, int evo, int awakening, int perfect, int rarity)
{
    public MercenaryData MercData { get; } = mercData;
    public int Level { get; } = level;
    public int Evo { get; } = evo;
    public int Awakening { get; } = awakening;
    public int Rarity { get; } = rarity;

    /// <summary>Null when the hero's base stats can't be read.</summary>
    public MercenaryStatsData? StatsData { get; } = MercenaryStatsData.CreateMercenaryStatsData(
        provider, mercData.ID, mercData.StatsJSON, rarity, level, evo, awakening, perfect);
}
