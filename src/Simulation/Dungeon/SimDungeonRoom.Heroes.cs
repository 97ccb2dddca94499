namespace Brask.Simulation.Dungeon;

// Game data of everyone whom the room brings in.
public sealed partial class SimDungeonRoom
{
    private SimMercenaryData GetHero(string id, int evo, int perfect, int level, int rarity) =>
        Sim.GameDataProvider.GetMercenaryData(id, evo, perfect, level, rarity)
        ?? throw new KeyNotFoundException($"Room {RoomIndex} of the dungeon '{Dungeon.Data.DungeonID}': there is no mercenary '{id}'");

    private SimMercenaryData? FindHero(WaveEnemyWorldState enemy) => Sim.GameDataProvider.GetMercenaryData(
        enemy.ID, enemy.Evo, enemy.IsPerfectEvo ? 1 : 0, enemy.Level, enemy.Rarity);

    /// <summary>The hero with all its skills at their first level.</summary>
    internal static SimMercenaryModle CreateInput(SimMercenaryData hero, int level, int evo, int rarity) => new()
    {
        GID = hero.ID,
        Skills = hero.SkillIDs.ConvertAll(id => new SimMercenarySkill { Id = id, Level = 1 }),
        Level = level,
        EvoId = GetEvoId(evo),
        Rarity = rarity,
    };
}
