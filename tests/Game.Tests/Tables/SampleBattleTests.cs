/*
 * Plays battles on the packed tables and checks who wins, whether a chest is found and how hard a
 * siege skill hits. The constructor hands the tables of a PlayedGame to a PlayedBattle, which
 * builds the inputs and starts the simulations. Some tests only ask it for a verdict through Wins
 * or WinsAsAsked, others start a SimSystem and tick it themselves. xUnit makes a new instance for
 * each test case, so neither game nor battle is shared, and Dispose ends the game afterwards. The
 * seeds are fixed, so every run asks for the same battles.
 */
using Brask.Client.Gamedata;
using Brask.Simulation;
using Brask.Simulation.Dungeon;

namespace Brask.Tests.GameData;

/// <summary>Plays the whole game.</summary>
public sealed class SampleBattleTests : IDisposable
{
    private readonly PlayedGame game = new(SampleGame.Tables);
    private readonly PlayedBattle battle;

    /// <summary>
    /// Field initializers run before this body, so the game already exists when the battle takes
    /// its data.
    /// </summary>
    public SampleBattleTests() => battle = new(game.Gamedata!);

    public void Dispose() => game.Dispose();

    /// <summary>Nine of ten parties do. Two wins in five battles tell that from a level that is too hard.</summary>
    [Fact]
    public void A_party_as_strong_as_a_level_asks_wins_it()
    {
        // Take(2) stops the lazy search at the second win, so a level won with seeds 1 and 3 costs
        // three battles, and one with fewer than two wins costs all five.
        var lost = game.Gamedata!.ChapterLevels.Items.FindAll(level =>
            Enumerable.Range(1, 5).Where(seed => battle.WinsAsAsked(level, seed)).Take(2).Count() < 2);

        Assert.Empty(lost.Select(level => level.ID));
    }

    /// <summary>The victory ends a battle at once, so its chest has to lie on the way.</summary>
    [Fact]
    public void A_leader_on_his_own_finds_the_chest()
    {
        // Interactables may be null, and comparing with true counts such a room as one without
        // loot.
        var levels = game.Gamedata!.ChapterLevels.Items.FindAll(level =>
            new SimDungeonData(game.Gamedata.Dungeons.FindByPK(level.DungeonID)).Rooms.Exists(room => room.Interactables?.Exists(thing => thing.HasLoot) == true));

        // Without this check an empty selection would pass the next assertion without a single
        // battle.
        Assert.NotEmpty(levels);
        // Seeds 1000 to 5000 are played, and one miss in five is allowed. Comparing the ids makes
        // a failure name its levels.
        Assert.Empty(levels.Where(level => Enumerable.Range(1, 5).Count(seed => FindsChest(level, seed * 1000)) < 4).Select(level => level.ID));
    }

    [Theory]
    [InlineData("maingate", "courtyard", "drawbridge", "keep")]
    [InlineData("maingate", "kitchen", "drawbridge", "keep")]
    public void A_castle_falls_to_strong_heroes_and_stands_against_weak_ones(params string[] rooms)
    {
        // The rooms keep the order of the test data, and each gets the same single defender and
        // the same three talents.
        var castle = rooms.Select(room => new SimInputCreator.SiegeRoomInput
        {
            RoomID = room,
            Mercenaries = PlayedBattle.Models(PlayedBattle.Party(15, "bodil_holy")),
            Talismans = [[]],
            Talents = [new() { ID = "def_watch_lamp", Level = 2 }, new() { ID = "def_stone_guard", Level = 2 }, new() { ID = "def_thick_walls" }],
        }).ToList();

        // Castle and heroes are the same in both battles, so only the 40 or the 1 given to Party
        // can turn the result.
        Assert.True(battle.Wins(PlayedBattle.Party(40, "runa_fire", "eskil_water", "ama_holy"), castle));
        Assert.False(battle.Wins(PlayedBattle.Party(1, "runa_fire", "eskil_water", "ama_holy"), castle));
    }

    [Fact]
    public void The_stronger_party_wins_in_the_arena()
    {
        var strong = PlayedBattle.Party(20, "runa_fire", "eskil_water", "maren_wind");
        var weak = PlayedBattle.Party(10, "izar_evil", "ulmar_evil", "keiro_fire");

        // The same parties change sides, so a simulation that let one side win regardless of
        // strength would fail one of the two lines.
        Assert.True(battle.Wins(strong, weak));
        Assert.False(battle.Wins(weak, strong));
    }

