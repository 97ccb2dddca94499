using System.Numerics;

namespace Engine;

// How a root canvas fits its view.
public sealed partial class Canvas
{
    private (Camera? Camera, int Version, float Distance, Vector2 Size, float FieldOfView) placedFor;

    private float FieldOfView => Camera?.FieldOfView ?? 60;

    /// <summary>Updates size and position to match the window and camera.</summary>
    internal void FitView()
    {
        if (InWorld)
        {
            Scale(ProjectedPixelsPerUnit());
            return;
        }
        var pixels = Pixels.Size;
        if (pixels.X <= 0 || pixels.Y <= 0)
            return;
        Scale(MathF.Pow(pixels.X / ReferenceSize.X, 1 - Match) * MathF.Pow(pixels.Y / ReferenceSize.Y, Match));
        var middle = new Vector2(0.5f);
        Rect.Pivot = middle;
        Rect.Set(middle, middle, Rect.Position, pixels / PixelsPerUnit);
        PlaceInFrontOfCamera();
    }

    /// <summary>The canvas-to-clip matrix, or null if no camera sees the canvas.</summary>
    internal Matrix4x4? ToClip()
    {
        if (InWorld && Camera is null)
            return null;
        // Going through world space would lose the precision that keeps edges on pixels.
        return InWorld ? Rect.ToWorld * Camera!.View * Camera.Projection : FillingView();
    }

    /// <summary>The distance of a world-space canvas from its camera.</summary>
    internal float CameraDistance { get; private set; }

    /// <summary>Its viewport in pixels of the window or of its camera's target.</summary>
    internal Area Pixels => Camera?.PixelArea ?? new(default, Screen.Size);

    /// <summary>The ray through a window point, in canvas space.</summary>
    internal Ray? RayThrough(Vector2 point)
    {
        // A canvas rendered to a texture can't be hit.
        if (Camera is { Target: not null })
            return null;
        if (!InWorld)
        {
            var eye = new Vector3(0, 0, -EyeDistance);
            return new(eye, new Vector3((point - Pixels.Center) / PixelsPerUnit, 0) - eye);
        }
        if (Camera?.RayThrough(point) is not { } ray)
            return null;
        return new(Rect.PointToLocal(ray.Origin), Rect.VectorToLocal(ray.Direction));
    }

    /// <summary>The window pixel at which a point of the canvas is seen.</summary>
    internal Vector2 ToWindow(Vector3 inWorld)
    {
        if (this is { InWorld: true, Camera: { } camera })
            return camera.WorldToScreen(inWorld).AsVector2();
        var point = Rect.PointToLocal(inWorld);
        return Pixels.Center + point.AsVector2() * PixelsPerUnit / (1 + point.Z / EyeDistance);
    }

    /// <summary>The distance of the camera, in canvas units.</summary>
    internal float EyeDistance => Size.Y / 2 / MathF.Tan(FieldOfView / 2 / Angles.DEGREES);

    private Matrix4x4 FillingView() => new()
    {
        M11 = 2 / Size.X,
        M22 = 2 / Size.Y,
        M34 = 1 / EyeDistance,
        M44 = 1,
    };

    private void Scale(float pixelsPerUnit)
    {
        if (PixelsPerUnit == pixelsPerUnit)
            return;
        PixelsPerUnit = pixelsPerUnit;
        Tree?.Change(CanvasChanges.Appearance);
    }

    private void PlaceInFrontOfCamera()
    {
        if (Camera is not { } camera)
            return;
        var now = (camera, camera.Transform.Version, PlaneDistance, Size, FieldOfView);
        if (placedFor == now)
            return;
        placedFor = now;
        var rotation = camera.Transform.WorldRotation;
        Rect.WorldRotation = rotation;
        Rect.WorldPosition = camera.Transform.WorldPosition + Vector3.Transform(Vector3.UnitZ * PlaneDistance, rotation);
        Rect.WorldScale = new(camera.HalfHeightAt(PlaneDistance) * 2 / Size.Y);
    }

    /// <summary>
    /// Projected pixels per unit, quantized so that a moving camera doesn't rasterize all text again each frame. It stays as
    /// it is while the camera is off or has the canvas behind it: sprites would be rasterized at sizes that nobody sees.
    /// </summary>
    private float ProjectedPixelsPerUnit()
    {
        if (Camera is not { } camera)
            return PixelsPerUnit;
        float distance = Vector3.Dot(Rect.WorldPosition - camera.Transform.WorldPosition, camera.Transform.Forward);
        CameraDistance = Math.Max(0, distance);
        if (!camera.IsActive || distance < camera.Near)
            return PixelsPerUnit;
        float half = camera.HalfHeightAt(distance);
        float exact = camera.PixelArea.Size.Y / 2 / half * Math.Abs(Rect.WorldScale.Y);
        return MathF.Pow(2, Math.Clamp(MathF.Round(MathF.Log2(exact) * 2) / 2, -3, 3));
    }
}
