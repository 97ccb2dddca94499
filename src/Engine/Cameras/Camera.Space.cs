using System.Numerics;

namespace Engine;

// Conversions between window pixels, view coordinates (0 to 1) and the world. z is the distance along the camera's
// direction.
public sealed partial class Camera
{
    /// <summary>The world-to-view matrix. View space looks along -z, as OpenGL expects.</summary>
    public Matrix4x4 View
    {
        get
        {
            if (ViewOverride is { } given)
                return given;
            var turned = Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Transform.WorldRotation));
            return Matrix4x4.CreateTranslation(-Transform.WorldPosition) * turned * Matrix4x4.CreateScale(1, 1, -1);
        }
    }

    public Matrix4x4 Projection
    {
        get
        {
            if (ProjectionOverride is { } given)
                return given;
            float height = 1 / MathF.Tan(FieldOfView / 2 / Angles.DEGREES);
            return new()
            {
                M11 = height / Aspect,
                M22 = height,
                M33 = (Far + Near) / (Near - Far),
                M34 = -1,
                M43 = 2 * Far * Near / (Near - Far),
            };
        }
    }

    /// <summary>The viewport in pixels of the window or target.</summary>
    public Area PixelArea => new(Viewport.Min * TargetSize, Viewport.Max * TargetSize);

    /// <summary>Width divided by height.</summary>
    public float Aspect => PixelArea.Size is { X: > 0, Y: > 0 } size ? size.X / size.Y : 1;

    /// <summary>Half the height of the view at that distance, in world units.</summary>
    public float HalfHeightAt(float distance)
    {
        var projection = Projection;
        return (projection.M34 == 0 ? 1 : distance) / projection.M22;
    }

    private Vector2 TargetSize => Target is { } target ? new(target.Width, target.Height) : Screen.Size;

    public Vector3 ScreenToView(Vector3 point)
    {
        var pixels = PixelArea;
        return new((point.X - pixels.Min.X) / pixels.Size.X, (point.Y - pixels.Min.Y) / pixels.Size.Y, point.Z);
    }

    public Vector3 ViewToScreen(Vector3 point)
    {
        var pixels = PixelArea;
        return new(pixels.Min.X + point.X * pixels.Size.X, pixels.Min.Y + point.Y * pixels.Size.Y, point.Z);
    }

    public Vector3 WorldToView(Vector3 point)
    {
        var seen = Vector3.Transform(point, View);
        var clip = Vector4.Transform(seen, Projection);
        // Avoid dividing by zero for points in the camera's own plane.
        float w = clip.W == 0 ? float.Epsilon : clip.W;
        return new(clip.X / w / 2 + 0.5f, clip.Y / w / 2 + 0.5f, -seen.Z);
    }

    public Vector3 ViewToWorld(Vector3 point)
    {
        var projection = Projection;
        float w = -point.Z * projection.M34 + projection.M44;
        float x = ((point.X * 2 - 1) * w + point.Z * projection.M31 - projection.M41) / projection.M11;
        float y = ((point.Y * 2 - 1) * w + point.Z * projection.M32 - projection.M42) / projection.M22;
        return Transform.WorldPosition + Vector3.Transform(new(x, y, point.Z), Transform.WorldRotation);
    }

    public Vector3 WorldToScreen(Vector3 point) => ViewToScreen(WorldToView(point));

    public Vector3 ScreenToWorld(Vector3 point) => ViewToWorld(ScreenToView(point));

    /// <summary>The ray from the near plane through a window point.</summary>
    public Ray RayThrough(Vector2 point)
    {
        var view = ScreenToView(new(point, 0));
        return ViewRay(new(view.X, view.Y));
    }

    /// <summary>The ray from the near plane through a point in view coordinates (0 to 1).</summary>
    public Ray ViewRay(Vector2 point)
    {
        var near = ViewToWorld(new(point, Near));
        return new(near, Vector3.Normalize(ViewToWorld(new(point, Far)) - near));
    }
}
