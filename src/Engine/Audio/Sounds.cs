namespace Engine;

/// <summary>Tracks the playing sources and updates them in step 10.</summary>
internal static class Sounds
{
    /// <summary>More simultaneous sounds can't be told apart.</summary>
    private const int MAX_VOICES = 32;

    private static readonly List<SoundSource> playing = [];

    /// <summary>Sound is paused while the window is minimised, like everything else.</summary>
    public static bool IsWindowMinimized
    {
        get;
        set
        {
            field = value;
            UpdatePause();
        }
    }

    public static bool ArePaused => Sound.Paused || IsWindowMinimized;

    public static void Start()
    {
        XmlAsset.Add<SoundMixer>();
        FrameLoop.Add(FrameStep.Scenery, Update);
        EngineHost.OnReset(Reset);
    }

    public static void Add(SoundSource source) => playing.Add(source);

    public static void Remove(SoundSource source) => playing.Remove(source);

    /// <summary>Stops every source that plays the clip.</summary>
    public static void StopClip(SoundClip clip)
    {
        for (int i = playing.Count - 1; i >= 0; i--)
            if (playing[i].Clip == clip)
                playing[i].Stop();
    }

    public static void UpdatePause()
    {
        foreach (var source in playing)
            source.UpdatePause();
    }

    /// <summary>Whether the source may have a voice. If all are in use, it takes that of the least important source.</summary>
    public static bool MakeRoomFor(SoundSource newcomer)
    {
        int voices = 0;
        SoundSource? leastImportant = null;
        foreach (var source in playing)
        {
            if (!source.HasVoice)
                continue;
            voices++;
            if (leastImportant is null || source.Priority > leastImportant.Priority)
                leastImportant = source;
        }
        if (voices < MAX_VOICES)
            return true;
        if (leastImportant!.Priority < newcomer.Priority)
            return false;
        leastImportant.EndVoice();
        return true;
    }

    private static void Update()
    {
        if (ArePaused)
            return;
        for (int i = playing.Count - 1; i >= 0; i--)
            playing[i].Update();
    }

    private static void Reset()
    {
        IsWindowMinimized = false;
        Sound.Reset();
    }
}
