/*
 * Opens the video on a worker task, then advances it once per late frame of its player. Until the
 * file is open and its first frames are decoded, each step only retries the start; after that it
 * moves the clock and uploads the due frame. Finishing, failing and closing all go through Leave
 * before the ending is set.
 */
namespace Engine;

/// <summary>One playback of a video, from loading to its end.</summary>
internal sealed class VideoRun : HostedOperation
{
    private readonly VideoPlayer player;
    private readonly Task<VideoFile> opening;
    private VideoFile? video;
    private SoundSource? sound;
    private SoundClip? clipBefore;
    private bool loopBefore;

    public VideoRun(VideoPlayer player, string file) : base(player.Object, player)
    {
        this.player = player;
        opening = Task.Run(() => VideoFile.Open(file));
        Attach();
    }

    public float Time { get; private set; }
    public float Length => video?.Length ?? 0;

    /// <summary>The current frame.</summary>
    public Texture? Texture { get; private set; }

    public void Advance()
    {
        try
        {
            if (video is null)
                Begin();
            else
                Continue(video);
        }
        catch (Exception error)
        {
            Log.Error("A video can't be shown", error);
            Leave();
            End(Ending.Failed, error);
        }
    }

    private protected override bool Close(Ending ending)
    {
        if (Done)
            return false;
        Leave();
        EndQuietly(ending, FrameStep.Animate);
        return true;
    }

    private void Begin()
    {
        // GetResult rethrows whatever Open threw, such as a missing file, and Advance turns that
        // into a failed ending.
        if (!opening.IsCompleted || !opening.GetAwaiter().GetResult().IsReady)
            return;
        video = opening.Result;
        Texture = new(video.Width, video.Height);
        // The first frame is stamped 0, so it is due at once and fills the texture before Prepared
        // is raised.
        video.ShowUntil(0, Texture);
        if (video.Sound is { } track && player.Sound is { } source)
        {
            sound = source;
            clipBefore = source.Clip;
            loopBefore = source.Loop;
            (source.Clip, source.Loop) = (track, false);
            source.Play();
        }
        player.Prepared.Raise();
    }

    private void Continue(VideoFile video)
    {
        // It knows no slow motion, but stands still when everything does.
        bool isHeld = Clock.Scale == 0;
        if (sound.Live() is { } track && track.Paused != isHeld)
            track.Paused = isHeld;
        if (isHeld)
            return;
        // Audio drives the clock: a gap in sound is noticed, a dropped frame isn't.
        if (sound is { IsPlaying: true })
            Time = sound.Time;
        else if (!Sounds.ArePaused)
            Time += Clock.RealStep;
        video.ShowUntil(Time, Texture!);
        // Length is the longer of frames and track: with 4 s of frames and 5 s of sound, the last
        // frame stays for the final second.
        if (Time < video.Length || sound is { IsPlaying: true })
            return;
        Leave();
        End(Ending.Finished);
    }

    private void Leave()
    {
        Detach();
        player.Forget();
        if (sound.Live() is { } source)
            (source.Clip, source.Loop) = (clipBefore, loopBefore);
        Texture?.Dispose();
        // A run that ends while the file is still opening doesn't wait: disposal is posted once it
        // has opened, and a failed opening has no file to dispose.
        if (opening.IsCompletedSuccessfully)
            opening.Result.Dispose();
        else
            opening.ContinueWith(static opened => App.Post(opened.Result.Dispose), TaskContinuationOptions.OnlyOnRanToCompletion);
    }
}
