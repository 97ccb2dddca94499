/*
 * Runs a setter with a moving value until its time is up. The factory methods capture the starting
 * value and pass a setter to Start, which attaches the tween to its host, adds it to Animations
 * and applies the first value at once. Each later Advance adds the frame's time and applies again.
 * The tween ends by reaching its time, by an exception in the setter or through Close, and each of
 * these paths detaches it from the host.
 */
using System.Numerics;

namespace Engine;

/// <summary>Interpolates a value over time. It ends with its object.</summary>
public sealed class Tween : HostedOperation
{
    private readonly Action<float> apply;
    private readonly Curve curve;
    private readonly float seconds;
    private readonly int firstFrame = Clock.Frame;
    private float elapsed;

    private Tween(SceneObject host, float seconds, Curve? curve, Action<float> apply) : base(host, null)
    {
        this.seconds = seconds;
        this.curve = curve ?? Curve.Linear;
        this.apply = apply;
    }

    public bool IsRunning => !Done;

    public static Tween Number(SceneObject host, float from, float to, float seconds, Action<float> set, Curve? curve = null) =>
        Start(host, seconds, curve, part => set(from + (to - from) * part));

    /// <summary>Fades the object's <see cref="OpacityGroup"/> from its current alpha, adding a group if needed.</summary>
    public static Tween Opacity(SceneObject target, float to, float seconds, Curve? curve = null)
    {
        var group = target.GetOrAdd<OpacityGroup>();
        return Number(target, group.Alpha, to, seconds, alpha => group.Alpha = alpha, curve);
    }

    /// <summary>Moves the rectangle from its current anchored position.</summary>
    public static Tween Position(UIRect target, Vector2 to, float seconds, Curve? curve = null)
    {
        var from = target.Position;
        // The start is captured once, so the tween overwrites changes that other code makes to the
        // position while it runs.
        return Start(target.Object, seconds, curve, part => target.Position = from + (to - from) * part);
    }

    /// <summary>Scales the object from its current local scale.</summary>
    public static Tween Scale(SceneObject target, Vector3 to, float seconds, Curve? curve = null)
    {
        var from = target.Transform.LocalScale;
        return Start(target, seconds, curve, part => target.Transform.LocalScale = from + (to - from) * part);
    }

    /// <summary>Stops the tween and keeps the current value.</summary>
    public void Cancel() => Halt(Ending.Stopped);

    internal void Advance()
    {
        // A tween doesn't advance in the frame that starts it.
        if (Done || Clock.Frame == firstFrame)
            return;
        elapsed += Clock.Delta;
        ApplyValue();
    }

    /// <summary>
    /// Returns false if the tween has already ended, so that it isn't detached and ended twice.
    /// </summary>
    private protected override bool Close(Ending ending)
    {
        if (Done)
            return false;
        Detach();
        EndQuietly(ending, FrameStep.Animate);
        return true;
    }

    private static Tween Start(SceneObject host, float seconds, Curve? curve, Action<float> apply)
    {
        var tween = new Tween(host, seconds, curve, apply);
        // Without a usable host the setter is never called, and the caller gets a tween that is
        // already done.
        if (!CanHost(host, null))
        {
            tween.End(Ending.Skipped);
            return tween;
        }
        tween.Attach();
        Animations.Add(tween);
        // Shows the starting value in this frame already. With a duration of zero this also
        // applies the final value and finishes, so the returned tween is done.
        tween.ApplyValue();
        return tween;
    }

    private void ApplyValue()
    {
        // The last step uses exactly 1, however far the frame overshoots: 0.52 s of 0.5 s doesn't
        // become 1.04. It also avoids dividing by a duration of zero.
        bool atEnd = elapsed >= seconds;
        try
        {
            apply(curve.At(atEnd ? 1 : elapsed / seconds));
        }
        catch (Exception error)
        {
            Log.Error($"{Owner}: a tween failed", error);
            Finish(Ending.Failed, error);
            // Leaves here because the tween has ended as failed and must not finish a second time
            // below.
            return;
        }
        if (atEnd)
            Finish(Ending.Finished);
    }

    private void Finish(Ending ending, Exception? error = null)
    {
        Detach();
        End(ending, error);
    }
}
