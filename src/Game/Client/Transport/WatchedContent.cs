using System.Net;
using System.Net.Http.Headers;
using System.Text;

namespace Brask.Client;

/// <summary>A text that is sent in parts, so that the watch sees it move.</summary>
internal sealed class WatchedContent : HttpContent
{
    private const int PartBytes = 16 << 10;

    private readonly byte[] text;
    private readonly LineWatch line;

    public WatchedContent(string text, string mediaType, LineWatch line)
    {
        (this.text, this.line) = (Encoding.UTF8.GetBytes(text), line);
        Headers.ContentType = new MediaTypeHeaderValue(mediaType, Encoding.UTF8.WebName);
    }

    protected override Task SerializeToStreamAsync(Stream stream, TransportContext? context) => SerializeToStreamAsync(stream, context, default);

    protected override async Task SerializeToStreamAsync(Stream stream, TransportContext? context, CancellationToken cancel)
    {
        for (int start = 0; start < text.Length; start += PartBytes)
        {
            int length = Math.Min(text.Length - start, PartBytes);
            var writing = stream.WriteAsync(text.AsMemory(start, length), cancel);
            // As in WebSocketText: what the system takes at once may not have left.
            bool hasToWait = !writing.IsCompleted;
            await writing;
            if (hasToWait)
                line.Pass(start, length);
        }
    }

    protected override bool TryComputeLength(out long length)
    {
        length = text.Length;
        return true;
    }
}
