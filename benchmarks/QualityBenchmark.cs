/*
 * Plays one fight for each render profile, one after another, and prints a line of frame costs for
 * each. The position of a profile in the list is passed to the fight as its quality. The measured
 * stretch is bounded by ticks of the simulation, not by frames, so each profile shows the same
 * part of the fight however fast it draws.
 */
using Brask.Gameplay.Combat;
using Brask.Sarvik.DevTools;
using Engine;

namespace Brask.Benchmarks;

/// <summary>The same fight in a real window at each render profile, cheapest first.</summary>
public static class QualityBenchmark
{
    /// <summary>A place with lamps, water and a mirroring floor.</summary>
    private const string LEVEL = "campaign_normal_ch2_3";

    /// <summary>
    /// In ticks of the simulation. What comes before the first serves as warm-up, which is why
    /// FrameCost gets none.
    /// </summary>
    private const int FIRST_TICK = 60, LAST_TICK = 300;

    [Measure]
    public static string BattleFrameAtEachProfile() => !WindowRun.HasDisplay
        ? "needs a display"
        : string.Concat(OfflineRenderProfiles.Read().Select((profile, level) => $"\n    {profile._id,-44}{Measure(level)}"));

    private static FrameCost Measure(int level)
    {
        var cost = new FrameCost(warmUpFrames: 0);
        WindowRun.Play("quality", Play);
        return cost;

        IEnumerator<Wait> Play()
        {
            BattleBench.Open([LEVEL, "--quality", $"{level}"]);
            App.TargetFrameRate = 0;
            yield return Wait.Until(() => Ticks >= FIRST_TICK);
            // Ends early if the fight goes away, because Ticks then falls to 0.
            for (int frame = 0; Ticks is >= FIRST_TICK and < LAST_TICK; frame++)
            {
                cost.Count(frame);
                yield return Wait.Frame;
            }
            yield return Wait.For(WindowRun.RequireScene("quality"));
        }
    }

    /// <summary>
    /// 0 as long as there is no fight or its simulation is not there yet, so it can be asked while
    /// loading.
    /// </summary>
    private static int Ticks => CombatGameManager.Instance is { HasSim: true } battle ? battle.Sim.TotalTicks : 0;
}
