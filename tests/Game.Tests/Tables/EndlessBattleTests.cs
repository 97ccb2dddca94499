/*
 * Plays campaign battles under a random player and checks that each one ends, and that replaying
 * its commands gives the same result. FindFault plays a battle, has StartBattle build it again
 * from the same seed, and lets Replay run the recorded commands on it. This only works while
 * StartBattle depends on nothing but the seed and the tables.
 */
using Brask.Client.Gamedata;
using Brask.Pellam.Sim;
using Brask.Simulation;
using Brask.Simulation.Samples;

namespace Brask.Tests.GameData;

/// <summary>The game's own levels under a player who presses everything. BATTLES=10000 plays more of them, and FIRST=5000 others.</summary>
public sealed class EndlessBattleTests : IDisposable
{
    /// <summary>
    /// That is 36,000 ticks; a battle still running then counts as endless.
    /// </summary>
    private const int MAX_TICKS = 20 * 60 * 30;

    private static readonly int battleCount = int.TryParse(Environment.GetEnvironmentVariable("BATTLES"), out int count) ? count : 60;
    /// <summary>
    /// The seeds run on from here: 5000 with 60 battles plays 5000 to 5059. Text that isn't a
    /// number counts as 0.
    /// </summary>
    private static readonly int firstSeed = int.TryParse(Environment.GetEnvironmentVariable("FIRST"), out int first) ? first : 0;

    private readonly PlayedGame game = new(SampleGame.Tables);

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_battle_ends_and_its_replay_ends_alike()
    {
        using var errors = new HeardErrors();
        // A battle without a fault gives null, which OfType drops. All battles are played before
        // the check, so a failure lists more than the first fault.
        Assert.Empty(Enumerable.Range(firstSeed, battleCount).Select(FindFault).OfType<string>().ToList());
        Assert.Empty(errors);
    }

    private string? FindFault(int seed)
    {
        var sim = StartBattle(seed);
        var manager = new SimManager(sim, new());
        var player = new RandomPlayer(seed, "item_potion_small");
        var revive = new ReviveOffer();
        sim.EventReceiver.RegisterForAllEvents(revive);
        // Even seeds act on every tick, even with the whole party down. Odd seeds pause while
        // nobody can be controlled and no offer is open. Acting comes before the tick.
        while (!sim.MatchOver && sim.TotalTicks < MAX_TICKS)
        {
            // Like the revive popup, every other player waits for the offer before choosing.
            if (seed % 2 == 0 || revive.IsOpen || sim.AgentController.HasRemainingPlayerControllableAgents())
                player.Act(manager);
            manager.Tick();
        }
        if (!sim.MatchOver)
            return $"{seed}: {sim.CurrentConfig.LevelId} doesn't end";
        // The played simulation has run its course, so the replay needs a fresh one from the same
        // seed.
        var status = Replay(StartBattle(seed), sim).CompareSimResults(sim.GetSimResult());
        return status == SimResultState.DesyncStatus.InSync ? null : $"{seed}: the replay of {sim.CurrentConfig.LevelId} differs in {status}";
    }

    private static SimResultState Replay(SimSystem sim, SimSystem played)
    {
        var manager = new SimManager(sim, new());
        sim.SetupReplay(played.TotalTicks, null, null);
        // Sending the commands through JSON also tests that they survive being written and read,
        // and gives the replay its own objects.
        manager.AddReplayCommands(SimJson.Read<List<SimSystemCommand>>(SimJson.Write(played.GetSerializedCommands()))!);
        while (sim.TotalTicks < played.TotalTicks)
            manager.Tick();
        return sim.GetSimResult();
    }

    private SimSystem StartBattle(int seed)
    {
        // Each choice below draws from this one generator, so reordering or adding draws changes
        // which battle a seed stands for.
        var random = new Random(seed);
        var levels = game.Gamedata!.ChapterLevels.Items;
        var level = levels[random.Next(levels.Count)];
        string[] heroes = [.. game.Gamedata!.Mercenaries.Items.Where(hero => hero.AwakenTo != "").Select(hero => hero.ID)];
        random.Shuffle(heroes);
        // Takes two to four heroes. The first becomes the support hero, without talismans, which
        // leaves one to three for the party.
        var party = PlayedBattle.Party(random.Next(1, 40), heroes[..random.Next(2, 5)]);
        var battle = new PlayedBattle(game.Gamedata);
        var input = battle.CampaignInput(party[1..], level, seed);
        (input.PlayerInput.SupportMerc, input.PlayerInput.SupportMercTalismans) = (party[0].ToModel(), []);
        return battle.Start(input);
    }

    private sealed class ReviveOffer : ISimEventListener
    {
        public bool IsOpen { get; private set; }

        /// <summary>
        /// Opens when all allies are dead and stays open through other events until they are
        /// revived.
        /// </summary>
        public void OnSimEvent(SimEvent e) =>
            IsOpen = e.EventType == SimEventTypes.ALL_ALLIES_DEAD || (IsOpen && e.EventType != SimEventTypes.ALL_ALLIES_REVIVE);
    }
}
