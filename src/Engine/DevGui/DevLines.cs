/*
 * Collects lines through Add and turns them into one mesh of flat quads, rebuilt for each camera,
 * since their width and facing depend on the view. Lines stay until Clear, which has to run before
 * those of a new frame are added.
 */
using System.Numerics;

namespace Engine;

/// <summary>Draws world-space lines with a constant width on screen.</summary>
internal sealed class DevLines : Renderer
{
    private const float PIXELS = 2;

    /// <summary>
    /// Corners 0 and 1 lie at From, 2 and 3 at To; the two triangles share the edge from 1 to 2.
    /// </summary>
    private static readonly ushort[] quad = [0, 1, 2, 2, 1, 3];

    private readonly List<(Vector3 From, Vector3 To, Color Color)> lines = [];
    private readonly EffectMesh mesh = new();

    public DevLines() => SharedMaterials = [Material.Effect];

    public override Bounds Bounds
    {
        get
        {
            // Starts from a real point, as an empty default would stretch the bounds to the
            // world's origin.
            var bounds = lines.Count == 0 ? default : new Bounds(lines[0].From, lines[0].From);
            foreach (var (from, to, _) in lines)
                bounds = bounds.Including(from).Including(to);
            return bounds;
        }
    }

    private protected override Matrix4x4 MeshToWorld => Matrix4x4.Identity;

    public void Add(Vector3 from, Vector3 to, Color color) => lines.Add((from, to, color));

    public void Clear() => lines.Clear();

    internal override IMesh? MeshFor(Camera camera)
    {
        mesh.Clear();
        var eye = camera.Transform;
        float pixel = camera.HalfHeightAt(1) * 2 / Math.Max(1, camera.PixelArea.Size.Y);
        foreach (var (from, to, color) in lines)
        {
            var corners = mesh.Add(4, quad);
            if (corners.IsEmpty)
                break;
            var paint = EffectVertex.Paint(color);
            for (int i = 0; i < corners.Length; i++)
            {
                var end = i < 2 ? from : to;
                var aside = Vector3.Cross(eye.WorldPosition - end, to - from);
                float depth = Vector3.Dot(end - eye.WorldPosition, eye.Forward);
                // Half the width goes to either side, which makes 2 pixels in total. The lower
                // limit avoids a division by zero when the line points straight at the eye.
                aside *= pixel * depth * PIXELS / 2 / MathF.Max(aside.Length(), 1e-6f);
                corners[i] = EffectVertex.Make(new(i % 2 == 0 ? end - aside : end + aside, 0), paint);
            }
        }
        return mesh;
    }
}
