using System.Collections.Concurrent;
using SkiaSharp;

namespace Engine;

/// <summary>An open video. A worker decodes its frames slightly ahead of time.</summary>
internal sealed class VideoFile : IDisposable
{
    private const int AHEAD = 4;

    private readonly SKCodec codec;
    private readonly SKCodecFrameInfo[] frames;
    private readonly SKImageInfo info;
    private readonly CancellationTokenSource closing = new();
    private readonly BlockingCollection<VideoFrame> free = [];
    private readonly ConcurrentQueue<VideoFrame> ready = new();
    private readonly Task decoding;

    private VideoFile(SKCodec codec, SoundClip? sound)
    {
        (this.codec, Sound) = (codec, sound);
        frames = codec.FrameInfo;
        info = new(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        Length = MathF.Max(frames.Sum(frame => frame.Duration) / 1000f, sound?.Length ?? 0);
        for (int i = 0; i < AHEAD; i++)
            free.Add(new(new byte[info.BytesSize]));
        decoding = Task.Run(Decode);
    }

    public int Width => info.Width;
    public int Height => info.Height;

    /// <summary>In seconds.</summary>
    public float Length { get; }

    public SoundClip? Sound { get; }

    /// <summary>Whether the first frames are decoded.</summary>
    public bool IsReady => ready.Count == AHEAD || decoding.IsCompleted;

    /// <exception cref="IOException">The frames can't be read.</exception>
    /// <exception cref="FormatException">One of the two files is something else.</exception>
    public static VideoFile Open(string file)
    {
        string framesFile = Path.ChangeExtension(file, ".webp"), track = Path.ChangeExtension(file, ".ogg");
        var sound = File.Exists(track) ? SoundClip.Read(track, File.ReadAllBytes(track)) : null;
        var codec = SKCodec.Create(new MemoryStream(File.ReadAllBytes(framesFile))) ?? throw new FormatException($"'{framesFile}' has no frames");
        return new(codec, sound);
    }

    /// <summary>Uploads the latest frame that is due, skipping earlier ones.</summary>
    /// <exception cref="InvalidDataException">The next one can't be decoded.</exception>
    public void ShowUntil(float time, Texture texture)
    {
        VideoFrame? due = null;
        while (ready.TryPeek(out var next) && next.At <= time && ready.TryDequeue(out next))
        {
            if (due is not null)
                free.Add(due);
            due = next;
        }
        if (due is not null)
        {
            texture.Write(due.Pixels);
            free.Add(due);
        }
        else if (ready.IsEmpty && decoding.IsFaulted)
        {
            decoding.GetAwaiter().GetResult();
        }
    }

    public void Dispose()
    {
        closing.Cancel();
        decoding.ContinueWith(_ => codec.Dispose(), TaskScheduler.Default);
        Sound?.Dispose();
    }

    /// <summary>Each frame depends on the previous one, so all are decoded, even those that are skipped.</summary>
    private unsafe void Decode()
    {
        byte[] current = new byte[info.BytesSize];
        float at = 0;
        for (int i = 0; i < frames.Length && !closing.IsCancellationRequested; i++)
        {
            fixed (byte* pixels = current)
                if (codec.GetPixels(info, (nint)pixels, new SKCodecOptions(i, i - 1)) is not SKCodecResult.Success and var result)
                    throw new InvalidDataException($"Frame {i} of {frames.Length} can't be decoded: {result}");
            if (!free.TryTake(out var frame, Timeout.Infinite, closing.Token))
                return;
            current.CopyTo(frame.Pixels, 0);
            frame.At = at;
            ready.Enqueue(frame);
            at += frames[i].Duration / 1000f;
        }
    }
}
