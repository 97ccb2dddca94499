/*
 * Opens the sample room again and again in a real window, measures quiet frames, starts a fight,
 * and unloads the scene. Play runs as a step function under WindowRun and leaves its counts in the
 * locals around it, which are read once it is over. Both counts are taken at the same point of a
 * round, after the unloading, so their difference is what 17 rounds left behind.
 */
using Brask.Sarvik.Sample;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Benchmarks;

/// <summary>The sample room in a real window: what a quiet frame costs, and what loading it again leaves behind.</summary>
public static class RoomBenchmark
{
    private const int ROUNDS = 20;
    private const int WARM_ROUNDS = 3;
    /// <summary>
    /// Quiet frames in a round, of which the first half is warm-up.
    /// </summary>
    private const int FRAMES = 100;

    [Measure]
    public static string TwentyRoundsOfLoadingAndLeaving()
    {
        if (!WindowRun.HasDisplay)
            return "needs a display";
        (int Components, int Textures, long Bytes) warm = default, end = default;
        var cost = new FrameCost(warmUpFrames: FRAMES / 2);
        WindowRun.Play("room", Play);
        return $"{cost} a quiet frame   since round {WARM_ROUNDS}: "
            + $"{end.Components - warm.Components} components   {end.Textures - warm.Textures} textures   {(end.Bytes - warm.Bytes) / 1024.0:F0} kB";

        IEnumerator<Wait> Play()
        {
            SampleBoot.Start();
            for (int round = 1; round <= ROUNDS; round++)
            {
                SampleRoom.Open();
                // The room is not there at once after Open, and the next line needs it.
                yield return Wait.Until(() => Scenes.All<SampleRoom>().Count > 0);
                var room = Scenes.All<SampleRoom>()[0];
                for (int i = 0; i < FRAMES; i++)
                {
                    // The number starts from 0 in each round, so each newly loaded room has its
                    // own warm-up.
                    cost.Count(i);
                    yield return Wait.Frame;
                }
                yield return Wait.For(WindowRun.RequireScene("room"));
                // A fight leaves more behind than a look round.
                room.Leader.Foe = room.FindFoe(room.Leader.Place);
                // The fight runs for two seconds without being counted in the frame cost.
                yield return Wait.Seconds(2);
                yield return Wait.For(Scenes.Unload(Scenes.Active));
                yield return Wait.Frame;
                if (round == WARM_ROUNDS)
                    warm = Count();
            }
            end = Count();
        }
    }

    /// <summary>
    /// Counts inactive components too, and forces a collection so that only memory still in use is
    /// compared.
    /// </summary>
    private static (int Components, int Textures, long Bytes) Count() =>
        (Scenes.All<Component>(inactive: true).Count, Texture.Count, GC.GetTotalMemory(forceFullCollection: true));
}
