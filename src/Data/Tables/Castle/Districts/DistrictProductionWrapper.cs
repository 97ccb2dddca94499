/*
 * Finds a district's production at a level.
 */
namespace Brask.Client.Gamedata;

public sealed class DistrictProductionWrapper : BaseGameData<DistrictProductionData, string>
{
    /// <summary>
    /// Needs both values, since a district has a row per level; null when none matches.
    /// </summary>
    public DistrictProductionData? GetDataByDistrictIdAndLevel(string districtId, int level) =>
        Items.Find(row => row.Level == level && row.DistrictId == districtId);
}
