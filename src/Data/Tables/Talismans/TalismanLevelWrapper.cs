/*
 * Looks up rows by level and reports the row count as the top level, which agrees only while
 * levels run from 1 without gaps.
 */
namespace Brask.Client.Gamedata;

public sealed class TalismanLevelWrapper : BaseGameData<TalismanLevelData, int>
{
    public TalismanLevelData? GetTalismanLevelDataByID(int level) => FindByPK(level);

    /// <returns>The number of levels.</returns>
    public int GetMaxLevel() => Items.Count;
}
