/*
 * Fill rebuilds the mesh of one canvas run from its entries, which come in drawing order. Sort
 * drops what cannot be seen and gives each filled mesh span to Join, which adds it to a batch;
 * Emit then writes the batches in order, with positions in canvas space. A batch is a chain of
 * indices into the shared pieces list. Both lists are static and cleared by each Fill, so one Fill
 * must not run during another.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Merges graphics into few draw calls. A graphic joins an earlier batch with the same texture if nothing drawn in between
/// overlaps it.
/// </summary>
internal static class Batcher
{
    // Matches further back are rare, and searching would cost more than the draw call.
    private const int SEARCH_DEPTH = 12;

    private static readonly List<Piece> pieces = [];
    private static readonly List<Batch> batches = [];

    /// <summary>One span of a graphic's mesh.</summary>
    private struct Piece
    {
        public int Entry, Span;
        public Area Bounds;
        /// <summary>
        /// The clip hides part of the graphic, so its triangles have to be clipped one by one.
        /// </summary>
        public bool IsCut;
        /// <summary>
        /// The index of the batch's next piece; -1 ends the chain.
        /// </summary>
        public int Next;
    }

    private struct Batch
    {
        public Texture? Texture;
        public Material? Material;
        /// <summary>
        /// Encloses all the batch's pieces, gaps included, so it serves only as a quick first test
        /// for overlap.
        /// </summary>
        public Area Bounds;
        public int First, Last;
    }

    public static void Fill(CanvasRun run, ReadOnlySpan<CanvasEntry> entries)
    {
        pieces.Clear();
        batches.Clear();
        float pixelsPerUnit = run.Tree.Canvas.PixelsPerUnit;
        var view = run.Tree.Root.Area;
        for (int i = 0; i < entries.Length; i++)
            Sort(i, entries[i], pixelsPerUnit, view);
        run.Mesh.Clear();
        var grid = new PixelGrid(pixelsPerUnit, view.Min);
        foreach (ref readonly var batch in CollectionsMarshal.AsSpan(batches))
        {
            run.Mesh.SetTexture(batch.Texture, batch.Material);
            for (int at = batch.First; at >= 0; at = pieces[at].Next)
                Emit(run.Mesh, pieces[at], entries[pieces[at].Entry], grid);
        }
    }

    private static void Sort(int index, in CanvasEntry entry, float pixelsPerUnit, in Area view)
    {
        var graphic = entry.Graphic;
        if (entry.Opacity <= 0)
            return;
        var estimate = TransformArea(graphic.Bounds(entry.Area), entry);
        // Testing before GetMesh spares hidden graphics the work of building a mesh. While
        // Screen.AwaitsSprites is set, only the clip can skip that step, so graphics outside the
        // view still get their mesh. The bounds are read again afterwards, and that second test
        // decides.
        if (IsHidden(entry, estimate, view) && (!Screen.AwaitsSprites || entry.Clip?.Hides(estimate) == true))
            return;
        var mesh = graphic.GetMesh(entry.Area, pixelsPerUnit);
        var bounds = TransformArea(graphic.Bounds(entry.Area), entry);
        if (mesh.VertexCount == 0 || IsHidden(entry, bounds, view))
            return;
        // Without a clip the comparison is null == false, which is false, so the graphic is not
        // cut.
        bool isCut = entry.Clip?.Shows(bounds) == false;
        // A graphic outside the canvas plane may overlap anything.
        if (!IsFlat(entry.ToCanvas))
            bounds = Area.Infinite;
        // Spans are joined one at a time, because each may have its own texture and material.
        for (int i = 0; i < mesh.Spans.Count; i++)
            if (mesh.Spans[i].IndexCount > 0)
                Join(
                    new() { Entry = index, Span = i, Bounds = bounds, IsCut = isCut, Next = -1 },
                    mesh.Spans[i].Texture, mesh.Spans[i].Material ?? graphic.Material);
    }

    /// <summary>
    /// The view test applies only to flat, axis-aligned graphics; a rotated or tilted one can be
    /// hidden only by its clip.
    /// </summary>
    private static bool IsHidden(in CanvasEntry entry, in Area bounds, in Area view) =>
        entry.Clip?.Hides(bounds) == true || (entry.IsAxisAligned && IsFlat(entry.ToCanvas) && !view.Overlaps(bounds));

    /// <summary>
    /// A point (x, y, 0) gets the Z value x * M13 + y * M23 + M43, so with all three at zero the
    /// graphic stays in the canvas plane.
    /// </summary>
    private static bool IsFlat(in Matrix4x4 toCanvas) => toCanvas.M13 == 0 && toCanvas.M23 == 0 && toCanvas.M43 == 0;

    private static void Join(in Piece piece, Texture? texture, Material? material)
    {
        int number = pieces.Count;
        pieces.Add(piece);
        var all = CollectionsMarshal.AsSpan(batches);
        // With 30 batches, the search runs from index 29 down to 18.
        int last = Math.Max(0, all.Length - SEARCH_DEPTH);
        for (int i = all.Length - 1; i >= last; i--)
        {
            ref var batch = ref all[i];
            if (batch.Texture == texture && batch.Material == material)
            {
                // Linking at the end of the chain keeps the drawing order within the batch. Piece
                // is a struct, so it is changed in place through a span, which is taken after the
                // Add above because that may replace the list's array.
                CollectionsMarshal.AsSpan(pieces)[batch.Last].Next = number;
                batch.Last = number;
                batch.Bounds = batch.Bounds.Include(piece.Bounds);
                return;
            }
            // Joining an older batch would draw the piece beneath this one, which is wrong where
            // they overlap. With an image, a label and a second image of the first one's texture,
            // the second image joins the first unless it touches the label. The match is tested
            // before this, since overlap inside the same batch does no harm.
            if (Overlaps(batch, piece.Bounds))
                break;
        }
        batches.Add(new()
        {
            Texture = texture,
            Material = material,
            Bounds = piece.Bounds,
            First = number,
            Last = number,
        });
    }

    private static bool Overlaps(in Batch batch, in Area bounds)
    {
        if (!batch.Bounds.Overlaps(bounds))
            return false;
        var all = CollectionsMarshal.AsSpan(pieces);
        // The batch's bounds may span empty space: two pieces at the ends of a row do not block a
        // third between them.
        for (int at = batch.First; at >= 0; at = all[at].Next)
            if (all[at].Bounds.Overlaps(bounds))
                return true;
        return false;
    }

    private static void Emit(UIMesh into, in Piece piece, in CanvasEntry entry, in PixelGrid grid)
    {
        var toCanvas = entry.ToCanvas;
        bool snapsCorners = entry.IsAxisAligned && entry.Graphic.SnapsCorners;
        // Snapping only the translation moves the graphic as a whole and keeps its shape. With
        // SnapsCorners, each vertex is snapped instead, so the edges meet the grid though the size
        // may change slightly.
        if (entry.IsAxisAligned && !snapsCorners)
            toCanvas.Translation = grid.Snap(toCanvas.Translation);
        var mesh = entry.Graphic.Mesh;
        if (piece.IsCut)
        {
            EmitClipped(into, mesh, mesh.Spans[piece.Span], entry, toCanvas, snapsCorners ? grid : null);
            return;
        }
        // Marks where this piece begins, so that the loop below leaves the vertices of earlier
        // pieces alone.
        int first = into.VertexCount;
        into.Append(mesh, piece.Span, toCanvas, entry.Opacity);
        if (snapsCorners)
            foreach (ref var vertex in into.Vertices[first..])
                vertex.Position = grid.Snap(vertex.Position);
    }

    private static void EmitClipped(UIMesh into, UIMesh mesh, in UIMesh.Span span, in CanvasEntry entry, in Matrix4x4 toCanvas, PixelGrid? grid)
    {
        Span<UIVertex> corners = stackalloc UIVertex[3];
        var indices = mesh.Indices.Slice(span.FirstIndex, span.IndexCount);
        for (int i = 0; i < indices.Length; i += 3)
        {
            for (int k = 0; k < 3; k++)
            {
                ref var corner = ref corners[k];
                // Indices count from the span's BaseVertex. The corners are copies, so the
                // graphic's own mesh stays unchanged for later fills.
                corner = mesh.Vertices[span.BaseVertex + indices[i + k]];
                corner.Position = Vector3.Transform(corner.Position, toCanvas);
                corner.Position = grid?.Snap(corner.Position) ?? corner.Position;
                corner.Color = corner.Color.Fade(entry.Opacity);
            }
            // IsCut is set only for an entry with a clip, so Clip is not null here.
            entry.Clip!.ClipTriangle(into, corners[0], corners[1], corners[2]);
        }
    }

    /// <summary>The axis-aligned bounds of the transformed area.</summary>
    private static Area TransformArea(in Area area, in CanvasEntry entry)
    {
        ref readonly var toCanvas = ref entry.ToCanvas;
        if (entry.IsAxisAligned)
        {
            // An axis-aligned entry is treated as purely moved, so only the translation is read.
            var offset = new Vector2(toCanvas.M41, toCanvas.M42);
            return new(area.Min + offset, area.Max + offset);
        }
        var center = Vector3.Transform(new Vector3(area.Center, 0), toCanvas);
        var half = area.Size / 2;
        // Absolute values add up how far both half sides reach along each axis. An area of 100 by
        // 20 turned by 90 degrees has half sides 50 and 10 and a reach of (10, 50), so its bounds
        // are 20 by 100.
        var reach = new Vector2(
            MathF.Abs(half.X * toCanvas.M11) + MathF.Abs(half.Y * toCanvas.M21),
            MathF.Abs(half.X * toCanvas.M12) + MathF.Abs(half.Y * toCanvas.M22));
        var middle = new Vector2(center.X, center.Y);
        return new(middle - reach, middle + reach);
    }
}
