using Brask.Client;

namespace Brask;

/// <summary>Writes the chunks of a download to a file. Its progress may be read from another thread.</summary>
public sealed class DownloadHandlerFile : IDisposable
{
    private readonly byte[] buffer;
    private long _contentLength = -1;
    private long _received;
    private FileStream? _stream;

    /// <summary>An existing file is overwritten from its start, but not shortened.</summary>
    public DownloadHandlerFile(string localFilePath, int bufferSize, FileShare fileShare)
    {
        buffer = new byte[bufferSize];
        Directory.CreateDirectory(Path.GetDirectoryName(localFilePath)!);
        _stream = new(localFilePath, FileMode.OpenOrCreate, FileAccess.Write, fileShare, bufferSize);
    }

    /// <summary>A download that goes on beyond it fails.</summary>
    public long MaxBytes { get; init; } = long.MaxValue;

    /// <summary>A download of which nothing arrives for so long fails. As a whole it may take any time.</summary>
    public TimeSpan MaxSilence { get; init; } = TimeSpan.FromSeconds(30);

    public long contentLength => Math.Max(_contentLength, _received);

    public void ReceiveContentLength(long contentLength) => _contentLength = contentLength;

    /// <returns>False for an empty chunk, which ends the download.</returns>
    public bool ReceiveData(byte[]? data, int dataLength)
    {
        if (data == null || dataLength <= 0 || _stream == null)
            return false;
        if ((_received += dataLength) > MaxBytes)
            throw new InvalidDataException($"The download is longer than {MaxBytes} bytes.");
        _stream.Write(data, 0, dataLength);
        return true;
    }

    /// <summary>Streams a whole response into the file.</summary>
    public async Task ReceiveAsync(HttpContent content, CancellationToken cancel)
    {
        ReceiveContentLength(content.Headers.ContentLength ?? -1);
        await PlainHttp.ReadAsync(content, buffer, count => ReceiveData(buffer, count), MaxSilence, cancel);
        CompleteContent();
    }

    public float GetProgress() => contentLength < 1 ? 0 : Math.Clamp((float)_received / contentLength, 0, 1);

    public void CompleteContent() => CloseStream();

    public void CloseStream() => Interlocked.Exchange(ref _stream, null)?.Dispose();

    public void Dispose() => CloseStream();
}
