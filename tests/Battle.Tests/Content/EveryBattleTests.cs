/*
 * Plays each distinct chapter dungeon, a siege and a coliseum battle to a win, one after another
 * in a single test. Each battle is cleaned up and its manager gone before the next is entered,
 * because they share one static instance.
 */
using Brask.Gameplay.Combat;
using Brask.Simulation;

namespace Brask.Tests.Battle;

public sealed class EveryBattleTests : BattleTest
{
    private const int FramesPerSecond = 10;
    private const int PartySize = 3;

    /// <summary>The heroes take turns, so that each fights somewhere. A logged error fails the test.</summary>
    [Fact]
    public void Every_level_a_siege_and_a_coliseum_battle_play_to_their_end()
    {
        var heroes = Gamedata.Mercenaries.Items.Where(unit => unit.TemplateName.StartsWith("pf_chr_") && unit.SkillIDs.Count == 3
            && (unit.IsAwakened || Gamedata.Mercenaries.Items.Any(other => other.AwakenFrom == unit.ID))).Select(unit => unit.ID).ToList();
        var levels = Gamedata.ChapterLevels.Items.DistinctBy(level => level.DungeonID).Select(level => level.ID);

        foreach (var (turn, name) in levels.Concat(["siege", "coliseum"]).Index())
        {
            // Turn 0 takes heroes 0, 9 and 18, turn 1 takes 1, 10 and 19, wrapped at the count.
            // The three differ unless the count divides 9 or 18.
            string[] party = [.. Enumerable.Range(0, PartySize).Select(place => heroes[(turn + place * 9) % heroes.Count])];
            var config = Config(name, strong: true, party);
            (config.AddEnemyLevel, config.AddEnemyEvo) = (0, 0);
            Enter(config);
            Play(() => Battle.GameState == CombatGameManager.GameStates.ENDING, FramesPerSecond);
            Assert.True(Sim.MatchResult == SimSystem.ResultTypes.WIN, $"{name} was not won by {string.Join(", ", party)}");
            Frame(3 * FramesPerSecond, 1.0 / FramesPerSecond);
            Battle.Cleanup(changeMode: true);
            Until(() => CombatGameManager.Instance == null);
        }
    }
}
