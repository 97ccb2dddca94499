using System.Numerics;

namespace Engine;

/// <summary>
/// Looks at the world from where its object stands. Screen points are window pixels from the lower left, view points
/// run from 0 to 1 over the camera's part of the window; z is always the distance along the camera's direction.
/// </summary>
public sealed class Camera : Component
{
    /// <summary>Upright angle of view in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 1000;

    /// <summary>Its part of the window, as fractions.</summary>
    public Area Viewport { get; set; } = new(Vector2.Zero, Vector2.One);

    /// <summary>Higher ones draw later, over the others.</summary>
    public int Depth { get; set; }

    /// <summary>From the world to what the camera sees, for row vectors. The z axis turns round here: graphics chips look along −z.</summary>
    internal Matrix4x4 View
    {
        get
        {
            var place = Matrix4x4.CreateFromQuaternion(Transform.WorldRotation);
            place.Translation = Transform.WorldPosition;
            Matrix4x4.Invert(place, out var view);
            return view * Matrix4x4.CreateScale(1, 1, -1);
        }
    }

    /// <summary>To the cube of the graphics chip, whose depth runs from −1 to 1.</summary>
    internal Matrix4x4 Projection
    {
        get
        {
            float height = 1 / HalfHeightAt(1);
            return new()
            {
                M11 = height / Aspect,
                M22 = height,
                M33 = (Near + Far) / (Near - Far),
                M34 = -1,
                M43 = 2 * Near * Far / (Near - Far),
            };
        }
    }

    /// <summary>Its part of the window in pixels.</summary>
    internal Area Pixels => new(Viewport.Min * Screen.Size, Viewport.Max * Screen.Size);

    private float Aspect
    {
        get
        {
            var size = Pixels.Size;
            return size.Y > 0 ? size.X / size.Y : 1;
        }
    }

    public Vector3 WorldToView(Vector3 point)
    {
        var seen = Vector3.Transform(point - Transform.WorldPosition, Quaternion.Conjugate(Transform.WorldRotation));
        float half = HalfHeightAt(seen.Z);
        if (half == 0)
            return new(0.5f, 0.5f, 0);
        return new(seen.X / (half * Aspect) / 2 + 0.5f, seen.Y / half / 2 + 0.5f, seen.Z);
    }

    public Vector3 ViewToWorld(Vector3 point)
    {
        float half = HalfHeightAt(point.Z);
        var seen = new Vector3((point.X * 2 - 1) * half * Aspect, (point.Y * 2 - 1) * half, point.Z);
        return Transform.WorldPosition + Vector3.Transform(seen, Transform.WorldRotation);
    }

    public Vector3 ScreenToView(Vector3 point)
    {
        var (min, size) = (Pixels.Min, Pixels.Size);
        return new((point.X - min.X) / size.X, (point.Y - min.Y) / size.Y, point.Z);
    }

    public Vector3 ViewToScreen(Vector3 point)
    {
        var (min, size) = (Pixels.Min, Pixels.Size);
        return new(min.X + point.X * size.X, min.Y + point.Y * size.Y, point.Z);
    }

    public Vector3 WorldToScreen(Vector3 point) => ViewToScreen(WorldToView(point));

    public Vector3 ScreenToWorld(Vector3 point) => ViewToWorld(ScreenToView(point));

    /// <summary>From the camera through a point of the window.</summary>
    public Ray RayThrough(Vector2 screenPoint)
    {
        var origin = Transform.WorldPosition;
        return new(origin, Vector3.Normalize(ScreenToWorld(new(screenPoint, 1)) - origin));
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var camera = (Camera)copy;
        (camera.FieldOfView, camera.Near, camera.Far) = (FieldOfView, Near, Far);
        (camera.Viewport, camera.Depth) = (Viewport, Depth);
    }

    /// <summary>Half of what it sees at that distance, from the middle upwards.</summary>
    internal float HalfHeightAt(float distance) => distance * MathF.Tan(FieldOfView / 2 / Angles.DEGREES);
}
