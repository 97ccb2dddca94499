using System.Numerics;

namespace Engine;

// Inertia, wheel smoothing and elastic edges.
public partial class ScrollArea
{
    // The rates, per second, of springing back and of following the wheel.
    private const float RETURN_RATE = 14, WHEEL_RATE = 18;

    // Smaller distances, in units, are rounding errors.
    private const float EPSILON = 0.01f;

    // Motion stops below this speed, in units per second.
    private const float MIN_SPEED = 4;

    /// <summary>The content's bounds in the scroll area's space.</summary>
    private Area ContentArea
    {
        get
        {
            if (Content.Live() is not { } content)
                return Rect.Area;
            var scale = new Vector2(content.LocalScale.X, content.LocalScale.Y);
            var offset = Vector3.Zero;
            // Sum local positions: world coordinates would lose the precision needed to hit an end exactly.
            for (var at = content; at is not null && at != Rect; at = at.ParentRect)
                offset += at.LocalPosition;
            var shift = new Vector2(offset.X, offset.Y);
            return new(content.Area.Min * scale + shift, content.Area.Max * scale + shift);
        }
    }

    protected override void OnFrame()
    {
        if (Content.Live() is not { } content || Clock.RealDelta <= 0)
            return;
        float seconds = Math.Min(Clock.RealDelta, 0.1f);
        if (isDragging)
            Velocity = Vector2.Lerp(Velocity, (content.Position - lastPosition) / seconds, Math.Min(1, seconds * 20));
        else
            content.Position += Drift(seconds);
        if (content.Position != lastPosition)
            RaiseChanged();
    }

    private Vector2 Drift(float seconds)
    {
        var excess = Overshoot(default);
        if (excess == Vector2.Zero && Velocity == Vector2.Zero && wheelDistance == Vector2.Zero)
            return default;
        var wheelStep = wheelDistance.LengthSquared() < 1 ? wheelDistance : wheelDistance * (1 - MathF.Exp(-WHEEL_RATE * seconds));
        wheelDistance -= wheelStep;
        var movement = Vector2.Zero;
        var velocity = Velocity;
        for (int i = 0; i < 2; i++)
            movement[i] = excess[i] == 0 ? Glide(ref velocity, i, seconds) : SpringBack(ref velocity, i, excess[i], seconds);
        // Only inertia may carry it past an end.
        movement += wheelStep;
        if (!Elastic || wheelStep != Vector2.Zero)
            movement -= Overshoot(movement);
        Velocity = velocity;
        return movement;
    }

    private float Glide(ref Vector2 velocity, int axis, float seconds)
    {
        velocity[axis] = Inertia ? velocity[axis] * MathF.Pow(Deceleration, seconds) : 0;
        if (MathF.Abs(velocity[axis]) < MIN_SPEED)
            velocity[axis] = 0;
        return velocity[axis] * seconds;
    }

    /// <summary>A critically damped spring, independent of the frame rate.</summary>
    private float SpringBack(ref Vector2 velocity, int axis, float excess, float seconds)
    {
        float push = velocity[axis] + RETURN_RATE * excess, rest = MathF.Exp(-RETURN_RATE * seconds);
        float left = (excess + push * seconds) * rest;
        velocity[axis] = (velocity[axis] - RETURN_RATE * push * seconds) * rest;
        if (Elastic && (MathF.Abs(left) > 0.1f || MathF.Abs(velocity[axis]) > MIN_SPEED))
            return left - excess;
        velocity[axis] = 0;
        return -excess;
    }

    /// <summary>How far the content would be past its ends after that movement; 0 on an axis that doesn't scroll.</summary>
    private Vector2 Overshoot(Vector2 movement)
    {
        var (content, view) = (ContentArea, Rect.Area);
        var (min, max) = (content.Min + movement - view.Min, content.Max + movement - view.Max);
        // Content that fits is aligned to the top left.
        float x = content.Size.X <= view.Size.X || min.X > 0 ? min.X : Math.Min(0, max.X);
        float y = content.Size.Y <= view.Size.Y || max.Y < 0 ? max.Y : Math.Max(0, min.Y);
        return OnAxes(new(MathF.Abs(x) < EPSILON ? 0 : x, MathF.Abs(y) < EPSILON ? 0 : y));
    }

    /// <summary>Applies rubber-band resistance to a drag past the end.</summary>
    private Vector2 Stretch(Vector2 excess)
    {
        var size = Vector2.Max(Rect.Size, Vector2.One);
        return excess / (Vector2.One + Vector2.Abs(excess) * 0.55f / size) * 0.55f;
    }

    private Vector2 OnAxes(Vector2 movement) => new(Horizontal ? movement.X : 0, Vertical ? movement.Y : 0);
}
