/*
 * Turns one dungeon of the game data into a heavy battle and makes the config to play it. Install
 * replaces the dungeon's JSON in the given game data, and CreateConfig names the same dungeon by
 * its ID, so Install belongs before the battle.
 */
using System.Text.Json.Nodes;
using Brask.Client.Gamedata;
using Brask.Sarvik;
using Brask.Sarvik.DevTools;
using static Brask.Sarvik.CombatMode;

namespace Brask.Benchmarks;

/// <summary>Three rooms, each with 21 foes at once against three heroes.</summary>
internal static class CrowdedDungeon
{
    private const string ID = "dg_ch2_4";
    private const int ROOMS = 3;
    private const int FOES = 21;
    private const int ELITE = 12;

    private static readonly string[] foes = ["wolf_wind", "bandit", "wight_evil", "witch_water", "brute", "imp_fire", "spider_evil"];

    /// <summary>Rewrites a dungeon of the game data.</summary>
    public static void Install(GamedataWrapper gamedata)
    {
        var model = gamedata.Dungeons.FindByPK(ID)!;
        var original = JsonNode.Parse(model.JSON!)!.AsArray();
        // Three rooms are taken as a sign that the rewrite is done, which makes a second call
        // harmless.
        if (original.Count == ROOMS)
            return;
        var rooms = new JsonArray();
        for (int number = 0; number < ROOMS; number++)
        {
            bool isLast = number == ROOMS - 1;
            // Cloned because a JSON node can have only one parent. The second room is the pattern
            // for all three; "p" alternates between the first two rooms, and "k" comes from the
            // second only for the last room.
            var room = original[1]!.DeepClone().AsObject();
            room["z"] = number;
            room["p"] = original[number % 2]!["p"]!.DeepClone();
            room["k"] = original[isLast ? 1 : 0]!["k"]!.DeepClone();
            room["v"]!.AsArray().RemoveAt(1);
            room["v"]![0]!["e"] = new JsonArray([.. Enumerable.Range(0, FOES).Select(CreateFoe)]);
            room["o"]![0]!["w"] = isLast;
            room["o"]![0]!["o"]![0]!["v"] = 1;
            room.Remove("di");
            rooms.Add(room);
        }
        model.JSON = rooms.ToJsonString();
    }

    public static CombatModeConfig CreateConfig(GamedataWrapper gamedata)
    {
        var roster = TestRoster.Create(gamedata, "runa_awk_fire", "sunniva_water", "ama_holy");
        roster.Maximize();
        var config = BenchBattles.Dungeon(roster, ID);
        (config.Seed, config.ReturnMode) = (1, GameModeManager.GameModeType.TransitionMode);
        return config;
    }

    /// <summary>
    /// Lays the foes out in three rows of seven: index 10 gets x 0 and y 2. Every fifth is an
    /// elite, five of the 21.
    /// </summary>
    private static JsonNode CreateFoe(int index) => new JsonObject
    {
        ["id"] = foes[index % foes.Length],
        ["l"] = 20,
        ["v"] = 1,
        ["r"] = 1,
        ["x"] = index % 7 * 2 - 6,
        ["y"] = index / 7 * 2,
        ["e"] = index % 5 == 0 ? ELITE : 0,
    };
}
