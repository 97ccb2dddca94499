/*
 * Finds a district's upgrade data at a level.
 */
namespace Brask.Client.Gamedata;

public sealed class DistrictProgressionWrapper : BaseGameData<DistrictProgressionData, string>
{
    /// <summary>
    /// Scans for the first row that matches both values; null when there is none.
    /// </summary>
    public DistrictProgressionData? GetDataByDistrictIdAndLevel(string districtId, int level) =>
        Items.Find(row => row.Level == level && row.DistrictId == districtId);
}
