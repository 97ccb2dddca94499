/*
 * Compares the frame time of a crowded scene in the engine with that of BareCrowd. Fill builds the
 * scene of camera, ground, walking heroes and sparks, and Play counts its frames. The constants,
 * PlaceOf and FillSparks depend on nothing but their arguments, so the same crowd can be laid out
 * without the scene.
 */
using System.Numerics;
using Engine;

namespace Brask.Benchmarks;

/// <summary>
/// A crowded battle in a real window, beside a bare program that hands the same triangles to Raylib and does nothing
/// else. Both take turns, so that whatever else the machine does slows both.
/// </summary>
public static class CrowdBenchmark
{
    internal const int FIGURES = 25;
    internal const int PARTICLES = 1000;
    internal const int FRAMES = 360;
    private const int TURNS = 3;

    internal static readonly string[] Heroes = ["runa", "eskil", "maren", "halvard", "tove", "zeba", "pelle", "fenn", "bodil", "keiro"];

    [Measure]
    public static string CrowdOf25InTheWindow()
    {
        if (!WindowRun.HasDisplay)
            return "needs a display";
        var (ours, bare) = (new FrameCost(), new FrameCost());
        for (int turn = 0; turn < TURNS; turn++)
        {
            WindowRun.Play("crowd", () => Play(ours));
            BareCrowd.Run(bare);
        }
        // Frame rates are the inverse of frame times, hence the bare mean on top: 2 ms bare
        // against 4 ms here gives 50 %.
        return $"{ours}; the bare program {bare}: {bare.Mean / ours.Mean:P0} of its frames a second";
    }

    private static IEnumerator<Wait> Play(FrameCost cost)
    {
        App.TargetFrameRate = 0;
        Fill();
        for (int i = 0; i < FRAMES; i++)
        {
            // FrameCost skips its warm-up in each turn, so frames 81 to 359 count: 279 a turn, 837
            // in all.
            cost.Count(i);
            yield return Wait.Frame;
        }
        yield return Wait.For(WindowRun.RequireScene("crowd"));
    }

    internal static void Fill()
    {
        Assets.Install(Path.Combine(Repository.Root, "content"));
        var eye = new SceneObject("eye").Add<Camera>();
        (eye.FieldOfView, eye.Transform.WorldEuler) = (33, new(36, 0, 0));
        // Needs the rotation set above, as Forward follows from it. The camera backs off 14 units
        // and so looks at the origin, the middle of the crowd.
        eye.Transform.WorldPosition = -eye.Transform.Forward * 14;
        new SceneObject("ground").Add<Model>().Source = Assets.Load<Figure>("figures/grounds/yard");
        for (int i = 0; i < FIGURES; i++)
        {
            var model = new SceneObject("hero").Add<Model>();
            // With 25 figures and ten names, the first five heroes stand there three times and the
            // others twice.
            model.Source = Assets.Load<Figure>($"figures/heroes/{Heroes[i % Heroes.Length]}");
            model.Transform.WorldPosition = PlaceOf(i);
            var animator = model.Object.Add<Animator>();
            animator.Controller = Assets.Load<Controller>("controllers/fighter");
            animator.SetBool("is_moving", true);
        }
        new SceneObject("sparks").Add<Sparks>();
    }

    /// <summary>
    /// Rows of five, 2 apart: figure 0 stands at (-4, 0, -4), figure 7 at (0, 0, -2) and figure 24
    /// at (4, 0, 4).
    /// </summary>
    internal static Vector3 PlaceOf(int figure) => new((figure % 5 - 2) * 2, 0, (figure / 5 - 2) * 2);

    internal static void FillSparks(Mesh mesh, float time)
    {
        mesh.Clear();
        for (int i = 0; i < PARTICLES; i++)
        {
            // Index and time alone give the place, without chance, so equal times give equal
            // meshes. The height climbs from 0 to 2 and starts over.
            var place = new Vector3(MathF.Sin(i * 1.7f) * 5, (i * 0.37f + time) % 2, MathF.Cos(i * 2.3f) * 5);
            int first = mesh.Add(new() { Position = place + new Vector3(0, -0.05f, 0), Color = Color32.White });
            mesh.Add(new() { Position = place + new Vector3(0.03f, 0, 0), Color = Color32.White });
            mesh.Add(new() { Position = place + new Vector3(0, 0.05f, 0), Color = Color32.White });
            mesh.Add(new() { Position = place + new Vector3(-0.03f, 0, 0), Color = Color32.White, Glow = 1 });
            mesh.AddQuad(first, first + 1, first + 2, first + 3);
        }
    }

    private sealed class Sparks : Component
    {
        private readonly Mesh mesh = new();

        protected override void OnStart() => Object.Add<MeshRenderer>().Mesh = mesh;

        protected override void OnFrame() => FillSparks(mesh, (float)Clock.Now);
    }
}
