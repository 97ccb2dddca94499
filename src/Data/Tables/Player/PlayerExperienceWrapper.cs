/*
 * Player levels keyed by number, with the highest one cached.
 */
namespace Brask.Client.Gamedata;

public sealed class PlayerExperienceWrapper : BaseGameData<PlayerExperienceData, int>
{
    /// <summary>
    /// Negative means not computed yet.
    /// </summary>
    private int _maxLevel = -1;

    public int GetMaxLevel()
    {
        if (_maxLevel < 0)
            SetMaxLevel();
        return _maxLevel;
    }

    /// <summary>
    /// Starts from 0, so an empty table gives 0; call again if Items changes, since GetMaxLevel
    /// keeps the cached result.
    /// </summary>
    public void SetMaxLevel() => _maxLevel = Items.Aggregate(0, (highest, row) => Math.Max(highest, row.Level));

    /// <returns>0 for a level that the table doesn't have.</returns>
    public int GetRequiredXpForLevel(int nextLevel) => FindByPK(nextLevel)?.XpReq ?? 0;
}
