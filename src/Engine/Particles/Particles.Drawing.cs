using System.Numerics;

namespace Engine;

// Building the mesh for a camera.
public sealed partial class Particles
{
    private static readonly EffectPainter painter = new();

    private EffectMesh? mesh;

    /// <summary>Effects are written for a figure of the rig's size.</summary>
    private float FigureScale => figure?.Figure?.Scale ?? 1;

    /// <summary>Conservative bounds for the whole playback.</summary>
    public override Bounds Bounds
    {
        get
        {
            var extent = new Vector3(radius * FigureScale * MathF.Max(1, Size) * MathF.Max(1, Speed) * MathF.Max(1, MathF.Abs(LengthScale)));
            var bounds = new Bounds(-extent, extent).Transformed(Transform.ToWorld);
            foreach (var run in runs)
                bounds = run.Ribbon?.Widen(bounds) ?? bounds;
            return bounds;
        }
    }

    /// <summary>The mesh is built in world space.</summary>
    private protected override Matrix4x4 MeshToWorld => Matrix4x4.Identity;

    internal override IMesh? MeshFor(Camera camera)
    {
        if (!IsAlive(children: false))
            return null;
        mesh ??= new();
        var toWorld = Matrix4x4.CreateScale(-FigureScale, FigureScale, FigureScale) * Transform.ToWorld;
        painter.Begin(mesh, camera, toWorld, Size, LengthScale, Color.WithAlpha(Color.A * FadeAlpha));
        foreach (var run in runs)
            if (run.Track is SparkTrack || run.Ribbon is not null || (isRunning && run.Lasts(time, Duration)))
                run.Track.Draw(run, time - run.Track.At, painter);
        return mesh;
    }
}
