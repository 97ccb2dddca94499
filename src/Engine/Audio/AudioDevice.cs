using Raylib_cs;

namespace Engine;

/// <summary>What the player hears with. Without one, as on many test machines, everything goes on in silence.</summary>
internal static unsafe class AudioDevice
{
    // Samples of each half of a stream's buffer: a third of a second, should the machine be busy.
    private const int STREAM_BUFFER = 16384;

    // Workers decode and free sounds while the main thread may close the device.
    private static readonly Lock gate = new();

    /// <summary>Whether there is one: every call of Raylib for sound asks this first.</summary>
    public static bool IsOpen { get; private set; }

    public static void Open()
    {
        AlsaErrors.Silence();
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        IsOpen = Raylib.IsAudioDeviceReady();
        if (!IsOpen)
        {
            Log.Info("There is no sound device: the game is silent");
            return;
        }
        Raylib.SetAudioStreamBufferSizeDefault(STREAM_BUFFER);
        Raylib.AttachAudioMixedProcessor(&Limiter.Apply);
    }

    public static void Close()
    {
        lock (gate)
        {
            if (!IsOpen)
                return;
            IsOpen = false;
            Raylib.DetachAudioMixedProcessor(&Limiter.Apply);
            Raylib.CloseAudioDevice();
        }
    }

    /// <summary>From any thread.</summary>
    public static Raylib_cs.Sound Decode(byte[] ogg)
    {
        Wave wave;
        fixed (byte* type = ".ogg\0"u8, data = ogg)
            wave = Raylib.LoadWaveFromMemory((sbyte*)type, data, ogg.Length);
        try
        {
            lock (gate)
                return IsOpen ? Raylib.LoadSoundFromWave(wave) : default;
        }
        finally
        {
            Raylib.UnloadWave(wave);
        }
    }

    /// <summary>From any thread. Nobody may play it any more.</summary>
    public static void Free(Raylib_cs.Sound sound)
    {
        lock (gate)
            if (IsOpen)
                Raylib.UnloadSound(sound);
    }
}
