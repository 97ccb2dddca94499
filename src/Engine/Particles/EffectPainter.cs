using System.Numerics;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>Builds an effect's mesh for one camera.</summary>
/// <remarks>Effects are authored right-handed in local space; <see cref="toWorld"/> converts them to world space.</remarks>
internal sealed class EffectPainter
{
    private static readonly float[] ribbonWidths = [1, 0.72f, 0.46f, 0.24f];

    private readonly Vector128<int>[] palette = new Vector128<int>[4];
    private int colors;
    private EffectMesh mesh = null!;
    private Matrix4x4 toWorld;
    private Color color;
    private Vector3 eye, right, up, backwards;
    private float length;
    private bool hasEye;

    // The position of the next shape, and the direction from there to the camera.
    private Vector3 origin, toEye;
    private float turned;

    /// <summary>The size multiplier of the shapes.</summary>
    public float Size { get; private set; }

    /// <summary>World metres per effect unit.</summary>
    public float Unit { get; private set; }

    public void Begin(EffectMesh mesh, Camera camera, in Matrix4x4 toWorld) => Begin(mesh, camera, toWorld, 1, 1, Color.White);

    /// <param name="length">The length multiplier of direction-aligned shapes.</param>
    public void Begin(EffectMesh mesh, Camera camera, in Matrix4x4 toWorld, float size, float length, Color color)
    {
        mesh.Clear();
        this.mesh = mesh;
        this.toWorld = toWorld;
        this.color = color;
        this.length = length;
        Size = size;
        Unit = new Vector3(toWorld.M21, toWorld.M22, toWorld.M23).Length();
        var view = camera.Transform;
        eye = view.WorldPosition;
        right = view.Right;
        up = view.Up;
        backwards = -view.Forward;
        hasEye = camera.Projection.M34 != 0;
    }

    /// <summary>Sets the colours of the following shapes.</summary>
    public void SetTones(Tones tones, float heat, float alpha)
    {
        colors = palette.Length;
        for (int i = 0; i < colors; i++)
        {
            var tone = tones.At(i + heat) * color;
            palette[i] = EffectVertex.Paint(tone with { A = tone.A * alpha });
        }
    }

    /// <summary>Uses up to four explicit colours instead of tones.</summary>
    public void SetColors(ReadOnlySpan<Color> chosen)
    {
        colors = Math.Min(chosen.Length, palette.Length);
        for (int i = 0; i < colors; i++)
            palette[i] = EffectVertex.Paint(chosen[i]);
    }

    /// <summary>Sets the position of the next shape.</summary>
    /// <param name="orbit">The rotation of position and shape around the vertical axis, in degrees to the left.</param>
    public void SetOrigin(Vector3 point, float orbit, float push)
    {
        turned = orbit;
        if (orbit != 0)
        {
            var (sine, cosine) = MathF.SinCos(orbit / Angles.DEGREES);
            point = new(point.X * cosine + point.Z * sine, point.Y, point.Z * cosine - point.X * sine);
        }
        origin = Vector3.Transform(point, toWorld);
        toEye = hasEye ? Vector3.Normalize(eye - origin) : backwards;
        origin += toEye * (push * Unit);
    }

    public void Add(FlatShape shape, Facing face, Vector2 size, float angle)
    {
        var (x, y) = face switch
        {
            Facing.Stand => BillboardAxes(Vector3.TransformNormal(Vector3.UnitY, toWorld)),
            Facing.Ground => BillboardAxes(Upwards(toEye) - toEye),
            Facing.Ahead => BillboardAxes(Ahead()),
            _ => (right, up),
        };
        if (angle != 0)
        {
            var (sine, cosine) = MathF.SinCos(angle / Angles.DEGREES);
            (x, y) = (x * cosine + y * sine, y * cosine - x * sine);
        }
        if (face == Facing.Ahead)
            size.Y *= length;
        Add(shape, x * (size.X * Unit), y * (size.Y * Unit));
    }

    /// <param name="direction">The direction of its top; zero means upright on screen.</param>
    public void AddSpark(FlatShape shape, float size, Vector3 direction)
    {
        var (x, y) = (right, up);
        size *= Size * Unit;
        if (direction != Vector3.Zero)
        {
            var side = Vector3.Cross(toEye, Vector3.TransformNormal(direction, toWorld));
            float length = side.Length();
            if (length > 1e-5f)
                (x, y) = (side / length, Vector3.Cross(side / length, toEye) * this.length);
        }
        Add(shape, x * size, y * size);
    }

