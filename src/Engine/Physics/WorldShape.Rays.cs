/*
 * Finds where a ray first enters a box or capsule. Hit discards rays that miss the bounding
 * sphere, then passes the origin relative to the centre on to HitBox or HitCapsule. HitCapsule
 * combines HitCylinder and HitSphere. The solvers return entry points at distance 0 or more, and
 * Hit applies the upper limit last.
 */
using System.Numerics;

namespace Engine;

// Raycasts.
internal readonly partial struct WorldShape
{
    /// <summary>The distance and surface normal of the hit. Null on a miss, or if the ray starts inside.</summary>
    /// <param name="ray">Its direction must be normalized.</param>
    public (float Distance, Vector3 Normal)? Hit(in Ray ray, float farthest)
    {
        var away = ray.Origin - center;
        // Distance along the ray to its closest point to the centre. By Pythagoras, away² - along²
        // is the squared gap between line and centre, which holds only for a unit direction.
        float along = -Vector3.Dot(away, ray.Direction);
        if (along < -boundingRadius || along > farthest + boundingRadius || away.LengthSquared() - along * along > boundingRadius * boundingRadius)
            return null;
        var hit = isBox ? HitBox(away, ray.Direction) : HitCapsule(away, ray.Direction);
        return hit is var (distance, _) && distance <= farthest ? hit : null;
    }

    private (float, Vector3)? HitBox(Vector3 origin, Vector3 direction)
    {
        // Slab test: the ray is inside the box while it is between all three pairs of faces, from
        // the largest near to the smallest leave.
        float enter = float.NegativeInfinity, leave = float.PositiveInfinity;
        var normal = Vector3.Zero;
        for (int i = 0; i < 3; i++)
        {
            var axis = i == 0 ? x : i == 1 ? y : z;
            float from = Vector3.Dot(origin, axis), slope = Vector3.Dot(direction, axis), extent = half[i];
            // A parallel ray never crosses these two faces, so it misses if it starts outside
            // them; otherwise the other axes decide. This also avoids dividing by zero.
            if (slope == 0)
            {
                if (MathF.Abs(from) > extent)
                    return null;
                continue;
            }
            // The ray enters through the face opposite to its direction.
            float side = -MathF.Sign(slope);
            // With extent 1, from -5 and slope 1, side is -1, near is 4 and leave is 6.
            float near = (side * extent - from) / slope;
            leave = MathF.Min(leave, (-side * extent - from) / slope);
            if (near > enter)
                (enter, normal) = (near, axis * side);
        }
        // A negative enter means that the ray starts inside or past the box.
        return enter >= 0 && enter <= leave ? (enter, normal) : null;
    }

    private (float, Vector3)? HitCapsule(Vector3 origin, Vector3 direction)
    {
        if (DistanceSquared(origin, -halfAxis, halfAxis) < radius * radius)
            return null;
        // Test the cylinder first, then the nearer of the two caps.
        if (HitCylinder(origin, direction) is { } tube)
            return tube;
        var upper = HitSphere(origin - halfAxis, direction);
        // A sphere has both caps in the same place, so one test is enough.
        if (halfAxis == Vector3.Zero)
            return upper;
        var lower = HitSphere(origin + halfAxis, direction);
        return upper is null || lower?.Distance < upper.Value.Distance ? lower : upper;
    }

    private (float, Vector3)? HitCylinder(Vector3 origin, Vector3 direction)
    {
        float length = halfAxis.Length();
        if (length == 0)
            return null;
        var axis = halfAxis / length;
        float directionAlong = Vector3.Dot(direction, axis), along = Vector3.Dot(origin, axis);
        var aside = origin - axis * along;
        var directionAside = direction - axis * directionAlong;
        float a = directionAside.LengthSquared(), b = Vector3.Dot(aside, directionAside), c = aside.LengthSquared() - radius * radius;
        float root = b * b - a * c;
        // Almost parallel to the axis, the ray can only enter through a cap.
        if (a < 1e-9f || root < 0)
            return null;
        float distance = (-b - MathF.Sqrt(root)) / a;
        // Here length is half the tube, measured from the centre; entries beyond it are left to
        // the caps.
        return distance >= 0 && MathF.Abs(along + directionAlong * distance) <= length
            ? (distance, (aside + directionAside * distance) / radius)
            : null;
    }

    private (float Distance, Vector3 Normal)? HitSphere(Vector3 origin, Vector3 direction)
    {
        float b = Vector3.Dot(origin, direction), c = origin.LengthSquared() - radius * radius;
        float root = b * b - c;
        float distance = -b - MathF.Sqrt(root);
        // A negative root makes distance NaN, so root is checked before the result is used.
        return root >= 0 && distance >= 0 ? (distance, (origin + direction * distance) / radius) : null;
    }
}
