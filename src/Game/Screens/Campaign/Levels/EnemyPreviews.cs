/*
 * Turns a level's enemies into the cards of a character list, with a separate prefab for bosses.
 * The level itself works out the enemies from its dungeon's row and the mercenary table.
 */
using Brask.Client.Gamedata;
using Brask.Pellam.Services;

namespace Brask.Sarvik.UI;

public static class EnemyPreviews
{
    /// <summary>Lists the different enemies of a level.</summary>
    public static void ShowEnemies(this CharacterInfoWidgetList list, ChapterLevelData level)
    {
        // The game data must be loaded before this is called.
        var tables = ServiceLocator.Require<IGamedataProvider>().Gamedata!;
        var enemies = level.EnemyPreviews(tables.Dungeons.FindByPK(level.DungeonID), tables.Mercenaries);
        list.Init(new()
        {
            mercenaryConfigs = enemies.ConvertAll(enemy => new CharacterInfoWidget.Config
            {
                MercenaryData = tables.Mercenaries.FindByPK(enemy.ID),
                Rarity = enemy.Rarity,
                BossLayout = enemy.Boss,
            }),
            cellPrefab = Const.ENEMY_CARD_PREFAB,
            bossCellPrefab = Const.BOSS_CARD_PREFAB,
        });
    }
}
