namespace Engine;

// The timeline. A pass is one playback, during which the tracks start and end.
public sealed partial class Particles
{
    // A looping effect fades out when stopped, since it has no natural end.
    private const float FADE_SECONDS = 0.2f;

    private PlayedTrack[] runs = [];
    private bool isPrepared, isRunning, isStopped;
    private string? preparedTones;
    private int startedIn = -1;

    /// <summary>The time in the current pass, and the time up to which tracks have been started.</summary>
    private float time, emittedUntil;

    /// <summary>The remaining fade-out time, or 0.</summary>
    private float fade;

    private Model? figure;

    /// <summary>The bounding radius of its tracks.</summary>
    private float radius;

    /// <summary>1, except while fading out.</summary>
    private float FadeAlpha => fade > 0 ? fade / FADE_SECONDS : 1;

    private bool IsEmitting => Emits && !isStopped && fade == 0;

    /// <summary>Whether another pass follows. It is invisible while emission is off.</summary>
    private bool WillLoop => Loops && !isStopped;

    private bool WillEmit
    {
        get
        {
            if (!IsEmitting)
                return false;
            foreach (var run in runs)
                if (Loops || run.Track.LastBirth > time)
                    return true;
            return false;
        }
    }

    internal void Advance()
    {
        // It doesn't advance in the frame that starts it.
        float seconds = startedIn == Clock.Frame ? 0 : Clock.Delta * PlaybackSpeed;
        if (seconds > 0)
            Advance(seconds, isHeard: true);
        foreach (var run in runs)
        {
            bool lasts = isRunning && run.Lasts(time, Duration);
            run.Ribbon?.Advance(seconds, lasts ? Transform.WorldPosition : null);
            if (lasts && run.Track is BodyTrack body && figure.Live() is { } painted)
                body.Paint(painted, run.Tones, time - body.At, FadeAlpha);
        }
    }

    private void Advance(float seconds, bool isHeard)
    {
        AdvanceSparks(seconds);
        if (isRunning && fade > 0 && (fade -= seconds) <= 0)
            EndFade();
        // A zero duration would loop endlessly.
        float end = MathF.Max(Duration, 0.001f);
        while (isRunning && time + seconds >= end)
        {
            seconds -= end - time;
            Emit(end, seconds, isHeard);
            EndPass();
        }
        if (!isRunning)
            return;
        time += seconds;
        Emit(time, 0, isHeard);
    }

    private bool Begin()
    {
        Clear(children: false);
        isStopped = false;
        time = 0;
        emittedUntil = -1;
        fade = 0;
        isRunning = IsActive && Source is not null;
        if (!isRunning)
            return false;
        Prepare();
        startedIn = Clock.Frame;
        seed = new(Rand.Value, Rand.Value, Rand.Value);
        return true;
    }

    private void EndPass()
    {
        (time, emittedUntil) = (0, -1);
        if (fade > 0)
            return;
        if (Source!.Loops && !(WillLoop && Emits))
            Fade();
        else
            EndTracks();
    }

    private void Fade()
    {
        if (fade == 0)
            fade = FADE_SECONDS;
    }

    private void EndFade()
    {
        fade = 0;
        EndTracks();
    }

    /// <summary>Ends all tracks of the current pass.</summary>
    private void EndTracks()
    {
        isRunning = WillLoop;
        foreach (var run in runs)
            run.Begun = false;
    }

    /// <summary>Starts the tracks and emits the sparks that are due by that time.</summary>
    /// <param name="rest">The time remaining in this step, by which new sparks are aged immediately.</param>
    private void Emit(float until, float rest, bool isHeard)
    {
        float from = emittedUntil;
        emittedUntil = until;
        if (!IsEmitting)
            return;
        foreach (var run in runs)
        {
            run.Begun |= run.Track.BeginsWithin(from, until);
            if (run.Track is SparkTrack sparks)
                EmitSparks(sparks, run.Number, from, until, rest);
        }
        if (!isHeard)
            return;
        // Events come last, because a listener may change or stop this effect.
        foreach (var run in runs)
            if (run.Track.BeginsWithin(from, until))
                RaiseEvents(run.Track);
    }

    private void RaiseEvents(EffectTrack track)
    {
        if (track is ShakeTrack shake)
        {
            Shaken.Raise(new(shake.Metres, shake.LengthIn(Duration)));
        }
        else if (track is EffectSoundTrack sound)
        {
            Sounded.Raise(sound.Name);
            AnySounded.Raise((this, sound.Name));
        }
    }

    /// <summary>Selects the tracks for its attachment point, and finds its figure and tones.</summary>
    private void Prepare()
    {
        string on = On ?? Source!.On;
        var belongsTo = on == EffectFile.GROUND ? null : Body ?? GetInParents<Model>();
        string? acting = Tones ?? belongsTo?.Tones;
        if (isPrepared && belongsTo == figure && acting == preparedTones)
            return;
        isPrepared = true;
        figure = belongsTo;
        preparedTones = acting;
        ChooseTracks(on);
    }

    private void ChooseTracks(string on)
    {
        // Ground lights draw first, beneath everything else.
        var tracks = Source!.Tracks.Where(track => track.On == on).OrderBy(track => track is not LightTrack);
        runs = [.. tracks.Select((track, number) => Source.Prepare(this, number, track, preparedTones))];
        radius = runs.Length > 0 ? runs.Max(run => run.Track.Radius) : 0;
    }

    private void Forget()
    {
        Clear(children: false);
        (isPrepared, isRunning) = (false, false);
    }

    private bool AnyLasts()
    {
        foreach (var run in runs)
            if (run.Track.IsVisible && run.Lasts(time, Duration))
                return true;
        return false;
    }

    private bool AnyRibbonLasts()
    {
        foreach (var run in runs)
            if (run.Ribbon is { IsEmpty: false })
                return true;
        return false;
    }
}
