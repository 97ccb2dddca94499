using Brask.Simulation;

namespace Brask.Tests.GameData;

/// <summary>Plays the whole game.</summary>
public sealed class SampleBattleTests : IDisposable
{
    private readonly PlayedGame game = new(SampleGame.Tables);
    private readonly PlayedBattle battle;

    public SampleBattleTests() => battle = new(game.Gamedata!);

    public void Dispose() => game.Dispose();

    /// <summary>Nine of ten parties do. Two wins in five battles tell that from a level that is too hard.</summary>
    [Fact]
    public void A_party_as_strong_as_a_level_asks_wins_it()
    {
        var lost = game.Gamedata!.ChapterLevels.Items.FindAll(level =>
            Enumerable.Range(1, 5).Where(seed => battle.Wins(PlayedBattle.PartyFor(level), level, seed)).Take(2).Count() < 2);

        Assert.Empty(lost.Select(level => level.ID));
    }

    [Theory]
    [InlineData("maingate", "courtyard", "drawbridge", "keep")]
    [InlineData("maingate", "kitchen", "drawbridge", "keep")]
    public void A_castle_falls_to_strong_heroes_and_stands_against_weak_ones(params string[] rooms)
    {
        var castle = rooms.Select(room => new SimInputCreator.SiegeRoomInput
        {
            RoomID = room,
            Mercenaries = PlayedBattle.Models(PlayedBattle.Party(15, "bodil_holy")),
            Talismans = [[]],
            Talents = [new() { ID = "def_watch_lamp", Level = 2 }, new() { ID = "def_stone_guard", Level = 2 }, new() { ID = "def_thick_walls" }],
        }).ToList();

        Assert.True(battle.Wins(PlayedBattle.Party(40, "runa_fire", "eskil_water", "ama_holy"), castle));
        Assert.False(battle.Wins(PlayedBattle.Party(1, "runa_fire", "eskil_water", "ama_holy"), castle));
    }

    [Fact]
    public void The_stronger_party_wins_in_the_arena()
    {
        var strong = PlayedBattle.Party(20, "runa_fire", "eskil_water", "maren_wind");
        var weak = PlayedBattle.Party(10, "izar_evil", "ulmar_evil", "keiro_fire");

        Assert.True(battle.Wins(strong, weak));
        Assert.False(battle.Wins(weak, strong));
    }

    [Fact]
    public void Two_healers_dont_fight_for_ever()
    {
        var sim = battle.Start(battle.ArenaInput(PlayedBattle.Party(30, "ama_awk_holy"), PlayedBattle.Party(30, "ama_awk_holy"), seed: 1));

        while (!sim.MatchOver && sim.TotalTicks < sim.SecondsToTicks(301))
            sim.UpdateTick();

        Assert.Equal((SimSystem.ResultTypes.LOSS, true), (sim.MatchResult, sim.MatchTimedOut));
    }
}