    public void Add(BandShape shape, in Bend bend, Vector3 degrees)
    {
        var rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, turned / Angles.DEGREES) * RightHanded.FromAngles(degrees);
        var left = Vector3.TransformNormal(Vector3.Transform(Vector3.UnitX, rotation), toWorld);
        var top = Vector3.TransformNormal(Vector3.Transform(Vector3.UnitY, rotation), toWorld);
        var ahead = Vector3.TransformNormal(Vector3.Transform(Vector3.UnitZ, rotation), toWorld);
        var (upwards, outwards) = MathF.SinCos(bend.Lean / Angles.DEGREES);
        int count = shape.Along.Length;
        // The band's centre and cross direction at each position along it.
        Span<(Vector4 Middle, Vector4 Across)> ribs = stackalloc (Vector4, Vector4)[count];
        for (int repeat = 0; repeat < shape.Repeats; repeat++)
        {
            for (int i = 0; i < count; i++)
            {
                float along = (repeat + shape.Along[i]) / shape.Repeats;
                var (sine, cosine) = MathF.SinCos((bend.From + (bend.To - bend.From) * along) / Angles.DEGREES);
                var away = left * sine + ahead * cosine;
                ribs[i] = (
                    new(origin + away * bend.Radius + top * (bend.Rise * along), 0),
                    new((away * outwards + top * upwards) * bend.Width, 0));
            }
            var corners = mesh.Add(shape.Points.Length, shape.Triangles);
            for (int i = 0; i < corners.Length; i++)
            {
                var (along, across) = shape.Points[i];
                corners[i] = EffectVertex.Make(ribs[along].Middle + ribs[along].Across * across, palette[shape.Tones[i]]);
            }
        }
    }

    /// <summary>Adds one layered ribbon per colour, tapering to a point at the tail.</summary>
    /// <param name="width">The width of the widest layer, in world metres.</param>
    public void Add(Ribbon ribbon, float width)
    {
        for (int first = 0, end; first < ribbon.Points.Length; first = end)
        {
            end = ribbon.EndOfSegment(first);
            if (end - first > 1)
                for (int tone = 0; tone < colors; tone++)
                    Add(ribbon, first, end, width * ribbonWidths[tone] / 2, palette[tone]);
        }
    }

    private void Add(Ribbon ribbon, int first, int end, float width, Vector128<int> paint)
    {
        var points = ribbon.Points[first..end];
        var corners = mesh.Add(points.Length * 2, Ribbon.Strip(points.Length));
        if (corners.IsEmpty)
            return;
        for (int i = 0; i < points.Length; i++)
        {
            var point = points[i].Position;
            var direction = points[Math.Min(i + 1, points.Length - 1)].Position - points[Math.Max(i - 1, 0)].Position;
            var side = Vector3.Cross(hasEye ? eye - point : backwards, direction);
            side *= width * ribbon.Freshness(points[i]) / MathF.Max(side.Length(), 1e-6f);
            corners[i * 2] = EffectVertex.Make(new(point - side, 0), paint);
            corners[i * 2 + 1] = EffectVertex.Make(new(point + side, 0), paint);
        }
    }

    private void Add(FlatShape shape, Vector3 x, Vector3 y)
    {
        var corners = mesh.Add(shape.Points.Length, shape.Triangles);
        Vector4 middle = new(origin, 0), right = new(x, 0), up = new(y, 0);
        var points = shape.Points;
        var tones = shape.Tones;
        for (int i = 0; i < corners.Length; i++)
            corners[i] = EffectVertex.Make(middle + right * points[i].X + up * points[i].Y, palette[tones[i]]);
    }

    /// <summary>The axes of a billboard that keeps the given y and faces the camera as well as it can.</summary>
    private (Vector3 X, Vector3 Y) BillboardAxes(Vector3 y)
    {
        var side = Vector3.Cross(toEye, y);
        return side.LengthSquared() < 1e-9f ? (right, up) : (Vector3.Normalize(side), Vector3.Normalize(y));
    }

    /// <summary>Removes the downward component of a direction.</summary>
    private Vector3 Upwards(Vector3 direction)
    {
        var top = Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitY, toWorld));
        return top * Vector3.Dot(top, direction);
    }

    private Vector3 Ahead()
    {
        var (sine, cosine) = MathF.SinCos(turned / Angles.DEGREES);
        return Vector3.TransformNormal(new(sine, 0, cosine), toWorld);
    }
}
