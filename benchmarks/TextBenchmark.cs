/*
 * Times 100 wrapping labels as each gets a new marked-up text and works out its preferred size,
 * without drawing a frame.
 */
using Engine;

namespace Brask.Benchmarks;

public static class TextBenchmark
{
    [Measure]
    public static string LayOut100MarkedUpLabels()
    {
        using var host = EngineHost.Headless();
        Assets.Install(Path.Combine(Repository.Root, "content"));
        var font = Assets.Load<Font>("fonts/medium");
        var labels = Enumerable.Range(0, 100).Select(_ => new TextBlock { Font = font, Wrap = true }).ToList();
        string[] texts =
        [
            "Deals <color=orange>180 %</color> damage to <size=20>all</size> enemies, and <color=#34D07C>heals</color> the weakest hero.",
            "Win the battle within <color=yellow>3 minutes</color>, and let no hero <size=20>fall</size> before the boss appears.",
        ];
        int turn = 0;
        return Benchmark.Steps(200, () =>
        {
            // The texts alternate (step 0 takes the first, step 1 the second, step 2 the first
            // again), so no label is given the text that it already holds.
            string text = texts[turn++ % 2];
            foreach (var label in labels)
            {
                label.Text = text;
                label.Preferred(240);
            }
        });
    }
}
