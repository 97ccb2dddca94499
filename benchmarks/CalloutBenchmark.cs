/*
 * Plays real battles by themselves and measures how much of the floating text is hidden by other
 * texts or by health bars. Enter boots the game, starts the named battle and hands the heroes to
 * the automatic controls; Watch then runs frames until the battle is ending. After each new
 * simulation tick a Census looks at the texts on the screen and adds to its sums, which become the
 * row. With a picture folder set, crowded moments are also saved as PNG files.
 */
using System.Numerics;
using Brask.Client.Gamedata;
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Gameplay.Combat.CombatGameManager;

namespace Brask.Benchmarks;

/// <summary>
/// How much of what a battle says over its fighters can be read. With PICTURES=FOLDER it plays in a window, and keeps a picture of
/// the full moments.
/// </summary>
public static class CalloutBenchmark
{
    /// <summary>
    /// A picture needs eight texts at once and comes at least 45 ticks after the last.
    /// </summary>
    private const int HeroLevel = 10, FullMoment = 8, TicksBetweenPictures = 45;

    private static readonly string? pictures = Environment.GetEnvironmentVariable("PICTURES");

    [Measure]
    public static string Arena() => Watch("coliseum");

    [Measure]
    public static string Defence() => Watch("campaign_normal_ch1_4");

    [Measure]
    public static string Boss() => Watch("campaign_normal_ch1_5");

    private static string Watch(string level)
    {
        using var host = pictures == null ? EngineHost.Headless() : EngineHost.Open(new() { Title = level, IsTemporary = true });
        var battle = Enter(host, level);
        var census = new Census();
        for (int lastTick = 0, lastPicture = 0; battle.GameState != GameStates.ENDING; lastTick = battle.Sim.TotalTicks)
        {
            host.Frame(1 / 30.0);
            // A frame without a new tick would count the same moment twice.
            if (battle.Sim.TotalTicks == lastTick)
                continue;
            int shown = census.Add(CombatHudManager.Instance!.HudController!);
            if (pictures == null || shown < FullMoment || lastTick - lastPicture < TicksBetweenPictures)
                continue;
            lastPicture = lastTick;
            var png = Screen.Capture();
            // A frame of zero seconds lets the capture finish before its result is read, without
            // moving the battle on.
            host.Frame(0);
            File.WriteAllBytes(Path.Combine(pictures, $"{level}-{lastTick}.png"), png.Result);
        }
        return $"{census}";
    }

    private static CombatGameManager Enter(EngineHost host, string level)
    {
        ShownBattleBenchmark.Boot();
        var gamedata = ServiceLocator.Require<IGamedataProvider>().Gamedata!;
        var roster = TestRoster.Create(gamedata);
        foreach (var hero in roster.Heroes)
            hero.Level = HeroLevel;
        // A fixed seed and level keep the battle the same from run to run, so that rows can be
        // compared.
        var config = BattleBench.CreateNamedBattle(level, roster);
        (config.Seed, config.ReturnMode) = (1, GameModeManager.GameModeType.TransitionMode);
        GameModeManager.Instance!.SetMode(GameModeManager.GameModeType.CombatMode, config, forceLoad: true);
        // The mode change goes on over several frames, so they must be run until the battle has
        // its simulation and has left loading. The pattern also holds while there is no Instance
        // yet.
        for (; Instance is not { HasSim: true, GameState: not GameStates.LOADING }; Thread.Sleep(1))
            host.Frame();
        Instance.SetAutoControls(Simulation.SimSystem.AutoControlStates.FULL);
        return Instance;
    }

    private sealed class Census
    {
        /// <summary>Of a text's area: with more of it hidden, it must be guessed.</summary>
        private const float ReadableLoss = 0.25f;

        /// <summary>
        /// Emptied and filled again at each look, while the sums below them grow over the whole
        /// battle.
        /// </summary>
        private readonly List<(Vector2 Middle, Vector2 Size)> texts = [], bars = [];
        private int shown, underTexts, underBars;

        /// <returns>How many texts can be seen now.</returns>
        public int Add(CombatHudController hud)
        {
            texts.Clear();
            bars.Clear();
            // Half the view, because positions count from its middle: in a view 1280 wide, a text
            // is inside while its X lies between -640 and 640.
            var view = WindowsManager.Instance!.ViewSize / 2;
            foreach (var callout in Scenes.All<BaseCalloutController>())
            {
                // Faded or empty texts are left out, as nobody would read them.
                if (callout.Object.GetInChildren<Label>() is not { Alpha: > 0.5f, Text: not "" } label)
                    continue;
                var middle = callout.RectTransform.Position + label.Rect.Position;
                if (Math.Abs(middle.X) < view.X && Math.Abs(middle.Y) < view.Y)
                    texts.Add((middle, callout.TextSize));
            }
            hud.GetFloatingBars(bars);

            shown += texts.Count;
            // A text counts once, however many others cover it.
            underTexts += texts.Count(text => texts.Exists(other => other != text && Hides(other, text)));
            underBars += texts.Count(text => bars.Exists(bar => Hides(bar, text)));
            return texts.Count;
        }

        /// <summary>
        /// The shares are of all texts seen over all looks, so one that stays for 30 ticks weighs
        /// 30 times.
        /// </summary>
        public override string ToString() => $"{(double)underTexts / shown,6:P1} under other texts   {(double)underBars / shown,6:P1} under health bars";

        private static bool Hides((Vector2 Middle, Vector2 Size) upper, (Vector2 Middle, Vector2 Size) lower)
        {
            // Two texts of 100 by 20 whose middles are 60 and 5 apart share 40 by 15 = 600, more
            // than a quarter of 2000, so the lower is hidden. At 70 apart it is 450, and it can be
            // read. Without the zero, two negative sides would multiply to a positive area for
            // texts far apart.
            var common = Vector2.Max(Vector2.Zero, (upper.Size + lower.Size) / 2 - Vector2.Abs(upper.Middle - lower.Middle));
            return common.X * common.Y > ReadableLoss * lower.Size.X * lower.Size.Y;
        }
    }
}
