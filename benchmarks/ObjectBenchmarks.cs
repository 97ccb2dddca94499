/*
 * Measures the engine's cost for idle objects, step functions, clips and copied trees, without a
 * window. Each benchmark opens its own headless host before it creates objects, fills the scene,
 * and hands Benchmark.Steps the one action to repeat, which is a frame or a copy.
 */
using Engine;

namespace Brask.Benchmarks;

public static class ObjectBenchmarks
{
    [Measure]
    public static string FrameWith5000IdleObjects()
    {
        using var host = EngineHost.Headless();
        for (int i = 0; i < 5000; i++)
            new SceneObject("idle").Add<Idle>();
        return Benchmark.Steps(1000, () => host.Frame(), warmUp: 5000);
    }

    /// <summary>
    /// The wait of 1e9 seconds does not run out during the benchmark, so this is the price of
    /// functions that only wait.
    /// </summary>
    [Measure]
    public static string FrameWith1000WaitingStepFunctions() => RunStepFunctions(Wait.Seconds(1e9));

    /// <summary>
    /// Here all 1000 functions are resumed in each frame.
    /// </summary>
    [Measure]
    public static string FrameWith1000ResumedStepFunctions() => RunStepFunctions(Wait.Frame);

    [Measure]
    public static string FrameWith100PlayingClips()
    {
        using var host = EngineHost.Headless();
        // The hundred players share this one clip. It loops, so they are still playing after the
        // warm-up.
        var clip = new Clip("turn", 1, ClipWrap.Loop,
        [
            new ClipTrack("", "LocalEuler.z", Curve.Smooth), new ClipTrack("", "LocalScale.x", Curve.Smooth),
            new ClipTrack("", "LocalPosition.y", Curve.Smooth), new ClipTrack("", "LocalPosition.x", Curve.Smooth),
        ], []);
        for (int i = 0; i < 100; i++)
        {
            var player = new SceneObject("moving").Add<ClipPlayer>();
            player.Clips = [clip];
            player.Play();
        }
        return Benchmark.Steps(1000, () => host.Frame(), warmUp: 5000);
    }

    /// <summary>Copies and destroys a tree like a hero card's.</summary>
    [Measure]
    public static string CopyOf100Objects()
    {
        using var host = EngineHost.Headless();
        var template = MakeTree();
        // The copy is destroyed within the same step, so the scene does not grow from step to
        // step.
        return Benchmark.Steps(1000, () => template.Copy().DestroyNow(), warmUp: 5000);
    }

    private static string RunStepFunctions(Wait wait)
    {
        using var host = EngineHost.Headless();
        // One object runs all the functions; each call of WaitForever gives an enumerator of its
        // own.
        var idle = new SceneObject("idle").Add<Idle>();
        for (int i = 0; i < 1000; i++)
            idle.Run(WaitForever());
        return Benchmark.Steps(1000, () => host.Frame(), warmUp: 5000);

        IEnumerator<Wait> WaitForever()
        {
            while (true)
                yield return wait;
        }
    }

    /// <summary>
    /// Builds 100 objects: the root, 10 branches and 89 leaves. Number 0 goes under the root and 1
    /// to 9 under it, number 10 is the next branch, and so on; a branch must therefore be made
    /// before its leaves. The last branch has only 8 leaves, 91 to 98.
    /// </summary>
    private static SceneObject MakeTree()
    {
        var root = new SceneObject("root") { Active = false };
        for (int i = 0; i < 99; i++)
            new SceneObject("child", i % 10 == 0 ? root : root.Child(i / 10)).Add<Holder>().Other = root;
        return root;
    }

    /// <summary>
    /// Gives a copy something to carry over: a text, a number, a list, and a reference to the root
    /// of the tree being copied.
    /// </summary>
    private sealed class Holder : Component
    {
        public SceneObject? Other;
        public string Text = "text";
        public int Number = 3;
        public List<int> Numbers = [];
    }

    /// <summary>
    /// Has no methods of its own, so what is measured is the engine's own work for an object.
    /// </summary>
    private sealed class Idle : Component;
}
