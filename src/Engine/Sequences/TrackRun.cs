namespace Engine;

/// <summary>The state of one track during a playback.</summary>
internal sealed class TrackRun
{
    private readonly Director director;
    private readonly SequenceTrack track;
    private readonly TrackMixer mixer;
    private readonly ClipBehaviour[] inputs;
    private bool isOver;
    private bool isMuted;

    public TrackRun(Director director, SequenceTrack track)
    {
        this.director = director;
        this.track = track;
        isMuted = track.Muted;
        inputs = [.. track.Clips.Select(Make)];
        mixer = track.MakeMixer(director.Object);
        mixer.Inputs = inputs;
        mixer.OnStart();
    }

    /// <summary>Starts and stops the clips that are due, then updates the bound object.</summary>
    /// <param name="from">The previous time. Clips between the two times are not skipped.</param>
    /// <param name="delta">The time advanced, or 0 if the time was only set.</param>
    /// <param name="duration">The sequence's duration.</param>
    public void Evaluate(float from, float time, float delta, float duration)
    {
        if (isOver)
            return;
        bool wasMuted = isMuted;
        isMuted = track.Muted;
        if (isMuted && wasMuted)
            return;
        // The frame that mutes the track still updates the bound object, so that it is released.
        if (isMuted)
            Silence();
        else
            foreach (var input in inputs)
                Follow(input, from, time, duration);
        try
        {
            if (!isOver)
                mixer.OnFrameStart(delta);
            if (!isOver)
                mixer.OnFrame(director.GetBinding(track));
        }
        catch (Exception error)
        {
            Report(error);
        }
    }

    /// <summary>Stops the clips but keeps their weights, so that a pause holds the pose.</summary>
    public void StopClips()
    {
        foreach (var input in inputs)
            Turn(input, false);
    }

    public void End()
    {
        if (isOver)
            return;
        isOver = true;
        StopClips();
        try
        {
            mixer.OnStop();
        }
        catch (Exception error)
        {
            Report(error);
        }
    }

    private void Silence()
    {
        StopClips();
        foreach (var input in inputs)
            input.Weight = 0;
    }

    private ClipBehaviour Make(SequenceClip clip)
    {
        var behaviour = clip.Content.MakeBehaviour(director.Object);
        behaviour.Clip = clip;
        return behaviour;
    }

    private void Follow(ClipBehaviour input, float from, float time, float duration)
    {
        var clip = input.Clip!;
        // The last frame is held at the very end of the sequence.
        bool isIn = time >= clip.Start && (time < clip.End || (time >= duration && clip.End >= duration));
        if (isIn || input.IsRunning || (clip.Start > from && clip.End <= time))
        {
            (input.Time, input.Weight) = (Math.Clamp(time - clip.Start, 0, clip.Duration), WeightOf(clip, MathF.Min(time, clip.End)));
            Turn(input, true);
        }
        if (!isIn)
        {
            Turn(input, false);
            input.Weight = 0;
        }
    }

    private void Turn(ClipBehaviour input, bool on)
    {
        if (input.IsRunning == on || (on && isOver))
            return;
        input.IsRunning = on;
        try
        {
            if (on)
                input.OnStart();
            else
                input.OnStop();
        }
        catch (Exception error)
        {
            Report(error);
        }
    }

    /// <summary>Clips that overlap blend into each other.</summary>
    private float WeightOf(SequenceClip clip, float time)
    {
        var (easeIn, easeOut) = (clip.EaseIn, clip.EaseOut);
        foreach (var other in track.Clips)
        {
            if (other.Start < clip.Start && other.End > clip.Start)
                easeIn = MathF.Max(easeIn, other.End - clip.Start);
            else if (other.Start > clip.Start && other.Start < clip.End)
                easeOut = MathF.Max(easeOut, clip.End - other.Start);
        }
        return Ramp(time - clip.Start, easeIn) * Ramp(clip.End - time, easeOut);
    }

    private static float Ramp(float passed, float seconds) => passed < seconds ? Curve.Smooth.At(passed / seconds) : 1;

    private void Report(Exception error) => Log.Error($"{director}: the track {track.Name} ({track.GetType().Name}) failed", error);
}
