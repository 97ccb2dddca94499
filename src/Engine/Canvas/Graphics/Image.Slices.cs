using System.Numerics;

namespace Engine;

// Sliced and tiled images: strips along each axis, crossed with one another.
public partial class Image
{
    // Above this count, tiles are too small to see and are drawn as one.
    private const int MAX_TILES = 200;

    private static readonly List<Strip> columns = [], rows = [];

    /// <summary>An interval on one axis and the part of the sprite it shows, as fractions from the lower left.</summary>
    private readonly record struct Strip(float From, float To, float PartFrom, float PartTo);

    private void FillSlices(UIMesh mesh, in Area area, float pixelsPerUnit)
    {
        if (!Sprite!.TryGetTexture(CutStrips(area) * pixelsPerUnit, out var texture, out var uv))
            return;
        mesh.SetTexture(texture);
        foreach (var row in rows)
            foreach (var column in columns)
                AddPart(mesh, area, uv, column, row);
    }

    private void AddPart(UIMesh mesh, in Area area, in UvRect uv, in Strip column, in Strip row)
    {
        UIVertex Corner(float x, float y, float partX, float partY, in Area area, in UvRect uv) => new()
        {
            Position = new(x, y, 0),
            Uv = uv.At(partX, partY),
            Uv2 = (new Vector2(x, y) - area.Min) / area.Size,
            Color = Color,
            Shine = Shine,
        };
        mesh.AddQuad(
            Corner(column.From, row.From, column.PartFrom, row.PartFrom, area, uv),
            Corner(column.From, row.To, column.PartFrom, row.PartTo, area, uv),
            Corner(column.To, row.To, column.PartTo, row.PartTo, area, uv),
            Corner(column.To, row.From, column.PartTo, row.PartFrom, area, uv));
    }

    private Vector2 SlicedPointAt(Vector2 point, in Area area)
    {
        CutStrips(area);
        return new(PartAt(columns, point.X), PartAt(rows, point.Y));
    }

    private static float PartAt(List<Strip> strips, float position)
    {
        foreach (var strip in strips)
            if (position >= strip.From && position < strip.To)
                return float.Lerp(strip.PartFrom, strip.PartTo, (position - strip.From) / (strip.To - strip.From));
        return 0;
    }

    /// <summary>Computes the column and row strips and returns the scale of the borders.</summary>
    private float CutStrips(in Area area)
    {
        var (size, border) = (Sprite!.Size, Sprite.Border);
        // Without top and bottom borders the full height stretches, so scale the ends with it to keep their aspect ratio.
        float scale = border is { Top: 0, Bottom: 0, IsEmpty: false } ? area.Size.Y / size.Y : SliceScale;
        float width = border.Left + border.Right, height = border.Top + border.Bottom;
        // If the borders don't fit, shrink them all uniformly.
        if (width * scale > area.Size.X)
            scale = area.Size.X / width;
        if (height * scale > area.Size.Y)
            scale = area.Size.Y / height;
        CutAxis(columns, area.Min.X, area.Max.X, border.Left, border.Right, size.X, scale);
        // Tiles start at the top, so this axis is split from there.
        CutAxis(rows, area.Max.Y, area.Min.Y, border.Top, border.Bottom, size.Y, scale);
        for (int i = 0; i < rows.Count; i++)
            rows[i] = new(rows[i].To, rows[i].From, 1 - rows[i].PartTo, 1 - rows[i].PartFrom);
        return scale;
    }

    private void CutAxis(List<Strip> strips, float start, float end, float before, float after, float size, float scale)
    {
        float direction = MathF.Sign(end - start);
        float innerStart = start + before * scale * direction, innerEnd = end - after * scale * direction;
        float partStart = before / size, partEnd = 1 - after / size;
        strips.Clear();
        if (before > 0)
            strips.Add(new(start, innerStart, 0, partStart));
        CutInner(strips, innerStart, innerEnd, partStart, partEnd, (size - before - after) * scale);
        if (after > 0)
            strips.Add(new(innerEnd, end, partEnd, 1));
    }

    private void CutInner(List<Strip> strips, float start, float end, float partStart, float partEnd, float tile)
    {
        float length = MathF.Abs(end - start);
        if (length < 0.001f)
            return;
        if (Kind != ImageKind.Tiled || tile <= 0 || length / tile > MAX_TILES)
        {
            strips.Add(new(start, end, partStart, partEnd));
            return;
        }
        float direction = MathF.Sign(end - start);
        for (float at = 0; at < length - 0.001f; at += tile)
        {
            float shown = Math.Min(tile, length - at);
            strips.Add(new(start + at * direction, start + (at + shown) * direction, partStart, float.Lerp(partStart, partEnd, shown / tile)));
        }
    }
}
