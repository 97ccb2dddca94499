using Brask.Sarvik.DevTools;
using Engine;

namespace Brask.Benchmarks;

public static class HubBenchmark
{
    private const int FRAMES = 600;

    /// <summary>The valley with its top bar and side bars while the player does nothing. The goal is 0 bytes a frame.</summary>
    [Measure]
    public static string IdleHub()
    {
        if (!WindowRun.HasDisplay)
            return "needs a display";
        var cost = new FrameCost();
        WindowRun.Play("hub", Play);
        return cost.ToString();

        IEnumerator<Wait> Play()
        {
            yield return Wait.For(ScreenBoot.Run(ScreenBoot.CreateBootObject(), "Veteran", "en"));
            yield return Wait.Seconds(2);
            for (int frame = 0; frame < FRAMES; frame++)
            {
                cost.Count(frame);
                yield return Wait.Frame;
            }

            yield return Wait.For(WindowRun.RequireScene("hub"));
        }
    }
}
