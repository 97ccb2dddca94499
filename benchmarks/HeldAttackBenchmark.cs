/*
 * Lets a HandPlayer fight whole battles and reports the swings that a SwingCounter hears, one row
 * for each leader and frame rate. Both measures run the same battles and differ only in the auto
 * control they set. A row sums up 16 battles, four seeds on each of four levels. All of them share
 * one host, so Fight must clear its battle away before the next one begins.
 */
using Brask.Client.Gamedata;
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;

namespace Brask.Benchmarks;

/// <summary>Battles that are fought by hand, each with another hero in the lead. HEROES=runa_fire,maren_wind picks these.</summary>
public static class HeldAttackBenchmark
{
    /// <summary>
    /// Counted in frame times, not on the clock, so a slow machine fights just as long.
    /// </summary>
    private const double MaxSeconds = 300;

    /// <summary>With one battle of each kind, a hero's share would move by 3 or 4 % at every change.</summary>
    private const int BattlesOfEachKind = 4;

    /// <summary>The simulation's own rate, and a window's, which shows each tick for two frames.</summary>
    private static readonly int[] frameRates = [30, 60];

    private static readonly string[] levels = ["campaign_normal_ch1_3", "campaign_normal_ch1_5", "campaign_normal_ch2_2", "coliseum"];
    /// <summary>
    /// The first two who aren't the leader go along. With maren_wind in the lead these are
    /// eskil_water and runa_fire.
    /// </summary>
    private static readonly string[] companions = ["eskil_water", "maren_wind", "runa_fire"];

    private static GamedataWrapper Gamedata => ServiceLocator.Require<IGamedataProvider>().Gamedata!;

    /// <summary>Goal: no more than 5 of 100 swings hit nothing, three in a row hardly ever, and the party is never turned on a foe.</summary>
    [Measure]
    public static string SwingsThatHitNothing() => Measure(SimSystem.AutoControlStates.MANUAL);

    /// <summary>As every new player fights.</summary>
    [Measure]
    public static string SwingsInAutoMoveThatHitNothing() => Measure(SimSystem.AutoControlStates.SIMPLE);

    private static string Measure(SimSystem.AutoControlStates control)
    {
        using var host = EngineHost.Headless();
        BattleBench.AddBattleServices(ScreenBoot.StartOffline());
        // The names are split at commas only, without trimming, so a space would become part of a
        // hero's id. Without the variable, each hero of the collection who isn't awakened takes
        // the lead once.
        var leaders = Environment.GetEnvironmentVariable("HEROES")?.Split(',')
            ?? Gamedata.Mercenaries.Items.Where(hero => hero.InCollection && !hero.IsAwakened).Select(hero => hero.ID!);
        var rows = from leader in leaders
                   from rate in frameRates
                   select $"{leader,-14} {rate} fps {CountSwings(host, control, leader, 1.0 / rate)}";
        // The query is lazy: the battles are fought here, while Join reads the rows and the host
        // is still open.
        return string.Join('\n', rows.Prepend(""));
    }

    private static SwingCounter CountSwings(EngineHost host, SimSystem.AutoControlStates control, string leader, double frameTime)
    {
        var swings = new SwingCounter();
        foreach (string level in levels)
            for (int seed = 1; seed <= BattlesOfEachKind; seed++)
                Fight(host, control, CreateBattle(leader, level, seed), swings, frameTime);
        return swings;
    }

    private static CombatMode.CombatModeConfig CreateBattle(string leader, string level, int seed)
    {
        var roster = TestRoster.Create(Gamedata, [leader, .. companions.Where(hero => hero != leader).Take(2)]);
        // The coliseum has no chapter in its name and so gets level 10, as chapter 1 does.
        int heroLevel = level.Contains("ch2") ? 25 : 10;
        // The level also picks the evolution, by whole division, so both change together.
        foreach (var hero in roster.Heroes)
            (hero.Level, hero.EvoId, hero.Rarity) = (heroLevel, Gamedata.Evolution.Items[heroLevel / TestRoster.LEVELS_PER_EVOLUTION].Id, 3);
        var config = BattleBench.CreateNamedBattle(level, roster);
        (config.Seed, config.ReturnMode) = (seed, GameModeManager.GameModeType.TransitionMode);
        return config;
    }

    private static void Fight(EngineHost host, SimSystem.AutoControlStates control, CombatMode.CombatModeConfig config, SwingCounter swings, double frameTime)
    {
        GameModeManager.Instance!.SetMode(GameModeManager.GameModeType.CombatMode, config, forceLoad: true);
        // The controls, the counter and the player need a battle with a simulation, which appears
        // only some frames after the mode is set.
        while (CombatGameManager.Instance is not { HasSim: true })
            WaitForLoading(host, frameTime);
        var battle = CombatGameManager.Instance;
        battle.SetAutoControls(control);
        swings.ListenTo(battle);
        var player = new HandPlayer(battle);
        // Ends with the match, at the time limit, or when the offer to revive appears, which
        // nobody here would answer. Frames spent on loading count towards the limit too.
        for (double now = 0; now < MaxSeconds && !battle.Sim.MatchOver && Scenes.All<CombatHudReviveController>().Count == 0; now += frameTime)
        {
            if (CombatHudManager.Instance is { AcceptsKeys: true })
                player.Play(now);
            if (battle.GameState == CombatGameManager.GameStates.LOADING || battle.DungeonManager.InTransition)
                WaitForLoading(host, frameTime);
            else
                host.Frame(frameTime);
            // Nobody reads the dialogs, so the last one listed is skipped after each frame.
            Scenes.All<DialogController>().LastOrDefault()?.OnClickSkip();
        }
        // The next battle gets a new HandPlayer that knows nothing of keys still held, so they
        // must be released here.
        player.ReleaseKeys();
        battle.Cleanup(changeMode: true);
        // Until the old instance is gone, the next call could take it for its own battle.
        while (CombatGameManager.Instance != null)
            WaitForLoading(host, frameTime);
    }

    // Other threads load, in real time.
    private static void WaitForLoading(EngineHost host, double frameTime)
    {
        // Frames run without a pause otherwise, and many would pass before the loading threads get
        // anywhere.
        Thread.Sleep(1);
        host.Frame(frameTime);
    }
}
