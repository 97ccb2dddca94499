namespace Engine;

/// <summary>One activation of a state: its playback time and fade-in progress.</summary>
internal sealed class StateRun(Animator animator)
{
    // A clip of zero length ends immediately.
    private const float MIN_LENGTH = 0.001f;

    private double time;
    private float fadeSeconds;
    private int firstFrame;
    private bool hasMoved;

    public AnimationState State { get; private set; } = null!;

    /// <summary>The blend weight, from 0 to 1.</summary>
    public float Fade { get; private set; }

    public bool IsFadedIn => Fade >= 1;

    /// <summary>The frame in which it became the current state.</summary>
    public int CurrentSince { get; set; }

    public StateInfo Info => new(State.Hash, LengthOf(GetBlend()), (float)time);

    /// <param name="at">The normalized start time.</param>
    /// <param name="begun">The initial progress of the fade.</param>
    public void Begin(AnimationState state, float at, float seconds, float begun)
    {
        State = state;
        time = at;
        fadeSeconds = seconds;
        Fade = seconds > 0 ? begun : 1;
        (firstFrame, hasMoved) = (Clock.Frame, false);
    }

    /// <summary>Skips ahead in the clips.</summary>
    public void Skip(float seconds) => time += seconds / LengthOf(GetBlend());

    /// <summary>Advances, and collects the events passed if a list is given.</summary>
    public void Advance(float seconds, List<ClipEvent>? passed)
    {
        // It doesn't advance in the frame that starts it.
        if (Clock.Frame == firstFrame)
            return;
        if (!IsFadedIn)
            Fade = MathF.Min(1, Fade + MathF.Abs(seconds) / fadeSeconds);
        var mix = GetBlend();
        var heavier = mix.Part > 0.5f ? mix.Second : mix.First;
        double to = time + seconds * State.Speed * animator.ValueAt(State.SpeedBy, 1) / LengthOf(mix);
        if (passed is not null)
            ClipTime.Collect(heavier, Held(time, heavier), Held(to, heavier), !hasMoved, passed);
        (time, hasMoved) = (to, true);
    }

    /// <summary>Whether the transition's exit time has been reached.</summary>
    public bool IsPast(Transition transition) => transition.AfterMoment is { } moment
        ? time >= PartOf(GetBlend().First, moment)
        : transition.After is not { } after || time >= after;

    public void AddTo(AnimatedTree tree, float share)
    {
        var (first, second, part) = GetBlend();
        tree.Add(first, ClipTime.ToSeconds(first, Held(time, first)), share * (1 - part));
        tree.Add(second, ClipTime.ToSeconds(second, Held(time, second)), share * part);
    }

    /// <summary>Clamps the normalized time to the state's hold moment, if it has one.</summary>
    private double Held(double runs, Clip clip) => State.HoldAt is { } moment ? Math.Min(runs, PartOf(clip, moment)) : runs;

    private static float LengthOf((Clip First, Clip Second, float Part) mix) =>
        MathF.Max(MIN_LENGTH, mix.First.Length + (mix.Second.Length - mix.First.Length) * mix.Part);

    /// <summary>The normalized time of a named moment, or the clip's end if it has no such moment.</summary>
    private static float PartOf(Clip clip, string moment) => clip.Moments.TryGetValue(moment, out float at) ? at / clip.Length : 1;

    /// <summary>The two clips around the blend parameter's value, and the weight of the second.</summary>
    private (Clip First, Clip Second, float Part) GetBlend()
    {
        var clips = State.Clips;
        if (clips.Length == 1)
            return (animator.ClipAt(clips[0].Clip), animator.ClipAt(clips[0].Clip), 0);
        float value = animator.ValueAt(State.BlendBy, 0);
        int to = 1;
        while (to < clips.Length - 1 && clips[to].At < value)
            to++;
        var (first, second) = (clips[to - 1], clips[to]);
        return (animator.ClipAt(first.Clip), animator.ClipAt(second.Clip), Math.Clamp((value - first.At) / (second.At - first.At), 0, 1));
    }
}
