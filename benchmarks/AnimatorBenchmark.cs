/*
 * Measures what one engine frame costs with many animators, in a headless host. For the bare
 * trees, Run writes a temporary content folder with generated clips and a two-state controller,
 * installs it, gives each of the hundred trees an animator and hands host.Frame to
 * Benchmark.Steps. The heroes take the same way with the repository's real content. Both run 5000
 * unmeasured frames before the 1000 that count.
 */
using System.Text.Json;
using Engine;

namespace Brask.Benchmarks;

/// <summary>A hundred animators on bare trees of joints: a hundredth of a row is the cost of one.</summary>
public static class AnimatorBenchmark
{
    private const int ANIMATORS = 100;

    [Measure]
    public static string FrameWith100AnimatorsOf15Joints() => Run(15, fading: false);

    [Measure]
    public static string FrameWith100AnimatorsOf28Joints() => Run(28, fading: false);

    [Measure]
    public static string FrameWith100AnimatorsOf15JointsInTransition() => Run(15, fading: true);

    /// <summary>Heroes with skinned joints, as a battle has them.</summary>
    [Measure]
    public static string FrameWith25RunningHeroes()
    {
        using var host = EngineHost.Headless();
        Assets.Install(Path.Combine(Repository.Root, "content"));
        for (int i = 0; i < 25; i++)
        {
            var model = new SceneObject("hero").Add<Model>();
            model.Source = Assets.Load<Figure>("figures/heroes/runa");
            var animator = model.Object.Add<Animator>();
            animator.Controller = Assets.Load<Controller>("controllers/fighter");
            animator.SetBool("is_moving", true);
        }
        return Benchmark.Steps(1000, () => host.Frame(), warmUp: 5000);
    }

    private static string Run(int joints, bool fading)
    {
        using var host = EngineHost.Headless();
        string content = Directory.CreateTempSubdirectory("animators").FullName;
        try
        {
            File.WriteAllText(Path.Combine(content, "moves.json"), MakeMoves(joints));
            File.WriteAllText(Path.Combine(content, "controller.xml"),
                $"""
                <Controller moves="moves">
                  <State name="idle"><To state="run" after="0.5" over="{(fading ? 10000 : 0)}"/></State><State name="run"/>
                </Controller>
                """);
            Assets.Install(content);
            for (int i = 0; i < ANIMATORS; i++)
                MakeTree(joints).Add<Animator>().Controller = Assets.Load<Controller>("controller");
            return Benchmark.Steps(1000, () => host.Frame(), warmUp: 5000);
        }
        finally
        {
            // Runs after a failed benchmark too, so no temporary folder stays behind. The host is
            // disposed only after this, when the method ends.
            Directory.Delete(content, recursive: true);
        }
    }

    /// <summary>Two looping clips with eight keys for every joint.</summary>
    private static string MakeMoves(int joints)
    {
        // Key 7 of joint 14 holds [7 * 14 % 40, 14, 7 * 5 % 30] = [18, 14, 5] and stands at 7 * 60
        // = 420, within the clip's length of 480. The differing values keep neighbouring keys from
        // being equal.
        var keys = Enumerable.Range(0, 8).Select(key => Enumerable.Range(0, joints)
            .ToDictionary(joint => $"joint{joint}", joint => (object)new[] { key * joint % 40, joint, key * 5 % 30 })
            .Append(new("at", key * 60))
            .ToDictionary());
        var clip = new { length = 480, loop = true, keys };
        return JsonSerializer.Serialize(new { rig = "none", clips = new { idle = clip, run = clip } });
    }

    private static SceneObject MakeTree(int joints)
    {
        var root = new SceneObject("figure");
        // Each joint has up to three children: joints 1 to 3 hang on joint 0, 4 to 6 on joint 1. A
        // parent's number is lower than its child's, so FindDescendant finds it already made.
        for (int i = 0; i < joints; i++)
            new SceneObject($"joint{i}", i == 0 ? root : root.FindDescendant($"joint{(i - 1) / 3}"));
        return root;
    }
}