    [Fact]
    public void Two_healers_dont_fight_for_ever()
    {
        var sim = battle.Start(battle.ArenaInput(PlayedBattle.Party(30, "ama_awk_holy"), PlayedBattle.Party(30, "ama_awk_holy"), seed: 1));

        // The bound of 301 seconds turns a battle that never ends into a failed assertion instead
        // of a test that hangs.
        while (!sim.MatchOver && sim.TotalTicks < sim.SecondsToTicks(301))
            sim.UpdateTick();

        // Running out of time counts as a loss, and only MatchTimedOut tells it from a defeat in
        // the fight.
        Assert.Equal((SimSystem.ResultTypes.LOSS, true), (sim.MatchResult, sim.MatchTimedOut));
    }

    /// <summary>Some missions are lost although everybody stands, such as that of an escort.</summary>
    [Fact]
    public void Every_mission_that_can_lose_a_battle_does()
    {
        var levels = game.Gamedata!.ChapterLevels.Items.FindAll(level =>
            new SimDungeonData(game.Gamedata.Dungeons.FindByPK(level.DungeonID)).Rooms.Exists(room => room.Missions?.Exists(mission => mission.DefeatOnComplete) == true));

        Assert.NotEmpty(levels);
        // One loss among the seeds 0 to 39 is enough for a level, and the search stops there.
        Assert.All(levels, level => Assert.Contains(Enumerable.Range(0, 40), seed =>
        {
            // The copy made by "with" only serves to pick a weaker party, while the battle itself
            // uses the unchanged level. Multiplying before dividing matters for whole numbers:
            // 1005 gives 603, whereas 6 / 10 alone would give 0.
            var weak = PlayedBattle.PartyFor(level with { RecommendedMight = level.RecommendedMight * 6 / 10 });
            var sim = battle.Start(battle.CampaignInput(weak, level, seed));
            PlayedBattle.PlayToTheEnd(sim);
            return sim.MatchResult == SimSystem.ResultTypes.LOSS;
        }));
    }

    [Theory]
    [InlineData(1, 12)]
    [InlineData(5, 20)]
    public void A_siege_skill_is_as_strong_as_its_talent(int level, int percent)
    {
        var room = new SimInputCreator.SiegeRoomInput { RoomID = "maingate", Mercenaries = PlayedBattle.Models(PlayedBattle.Party(15, "bodil_holy")), Talismans = [[]] };
        var input = battle.SiegeInput(PlayedBattle.Party(1, "ama_holy"), [room], seed: 1);
        // The talents have to be in the input before Start gets it. Only the level of the second
        // one varies with the test data.
        input.Siege!.PlayerTalents = [new() { ID = "attack_soup", Level = 3 }, new() { ID = "attack_pebbles", Level = level }];
        var sim = battle.Start(input);
        // Searches anew at each call and gives null as long as no mercenary of team 1 can be
        // damaged.
        SimMercAgentRegisters? FindDefender() => sim.AgentController.GetAllRegistersByTeam(1).OfType<SimMercAgentRegisters>().FirstOrDefault(reg => reg.CanDamage());
        while (FindDefender() == null)
            sim.UpdateTick();

        var defender = FindDefender()!;
        var hits = new HeardHits("siege_pebbles_hit", defender.AgentID);
        // The listener has to be registered before the ticks that carry out the command, or the
        // hit would go unheard.
        sim.EventReceiver.RegisterForAllEvents(hits);
        sim.AddSystemCommand(new SimCommand_UseSiegeSkill(sim.TotalTicks, 0, defender.GetPosition(), 0, "siege_pebbles", 0));
        for (int i = 0; i < 30; i++)
            sim.UpdateTick();

        // Damage is a negative amount: with 1000 health and 12 percent the list has to be [-120].
        // Comparing whole lists also demands that the skill hits this defender exactly once within
        // the 30 ticks.
        Assert.Equal([-defender.HealthMax * percent / 100], hits.Amounts);
    }

    private bool FindsChest(ChapterLevelData level, int seed)
    {
        var input = battle.CampaignInput(PlayedBattle.PartyFor(level), level, seed);
        // With a loot count of 1, one opened index is all that the result below has to look for.
        input.Config.LootCount = 1;
        var sim = battle.Start(input);
        PlayedBattle.PlayToTheEnd(sim);
        return sim.Loot.OpenedLootIndices.Count == 1;
    }

    /// <summary>
    /// Keeps only the hits of one effect on one agent, so that ordinary fighting in the same ticks
    /// does not get into the amounts.
    /// </summary>
    private sealed class HeardHits(string effect, int target) : ISimEventListener
    {
        public List<int> Amounts { get; } = [];

        public void OnSimEvent(SimEvent e)
        {
            if (e.Arg is SimEvent.AdjustHealthInfo hit && hit.propEffectID == effect && hit.targetAgentID == target)
                Amounts.Add(hit.amount);
        }
    }
}
