using Brask.Client.Gamedata;
using Brask.Pellam.Sim;
using Brask.Simulation;
using Brask.Simulation.Samples;

namespace Brask.Tests.GameData;

/// <summary>The game's own levels under a player who presses everything. BATTLES=10000 plays more of them.</summary>
public sealed class EndlessBattleTests : IDisposable
{
    private const int MAX_TICKS = 20 * 60 * 30;

    private static readonly int battleCount = int.TryParse(Environment.GetEnvironmentVariable("BATTLES"), out int count) ? count : 60;

    private readonly PlayedGame game = new(SampleGame.Tables);

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_battle_ends()
    {
        using var errors = new HeardErrors();
        Assert.Empty(Enumerable.Range(0, battleCount).Select(DescribeIfEndless).OfType<string>().ToList());
        Assert.Empty(errors);
    }

    private string? DescribeIfEndless(int seed)
    {
        var random = new Random(seed);
        var levels = game.Gamedata!.ChapterLevels.Items;
        var level = levels[random.Next(levels.Count)];
        var sim = StartBattle(level, random, seed);
        var manager = new SimManager(sim, new());
        var player = new RandomPlayer(seed, "item_potion_small");
        var revive = new ReviveOffer();
        sim.EventReceiver.RegisterForAllEvents(revive);
        while (!sim.MatchOver && sim.TotalTicks < MAX_TICKS)
        {
            // Like the revive popup, every other player waits for the offer before choosing.
            if (seed % 2 == 0 || revive.IsOpen || sim.AgentController.HasRemainingPlayerControllableAgents())
                player.Act(manager);
            manager.Tick();
        }
        return sim.MatchOver ? null : $"{seed} {level.ID}";
    }

    private SimSystem StartBattle(ChapterLevelData level, Random random, int seed)
    {
        string[] heroes = [.. game.Gamedata!.Mercenaries.Items.Where(hero => hero.AwakenTo != "").Select(hero => hero.ID)];
        random.Shuffle(heroes);
        var party = PlayedBattle.Party(random.Next(1, 40), heroes[..random.Next(2, 5)]);
        var battle = new PlayedBattle(game.Gamedata);
        var input = battle.CampaignInput(party[1..], level, seed);
        (input.PlayerInput.SupportMerc, input.PlayerInput.SupportMercTalismans) = (party[0].ToModel(), []);
        return battle.Start(input);
    }

    private sealed class ReviveOffer : ISimEventListener
    {
        public bool IsOpen { get; private set; }

        public void OnSimEvent(SimEvent e) =>
            IsOpen = e.EventType == SimEventTypes.ALL_ALLIES_DEAD || (IsOpen && e.EventType != SimEventTypes.ALL_ALLIES_REVIVE);
    }
}
