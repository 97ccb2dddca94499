/*
 * Places a slab's outline twice, half the thickness to either side of its plane, and joins the
 * copies with two caps and one quad per edge.
 */
using System.Numerics;

namespace Engine;

// Slabs and marks: outlines with or without a thickness.
internal sealed partial class SolidBuilder
{
    private void PlaceSlab()
    {
        PlaceOutline(default);
        // The normal needs placed points, so the flat outline is measured first and then thrown
        // away.
        var half = NormalOf(Points) * (solid.Thick / 2);
        points.Clear();
        PlaceOutline(half);
        PlaceOutline(-half);
    }

    private void PlaceOutline(Vector3 offset)
    {
        for (int i = 0; i < solid.Points.Length; i++)
            points.Add(new(new Vector3(solid.Points[i]) + offset, PlaceOf(i)));
    }

    private void JoinSlab()
    {
        int count = solid.Points.Length;
        AddOutline(0, count, false, solid.Colors[0]);
        AddOutline(count, count, true, solid.Colors[0]);
        for (int i = 0; i < count; i++)
        {
            int next = (i + 1) % count;
            AddQuad(i, count + i, count + next, next, solid.Edge ?? solid.Colors[0]);
        }
    }
}
