namespace Engine;

/// <summary>One stay of an animator in a state: how far its clips are, and how far it has faded in.</summary>
internal sealed class StateRun(Animator animator)
{
    // A clip without length is over at once.
    private const float MIN_LENGTH = 0.001f;

    private double time;
    private float fadeSeconds;
    private int firstFrame;
    private bool hasMoved;

    public AnimationState State { get; private set; } = null!;

    /// <summary>From 0, nothing is seen of it, to 1.</summary>
    public float Fade { get; private set; }

    public bool IsFadedIn => Fade >= 1;

    /// <summary>The frame in which it became the current one.</summary>
    public int CurrentSince { get; set; }

    public StateInfo Info => new(State.Hash, LengthOf(GetBlend()), (float)time);

    /// <param name="at">Where it begins, in runs.</param>
    /// <param name="begun">How much of the fade is over already.</param>
    public void Begin(AnimationState state, float at, float seconds, float begun)
    {
        (State, time, fadeSeconds, Fade) = (state, at, seconds, seconds > 0 ? begun : 1);
        (firstFrame, hasMoved) = (Clock.Frame, false);
    }

    /// <summary>Begins so much later in the clips.</summary>
    public void Skip(float seconds) => time += seconds / LengthOf(GetBlend());

    /// <summary>Moves on, and collects the events that it passes for those who ask.</summary>
    public void Advance(float seconds, List<ClipEvent>? passed)
    {
        // The frame that begins it shows its beginning.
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

    /// <summary>Whether it has come so far that the transition may be taken.</summary>
    public bool IsPast(Transition transition) => transition.AfterMoment is { } moment
        ? time >= PartOf(GetBlend().First, moment)
        : transition.After is not { } after || time >= after;

    public void AddTo(AnimatedTree tree, float share)
    {
        var (first, second, part) = GetBlend();
        tree.Add(first, ClipTime.ToSeconds(first, Held(time, first)), share * (1 - part));
        tree.Add(second, ClipTime.ToSeconds(second, Held(time, second)), share * part);
    }

    /// <summary>Where the clip is shown then: a state may hold it at one of its moments.</summary>
    private double Held(double runs, Clip clip) => State.HoldAt is { } moment ? Math.Min(runs, PartOf(clip, moment)) : runs;

    private static float LengthOf((Clip First, Clip Second, float Part) mix) =>
        MathF.Max(MIN_LENGTH, mix.First.Length + (mix.Second.Length - mix.First.Length) * mix.Part);

    /// <summary>For a clip without that moment, its end.</summary>
    private static float PartOf(Clip clip, string moment) => clip.Moments.TryGetValue(moment, out float at) ? at / clip.Length : 1;

    /// <summary>The two clips between which the blending parameter lies, and how much of the second.</summary>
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
