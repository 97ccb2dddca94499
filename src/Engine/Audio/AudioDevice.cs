using Raylib_cs;

namespace Engine;

/// <summary>The audio output device. If there is none, as on many test machines, playback continues silently.</summary>
internal static unsafe class AudioDevice
{
    // Samples per half of a stream's buffer: a third of a second, to ride out a busy machine.
    private const int STREAM_BUFFER = 16384;

    // Workers decode and free sounds while the main thread may close the device.
    private static readonly Lock gate = new();

    /// <summary>Whether a device is open. Check this before every Raylib audio call.</summary>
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

    /// <summary>Thread-safe.</summary>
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

    /// <summary>Thread-safe. The sound must no longer be playing.</summary>
    public static void Free(Raylib_cs.Sound sound)
    {
        lock (gate)
            if (IsOpen)
                Raylib.UnloadSound(sound);
    }
}
