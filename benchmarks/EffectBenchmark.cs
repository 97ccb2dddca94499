/*
 * Measures frames with many copies of one looping effect against frames of the same scene without
 * them. The effect is written to a temporary content folder beside copies of the two shared files,
 * and that folder is installed in place of the repository's content.
 */
using Engine;

namespace Brask.Benchmarks;

public static class EffectBenchmark
{
    private const int EFFECTS = 50;

    /// <summary>
    /// Loops, so that the effect doesn't run out during the warm-up and the 2,000 measured frames.
    /// </summary>
    private const string CROWDED = """
        {
          "on": "target", "length": 1000, "loop": true, "tones": "fire",
          "tracks": [
            {"mesh": "ring", "r": 1, "wide": 0.4},
            {"mesh": "burst", "pos": [0, 1, 0], "rot": [0, 0, "0:0 1000:90"]},
            {"mesh": "plume", "face": "stand"},
            {"mesh": "slash", "pos": [0, 1, 0], "from": "0:0 1000:360", "to": "0:180 1000:540"},
            {"sparks": "spark", "count": 60, "over": 1000, "life": [1000, 1000], "size": [0.2, 0.4], "dir": [0, 1, 0], "cone": 60,
              "speed": [2, 5], "pull": 3}
          ]
        }
        """;

    /// <summary>All that one effect of 60 sparks and 4 shapes costs a frame, seen by a camera.</summary>
    [Measure]
    public static string EffectOf60SparksAnd4Shapes()
    {
        string folder = Directory.CreateTempSubdirectory("effects").FullName;
        try
        {
            string effects = Directory.CreateDirectory(Path.Combine(folder, "effects")).FullName;
            foreach (string shared in (string[])["shapes.json", "tones.json"])
                File.Copy(Path.Combine(Repository.Root, "content/effects", shared), Path.Combine(effects, shared));
            File.WriteAllText(Path.Combine(effects, "crowded.json"), CROWDED);
            using var host = EngineHost.Headless();
            Assets.Install(folder);
            new SceneObject("eye").Add<Camera>().Transform.WorldPosition = new(0, 1, -8);
            // Has to run before the effects are added, with the camera already in place, so that
            // only the effects differ.
            string empty = Frames(host);
            for (int i = 0; i < EFFECTS; i++)
            {
                var effect = new SceneObject("effect").Add<Particles>();
                effect.Source = Assets.Load<EffectFile>("effects/crowded");
                effect.Play();
            }
            // The row covers all 50 effects together and still includes the empty scene. From the
            // empty row only the text before its first unit is kept.
            return $"{Frames(host)}   for {EFFECTS}; without any {empty.Split("µs")[0].Trim()} µs";
        }
        finally
        {
            // The host is declared inside the try, so it is disposed before its folder goes, also
            // after an exception.
            Directory.Delete(folder, recursive: true);
        }
    }

    private static string Frames(EngineHost host) => Benchmark.Steps(2000, () => host.Frame(), warmUp: 500);
}
