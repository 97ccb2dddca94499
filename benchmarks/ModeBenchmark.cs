/*
 * Switches a running game in a real window between two modes, times each switch and counts what
 * stays in memory. Play is a step function that WindowRun drives; it writes its results into
 * locals of the method around it, which are therefore read only after WindowRun.Play has returned.
 * Counts are taken after the warm rounds and at the end, and their difference is reported.
 */
using System.Diagnostics;
using Brask.Events;
using Brask.Sarvik;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.GameModeManager;

namespace Brask.Benchmarks;

/// <summary>How long the player waits between two places, and what the way leaves behind.</summary>
public static class ModeBenchmark
{
    private const int ROUNDS = 20;
    /// <summary>
    /// Rounds before the first count, so that what is loaded once and kept does not look like a
    /// leak. The difference then covers 17 rounds.
    /// </summary>
    private const int WARM_ROUNDS = 3;

    /// <summary>From SetMode until the mode is announced, fades included, there and back in a real window.</summary>
    [Measure]
    public static string TwentyRoundsBetweenTwoModes()
    {
        if (!WindowRun.HasDisplay)
            return "needs a display";
        var waits = new List<double>();
        (int Components, int Textures, long Bytes) warm = default, end = default;
        WindowRun.Play("modes", Play);
        waits.Sort();
        // With 20 rounds of two modes there are 40 waits, and index (int)(40 * 0.99) = 39 is the
        // last one, so the p99 shown is the longest wait.
        return $"mean {waits.Average():F0} ms   p99 {waits[(int)(waits.Count * 0.99)]:F0} ms   since round {WARM_ROUNDS}: {end.Components - warm.Components} components   "
            + $"{end.Textures - warm.Textures} textures   {(end.Bytes - warm.Bytes) / 1024.0:F0} kB";

        IEnumerator<Wait> Play()
        {
            var modes = ScreenBoot.StartOffline().Add<GameModeManager>();
            bool ready = false;
            // Registered once for all rounds; the loop below resets the flag.
            GameEventsManager.Instance.RegisterListener(GameEventsConstants.ON_GAME_MODE_READY, _ => ready = true);
            Scenes.Loaded.Add(_ => WindowsManager.Open(Const.CHARACTER_SORT_OPTIONS, UILayer.SCREEN));
            for (int round = 1; round <= ROUNDS; round++)
            {
                // A round ends in the same mode each time, so both counts compare the same place.
                foreach (var mode in (GameModeType[])[GameModeType.TransitionMode, GameModeType.ProtoMode])
                {
                    long start = Stopwatch.GetTimestamp();
                    // Reset before SetMode, or an announcement that came during the call would be
                    // lost and the loop would wait on.
                    ready = false;
                    modes.SetMode(mode, onFadedOut: () => WindowsManager.CloseAllOnLayer(UILayer.SCREEN));
                    // The flag is looked at once a frame, so a wait is measured up to the frame
                    // that sees it.
                    while (!ready)
                        yield return Wait.Frame;
                    waits.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                }
                if (round == WARM_ROUNDS)
                    warm = Count();
            }
            end = Count();
            yield return Wait.For(WindowRun.RequireScene("modes"));
        }
    }

    /// <summary>
    /// Includes inactive components, and collects garbage first so that the bytes are those still
    /// held. It runs outside the timed spans.
    /// </summary>
    private static (int Components, int Textures, long Bytes) Count() =>
        (Scenes.All<Component>(inactive: true).Count, Texture.Count, GC.GetTotalMemory(forceFullCollection: true));
}
