/*
 * Builds the configuration for each kind of battle from a test roster. Dungeon and Campaign fill
 * in the config that the roster supplies, while Siege and Coliseum take only its Player and pass
 * it to a factory of CombatModeConfig. Those two can also replace the dungeon, through
 * WithDungeon. No battle starts here: the caller passes the result on, as BattleBench.Begin does
 * to Start.
 */
using Brask.Client.Gamedata;
using Brask.Sarvik.Managers;
using Brask.Simulation;
using static Brask.Sarvik.CombatMode;

namespace Brask.Sarvik.DevTools;

/// <summary>The configurations of battles that start without a server.</summary>
public static class BenchBattles
{
    /// <summary>Marks the id of a dungeon that is defined on the device.</summary>
    public const string LOCAL_KEY = " (Local)";

    public static CombatModeConfig Dungeon(TestRoster roster, string dungeonId, string overrideScene = "")
    {
        var config = roster.GetConfig();
        config.DebugDungeonModelID = dungeonId;
        config.OverrideLevelPrefabName = overrideScene;
        return config;
    }

    public static CombatModeConfig Campaign(TestRoster roster, ChapterLevelData level)
    {
        var config = roster.GetConfig();
        // A level is not itself a dungeon but names the one it is played in, so both ids are set.
        config.DebugDungeonModelID = level.DungeonID;
        config.LevelDataID = level.ID;
        config.Difficulty = level.Difficulty;
        config.AddEnemyEvo = level.EvoMod;
        config.AddEnemyLevel = level.LevelMod;
        config.StatMods = level.StatMods;
        config.DisableAutoAllySkill = level.DisableAutoAllySkill;
        return config;
    }

    public static CombatModeConfig Siege(TestRoster roster, SimInputCreator.SiegeV3Input castle, int castleLevel, string overrideDungeon = "")
    {
        var config = CombatModeConfig.CreateSiegeV3Config("", roster.GetConfig().Player, castle);
        // Works on the finished config, so it has to follow the factory call.
        config.ApplyCastleLevel(castleLevel);
        return WithDungeon(config, overrideDungeon);
    }

    public static CombatModeConfig Coliseum(TestRoster roster, TestRoster enemies, string overrideDungeon = "")
    {
        // Both lists follow the order of enemies.Heroes, so the talismans at index 1 belong to the
        // hero at index 1. OfType drops the nulls that stand for empty slots.
        var opponent = CombatModeConfig.ParseToColiseumInput(
            [.. enemies.Heroes],
            [.. enemies.Heroes.Select(hero => enemies.GetTalismans(hero).OfType<SimTalismanModel>().ToList())]);
        var config = CombatModeConfig.CreateColiseumConfig("", roster.GetConfig().Player, opponent);
        config.ColiseumInput = new ColiseumInput();
        return WithDungeon(config, overrideDungeon);
    }

    /// <summary>
    /// Without an override the config keeps its own dungeon. An id marked with LOCAL_KEY, such as
    /// "Cave (Local)", is not written to the config either.
    /// </summary>
    private static CombatModeConfig WithDungeon(CombatModeConfig config, string dungeonId)
    {
        if (dungeonId != "" && !dungeonId.Contains(LOCAL_KEY))
            config.DebugDungeonModelID = dungeonId;
        return config;
    }
}
