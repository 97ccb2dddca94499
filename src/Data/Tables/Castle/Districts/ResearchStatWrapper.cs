/*
 * Finds a research step by district, stat and level.
 */
namespace Brask.Client.Gamedata;

public sealed class ResearchStatWrapper : BaseGameData<ResearchStatData, string>
{
    /// <summary>
    /// The first row matching all three; null when there is none.
    /// </summary>
    public ResearchStatData? GetResearchData(string districtId, string statType, int level) =>
        Items.Find(row => row.Level == level && row.StatType == statType && row.DistrictId == districtId);
}
