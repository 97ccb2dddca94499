using System.Numerics;

namespace Engine;

/// <summary>Keeps the followed target at a screen position, or a whole group in view, without rotating the camera.</summary>
public sealed class FramingBody : CameraBody
{
    // The smoothing time of the target's velocity, so that a sidestep doesn't swing the camera.
    private const float VELOCITY_SECONDS = 0.3f;

    private Vector3 lastPoint;
    private Vector3 velocity;
    private Vector3 acceleration;

    /// <summary>The distance from a single target, or from a group that isn't framed.</summary>
    public float Distance { get; set; } = 10;

    /// <summary>The target's position in the view, from 0 (left, bottom) to 1 (right, top).</summary>
    public Vector2 ScreenPosition { get; set; } = new(0.5f);

    /// <summary>It aims where the target will be in so many seconds.</summary>
    public float LookAheadTime { get; set; }

    public GroupFraming GroupFraming { get; set; }

    /// <summary>The fraction of the view that a group fills.</summary>
    public float GroupSize { get; set; } = 0.8f;

    /// <summary>The min distance from a group.</summary>
    public float MinDistance { get; set; } = 1;

    public float MaxDistance { get; set; } = 5000;

    internal override bool KeepsDirection => true;

    internal override void Follow(VirtualCamera camera, Transform target, float aspect, bool jumps)
    {
        var frame = camera.Transform.WorldRotation;
        var point = target.WorldPosition;
        float slope = MathF.Tan(camera.FieldOfView / 2 / Angles.DEGREES);
        float distance = Distance;
        if (target.Object.Get<TargetGroup>() is { } group && GroupFraming != GroupFraming.None)
        {
            var half = group.HalfSize(frame);
            float height = GroupFraming switch
            {
                GroupFraming.Horizontal => half.X / aspect,
                GroupFraming.Vertical => half.Y,
                _ => MathF.Max(half.X / aspect, half.Y),
            };
            distance = Math.Clamp(height / GroupSize / slope, MinDistance, MaxDistance);
        }
        point += Predict(point, jumps) * LookAheadTime;
        var seen = (ScreenPosition * 2 - Vector2.One) * new Vector2(aspect, 1) * (slope * distance);
        MoveTo(camera.Transform, point - Vector3.Transform(new(seen, distance), frame), frame, jumps);
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var body = (FramingBody)copy;
        body.Distance = Distance;
        body.ScreenPosition = ScreenPosition;
        body.LookAheadTime = LookAheadTime;
        body.GroupFraming = GroupFraming;
        body.GroupSize = GroupSize;
        body.MinDistance = MinDistance;
        body.MaxDistance = MaxDistance;
    }

    /// <summary>The target's smoothed velocity.</summary>
    private Vector3 Predict(Vector3 point, bool jumps)
    {
        if (jumps)
            (velocity, acceleration) = (default, default);
        else if (Clock.Delta > 0)
            velocity = Ease.Smooth(velocity, (point - lastPoint) / Clock.Delta, ref acceleration, VELOCITY_SECONDS, Clock.Delta);
        lastPoint = point;
        return velocity;
    }
}
