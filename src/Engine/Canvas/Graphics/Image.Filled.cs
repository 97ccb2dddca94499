using System.Numerics;

namespace Engine;

// Partly drawn images: linear fills, radial fills and cut corners.
public partial class Image
{
    private void FillPart(UIMesh mesh, in Area area, in UvRect uv)
    {
        if (Amount <= 0)
            return;
        if (From is FillFrom.Clockwise or FillFrom.Counterclockwise)
        {
            FillRadial(mesh, area, uv);
            return;
        }
        var (min, max) = From switch
        {
            FillFrom.Left => (new Vector2(0, 0), new Vector2(Amount, 1)),
            FillFrom.Right => (new Vector2(1 - Amount, 0), new Vector2(1, 1)),
            FillFrom.Bottom => (new Vector2(0, 0), new Vector2(1, Amount)),
            _ => (new Vector2(0, 1 - Amount), new Vector2(1, 1)),
        };
        mesh.AddQuad(
            PointAt(min, area, uv), PointAt(new(min.X, max.Y), area, uv),
            PointAt(max, area, uv), PointAt(new(max.X, min.Y), area, uv));
    }

    /// <summary>Draws the middle at full height and a tapered strip at each side.</summary>
    private void FillCut(UIMesh mesh, in Area area, in UvRect uv)
    {
        var cut = Vector2.Min(new Vector2(CutCorners) / area.Size, new(0.5f));
        AddColumn(mesh, area, uv, 0, cut.Y, cut.X, 0);
        AddColumn(mesh, area, uv, cut.X, 0, 1 - cut.X, 0);
        AddColumn(mesh, area, uv, 1 - cut.X, 0, 1, cut.Y);
    }

    /// <summary>Adds a trapezoid between two vertical edges, each inset at the top and bottom.</summary>
    private void AddColumn(UIMesh mesh, in Area area, in UvRect uv, float left, float leftCut, float right, float rightCut) =>
        mesh.AddQuad(
            PointAt(new(left, leftCut), area, uv), PointAt(new(left, 1 - leftCut), area, uv),
            PointAt(new(right, 1 - rightCut), area, uv), PointAt(new(right, rightCut), area, uv));

    /// <summary>Draws a triangle fan from the centre through the corners, up to the fill angle.</summary>
    private void FillRadial(UIMesh mesh, in Area area, in UvRect uv)
    {
        var half = area.Size / 2;
        float corner = MathF.Atan2(half.X, half.Y);
        Span<float> stops = [corner, MathF.PI - corner, MathF.PI + corner, MathF.Tau - corner, MathF.Tau];
        float end = Amount * MathF.Tau;
        var center = PointAt(new(0.5f), area, uv);
        var last = EdgeAt(0, half, area, uv);
        foreach (float stop in stops)
        {
            var next = EdgeAt(Math.Min(stop, end), half, area, uv);
            mesh.AddTriangle(center, last, next);
            last = next;
            if (stop >= end)
                return;
        }
    }

    /// <summary>The vertex where a ray from the centre at that angle meets the edge.</summary>
    private UIVertex EdgeAt(float angle, Vector2 half, in Area area, in UvRect uv)
    {
        var hand = new Vector2(MathF.Sin(angle), MathF.Cos(angle));
        float length = Math.Min(half.X / Math.Max(MathF.Abs(hand.X), 1e-6f), half.Y / Math.Max(MathF.Abs(hand.Y), 1e-6f));
        var part = hand * length / half / 2;
        if (From == FillFrom.Counterclockwise)
            part.X = -part.X;
        return PointAt(part + new Vector2(0.5f), area, uv);
    }

    private UIVertex PointAt(Vector2 part, in Area area, in UvRect uv) => new()
    {
        Position = new(area.Min + area.Size * part, 0),
        Uv = uv.At(part.X, part.Y),
        Uv2 = part,
        Color = Color,
        Shine = Shine,
    };
}
