/*
 * Walks the canvas runs and their entries from last to first, so that what is drawn on top is
 * found first. For each canvas the window point becomes a ray, which is intersected with the plane
 * of each graphic. The graphic then judges the point in its own space, and the clip judges it in
 * canvas space.
 */
using System.Numerics;

namespace Engine;

/// <summary>Finds the graphics under a window point, respecting groups, clips and sprite alpha.</summary>
internal static class HitSearch
{
    /// <summary>Adds the hit targets at the point, topmost first, or only the topmost.</summary>
    public static void Find(Vector2 point, List<Graphic> into, bool all)
    {
        var runs = Canvases.InOrder();
        for (int i = runs.Length - 1; i >= 0; i--)
        {
            var run = runs[i];
            var canvas = run.Tree.Canvas;
            if (run.Canvas.Get<HitTester>() is not { IsActive: true } || !canvas.Pixels.Contains(point)
                || canvas.RayThrough(point) is not { } ray)
                continue;
            var entries = run.Tree.Entries.Slice(run.First, run.Count);
            for (int k = entries.Length - 1; k >= 0; k--)
            {
                if (!IsHit(entries[k], ray))
                    continue;
                // Hits are appended, so the caller has to clear a reused list first.
                into.Add(entries[k].Graphic);
                if (!all)
                    return;
            }
        }
    }

    private static bool IsHit(in CanvasEntry entry, in Ray ray)
    {
        if (!entry.TakesHits || !entry.Graphic.HitTarget || !entry.Graphic.IsActive)
            return false;
        // The cheap flags come first, and the graphic's own test runs only if the ray meets its
        // plane.
        if (PointOn(entry, ray) is not { } point || !IsHit(entry.Graphic, point, entry.Area))
            return false;
        if (entry.Clip is not { } clip)
            return true;
        // The clip is in canvas space, so the point has to be taken back there from the graphic's
        // space.
        var seen = Vector3.Transform(new Vector3(point, 0), entry.ToCanvas);
        return clip.Contains(new(seen.X, seen.Y));
    }

    private static bool IsHit(Graphic graphic, Vector2 point, in Area area)
    {
        try
        {
            return graphic.IsHit(point, area);
        }
        catch (Exception error)
        {
            // Turn it off, so that the error isn't logged every frame.
            graphic.HitTarget = false;
            Log.Error($"{graphic}: IsHit failed, so it is no longer a hit target", error);
            return false;
        }
    }

    /// <summary>Where the ray meets the plane of the graphic, in its own space.</summary>
    private static Vector2? PointOn(in CanvasEntry entry, in Ray ray)
    {
        // Here the transform is treated as a mere shift within the canvas plane, which saves
        // inverting the matrix.
        if (entry.IsAxisAligned && entry.ToCanvas.M43 == 0)
            return Flatten(ray.Origin, ray.Direction) - new Vector2(entry.ToCanvas.M41, entry.ToCanvas.M42);
        // A matrix without an inverse, such as one with a scale of zero, leaves no plane to hit.
        if (!Matrix4x4.Invert(entry.ToCanvas, out var back))
            return null;
        var direction = Vector3.TransformNormal(ray.Direction, back);
        // A ray parallel to the plane has no single meeting point, and Flatten would divide by
        // zero.
        return direction.Z == 0 ? null : Flatten(Vector3.Transform(ray.Origin, back), direction);
    }

    private static Vector2 Flatten(Vector3 origin, Vector3 direction)
    {
        // Goes along the ray to where Z is 0. From (0, 0, -10) in direction (1, 0, 2) the ratio is
        // -5, which gives (5, 0). The direction needn't have unit length.
        var point = origin - direction * (origin.Z / direction.Z);
        return new(point.X, point.Y);
    }
}
