/*
 * Builds the list of enemies that is shown before a level's battle. EnemyPreviews takes the
 * enemies from FindEnemies, keeps the first of each id, turns them into previews and sorts them.
 * The sort is ascending and then reversed as a whole, so enemies equal in rarity and boss flag end
 * up in reverse order of the dungeon. The result is kept, and later calls return it whatever their
 * arguments are.
 */
using Brask.Simulation.Dungeon;

namespace Brask.Client.Gamedata;

public sealed partial record ChapterLevelData
{
    /// <summary>
    /// Each caller gets this same list, so changing it would change what the others see.
    /// </summary>
    private List<EnemyPreviewInfo>? enemyPreviews;

    /// <summary>An enemy that the player sees before the battle.</summary>
    public sealed record EnemyPreviewInfo
    {
        /// <summary>The enemy's record in the hero table.</summary>
        public string ID { get; init; } = "";

        public bool Boss { get; init; }
        public bool UsesSkills { get; init; }
        public int EnemyType { get; init; }
        public int Rarity { get; init; }
        public int Level { get; init; } = 1;
        public int Evo { get; init; } = 1;
        public bool PerfectEvo { get; init; }
    }

    /// <summary>
    /// The level's different enemies, the rarest first and bosses before others of their rarity. The list is made at
    /// the first call.
    /// </summary>
    public List<EnemyPreviewInfo> EnemyPreviews(SimDungeonModel? dungeonModel, MercenaryWrapper mercenaries) =>
        enemyPreviews ??= [.. FindEnemies(dungeonModel, mercenaries)
            .DistinctBy(enemy => enemy.ID)
            .Select(CreatePreview)
            .OrderBy(preview => preview.Rarity)
            .ThenBy(preview => preview.Boss)
            .Reverse()];

    /// <summary>
    /// Skips waves of team 0, enemy types other than the four named, and enemies whose hero record
    /// is unknown or has UIVisibility off.
    /// </summary>
    private static IEnumerable<WaveEnemyConfig> FindEnemies(SimDungeonModel? dungeonModel, MercenaryWrapper mercenaries) =>
        from room in new SimDungeonData(dungeonModel).Rooms
        from wave in room.Waves
        where wave.Team != 0
        from enemy in wave.Enemies
        where (SimDungeon.EnemyTypes)enemy.EnemyType is SimDungeon.EnemyTypes.BASIC or SimDungeon.EnemyTypes.MINIBOSS
            or SimDungeon.EnemyTypes.BOSS or SimDungeon.EnemyTypes.ELITE
        where mercenaries.FindByPK(enemy.ID) is { UIVisibility: true }
        select enemy;

    /// <summary>
    /// UsesSkills is true for each type but BASIC, while Boss is true for BOSS alone. A MINIBOSS or
    /// ELITE therefore uses skills but is sorted with the non-bosses.
    /// </summary>
    private static EnemyPreviewInfo CreatePreview(WaveEnemyConfig enemy) => new()
    {
        ID = enemy.ID,
        Boss = enemy.EnemyType == (int)SimDungeon.EnemyTypes.BOSS,
        UsesSkills = enemy.EnemyType != (int)SimDungeon.EnemyTypes.BASIC,
        EnemyType = enemy.EnemyType,
        Rarity = enemy.Rarity,
        Level = enemy.Level,
        Evo = enemy.Evo,
        PerfectEvo = enemy.PerfectEvo,
    };
}
