using System.Buffers;
using System.IO.Pipelines;
using System.Text;

namespace Brask.SocketIO;

/// <summary>
/// A text whose bytes arrive in parts. They lie in many small arrays: a single one that grows by doubling would take up to twice
/// their length, which counts where thousands send at the same time.
/// </summary>
public sealed class ArrivingText : IDisposable
{
    private readonly Pipe bytes = new(new(ArrivingMemory.Instance, pauseWriterThreshold: 0, useSynchronizationContext: false));

    public int Length { get; private set; }

    /// <summary>Where the next bytes go: first what is free in the last array. They count only after <see cref="Keep"/>.</summary>
    public Memory<byte> GetFreeChunk() => bytes.Writer.GetMemory();

    public void Keep(int count)
    {
        bytes.Writer.Advance(count);
        Length += count;
    }

    /// <summary>The text from its first byte on.</summary>
    public string Read(int maxLength = int.MaxValue)
    {
        if (Length == 0)
            return "";
        // Never waits, since nothing limits what may lie in the pipe.
        _ = bytes.Writer.FlushAsync();
        bytes.Reader.TryRead(out var result);
        string text = Encoding.UTF8.GetString(result.Buffer.Slice(0, Math.Min(Length, maxLength)));
        bytes.Reader.AdvanceTo(result.Buffer.Start);
        return text;
    }

    public void Dispose()
    {
        bytes.Writer.Complete();
        bytes.Reader.Complete();
    }
}
