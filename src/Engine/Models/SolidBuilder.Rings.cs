/*
 * Places one ring of vertices per path point, then joins neighbouring rings with side faces and
 * closes the two ends. PlaceRings must run before JoinRings, which relies on the vertex ranges it
 * leaves in the list of rings. Lofts keep fixed horizontal axes, while limbs carry theirs along
 * from ring to ring.
 */
using System.Numerics;

namespace Engine;

// Lofts and limbs: rings of corners, joined by quads.
internal sealed partial class SolidBuilder
{
    private readonly List<(int First, int Count)> rings = [];

    private void PlaceRings()
    {
        rings.Clear();
        var (across, ahead) = (Vector3.UnitX, Vector3.UnitZ);
        for (int i = 0; i < solid.Points.Length; i++)
        {
            var ring = solid.Points[i];
            // A loft ring of [0, 1, 0, 0.5, 0.2] has the radii 0.5 across and 0.2 ahead; without
            // the fifth number both are 0.5.
            float width = ring[3], depth = ring.Length > 4 ? ring[4] : width;
            if (solid.Shape == SolidShape.Limb)
            {
                (across, ahead) = Turn(i, across);
                depth = width * solid.Flat;
            }
            int first = points.Count;
            // Zero radii make a tip of one vertex, to which Join runs triangles and which gets no
            // cap.
            if (width == 0 && depth == 0)
                points.Add(new(Middle(i), PlaceOf(i)));
            else
                foreach (var corner in solid.Corners!)
                    points.Add(new(Middle(i) + across * (width * corner.X) + ahead * (depth * corner.Y), PlaceOf(i)));
            rings.Add((first, points.Count - first));
        }
    }

    /// <summary>Parallel-transports the ring's axes along the path, so that neighbouring rings don't twist.</summary>
    private (Vector3 Across, Vector3 Ahead) Turn(int ring, Vector3 across)
    {
        // Runs from the previous centre to the next, clamped at both ends. The two must differ, or
        // there is no direction to normalize.
        var direction = Vector3.Normalize(Middle(Math.Min(ring + 1, solid.Points.Length - 1)) - Middle(Math.Max(ring - 1, 0)));
        // Starts with an axis well away from the path's direction, or the projection below would
        // leave almost nothing.
        if (ring == 0)
            across = MathF.Abs(direction.X) > 0.9f ? Vector3.UnitZ : Vector3.UnitX;
        across = Vector3.Normalize(across - direction * Vector3.Dot(across, direction));
        return (across, Vector3.Cross(across, direction));
    }

    private Vector3 Middle(int ring) => new(solid.Points[ring]);

    private void JoinRings()
    {
        for (int i = 0; i + 1 < rings.Count; i++)
            Join(rings[i], rings[i + 1], solid.Colors[Math.Min(i, solid.Colors.Length - 1)]);
        if (rings[0].Count > 1)
            AddOutline(rings[0].First, rings[0].Count, true, solid.Colors[0]);
        if (rings[^1].Count > 1)
            AddOutline(rings[^1].First, rings[^1].Count, false, solid.Colors[^1]);
    }

    private void Join((int First, int Count) lower, (int First, int Count) upper, string color)
    {
        // Between two tips this is 1, and the loop adds nothing.
        int sides = Math.Max(lower.Count, upper.Count);
        for (int i = 0; i < sides && sides > 1; i++)
        {
            int next = (i + 1) % sides;
            if (lower.Count == 1)
                AddTriangle(lower.First, upper.First + next, upper.First + i, color);
            else if (upper.Count == 1)
                AddTriangle(lower.First + i, lower.First + next, upper.First, color);
            else
                AddQuad(lower.First + i, lower.First + next, upper.First + next, upper.First + i, color);
        }
    }
}
