namespace Engine;

/// <summary>A sound or a piece of music, which any number of sources may play. Short ones lie decoded in memory.</summary>
public sealed class SoundClip : IDisposable
{
    private const float MAX_DECODED_SECONDS = 10;

    private Task<Raylib_cs.Sound>? decoding;

    private SoundClip(string id, byte[] file)
    {
        (Id, File, Length) = (id, file, OggFile.ReadLength(file));
        if (AudioDevice.IsOpen && Length <= MAX_DECODED_SECONDS)
            decoding = Task.Run(() => AudioDevice.Decode(file));
    }

    ~SoundClip() => Free();

    public string Id { get; }

    /// <summary>In seconds.</summary>
    public float Length { get; }

    internal byte[] File { get; }

    /// <summary>Null when it must be decoded while it plays. Waits for a worker that is still at it.</summary>
    internal Raylib_cs.Sound? Samples => decoding?.GetAwaiter().GetResult() is { Stream.Buffer: not 0 } samples ? samples : null;

    /// <summary>Silences it everywhere and frees its samples; whoever doesn't call it leaves that to the garbage collector.</summary>
    public void Dispose()
    {
        Sounds.StopClip(this);
        Free();
        GC.SuppressFinalize(this);
    }

    public override string ToString() => Id;

    internal static SoundClip Read(AssetFile file) => Read(file.Id, file.ReadBytes());

    /// <summary>Works from any thread.</summary>
    /// <exception cref="FormatException">The file is something else.</exception>
    internal static SoundClip Read(string id, byte[] file) => new(id, file);

    private void Free()
    {
        decoding?.ContinueWith(static samples => AudioDevice.Free(samples.Result), TaskContinuationOptions.OnlyOnRanToCompletion);
        decoding = null;
    }
}
