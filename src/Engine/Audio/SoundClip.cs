namespace Engine;

/// <summary>A sound or piece of music that any number of sources can play. Short clips are kept decoded in memory.</summary>
public sealed class SoundClip : IDisposable
{
    private const float MAX_DECODED_SECONDS = 10;

    private Task<Raylib_cs.Sound>? decoding;

    private SoundClip(string id, byte[] file)
    {
        Id = id;
        File = file;
        Length = OggFile.ReadLength(file);
        if (AudioDevice.IsOpen && Length <= MAX_DECODED_SECONDS)
            decoding = Task.Run(() => AudioDevice.Decode(file));
    }

    ~SoundClip() => Free();

    public string Id { get; }

    /// <summary>In seconds.</summary>
    public float Length { get; }

    internal byte[] File { get; }

    /// <summary>The decoded samples, or null for a streamed clip. Blocks if a worker is still decoding.</summary>
    internal Raylib_cs.Sound? Samples => decoding?.GetAwaiter().GetResult() is { Stream.Buffer: not 0 } samples ? samples : null;

    /// <summary>Stops the clip everywhere and frees its samples. Otherwise the finalizer frees them.</summary>
    public void Dispose()
    {
        Sounds.StopClip(this);
        Free();
        GC.SuppressFinalize(this);
    }

    public override string ToString() => Id;

    internal static SoundClip Read(AssetFile file) => Read(file.Id, file.ReadBytes());

    /// <summary>Thread-safe.</summary>
    /// <exception cref="FormatException">The file is something else.</exception>
    internal static SoundClip Read(string id, byte[] file) => new(id, file);

    private void Free()
    {
        decoding?.ContinueWith(static samples => AudioDevice.Free(samples.Result), TaskContinuationOptions.OnlyOnRanToCompletion);
        decoding = null;
    }
}
