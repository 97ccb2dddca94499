using Brask.Client.Gamedata;
using Brask.Client.Model;

namespace Brask.Sarvik;

public static partial class MightUtility
{
    /// <returns>The might that a party should have for a level of the campaign: somewhat more than its enemies.</returns>
    /// <param name="forceCalc">Calculates it even if the game data has a value.</param>
    public static int CalculateRecommendedMight(ChapterLevelData levelData, bool forceCalc)
    {
        if (levelData.RecommendedMight != 0 && !forceCalc)
            return levelData.RecommendedMight;
        if (RecordContext.Current.Gamedata is not { } tables)
            return 0;
        var enemies = levelData.EnemyPreviews(tables.Dungeons.FindByPK(levelData.DungeonID), tables.Mercenaries);
        if (enemies.Count == 0)
            return 0;
        float sum = 0;
        foreach (var enemy in enemies)
        {
            var hero = tables.Mercenaries.FindByPK(enemy.ID);
            sum += GetMight(hero, enemy.Level + levelData.LevelMod, enemy.Rarity, enemy.PerfectEvo,
                hero is { IsAwakened: true }, enemy.Evo + levelData.EvoMod);
        }
        return (int)MathF.Ceiling(sum / enemies.Count * tables.Constants.GetIntConstant("recommended_might_mult", 0) / 100);
    }
}
