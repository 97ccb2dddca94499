using Engine;

namespace Brask.Client;

/// <summary>GET requests outside the request builder: without session headers, retries or error alerts.</summary>
internal static class PlainHttp
{
    private const int MaxDocumentBytes = 32 << 20;
    private const int BufferBytes = 16 << 10;

    private static readonly TimeSpan maxSilence = TimeSpan.FromSeconds(30);

    /// <summary>Its time-out covers a streamed body only up to the headers. <see cref="ReadAsync"/> watches over the rest.</summary>
    public static HttpClient Client { get; } = new(JoinedServerHandler.Shared) { Timeout = maxSilence };

    /// <summary>What a player reads after a failure. Asked only then: a server on this machine needs no network.</summary>
    public static string FailureText => HttpTransport.HasRefusedCertificate ? "ID_ERROR_SERVER_CERTIFICATE"
        : Device.Current.Reachability == Reachability.None ? "ID_ERROR_CANNOT_CONNECT" : "ID_ERROR_SERVER_UNAVAIL";

    /// <returns>Null after a network or HTTP error.</returns>
    public static async Task<string?> GetTextAsync(string url) =>
        await GetBytesAsync(url) is { } document ? new StreamReader(new MemoryStream(document)).ReadToEnd() : null;

    /// <inheritdoc cref="GetTextAsync"/>
    public static async Task<byte[]?> GetBytesAsync(string url)
    {
        try
        {
            return await Task.Run(() => DownloadAsync(url, MaxDocumentBytes)).ConfigureAwait(false);
        }
        catch (Exception failure) when (IsRequestFailure(failure))
        {
            return null;
        }
    }

    /// <param name="mustSucceed">Otherwise the body of an error is returned, too.</param>
    public static async Task<byte[]> DownloadAsync(string url, int maxBytes, bool mustSucceed = true)
    {
        using var response = await Client.GetAsync(url, HttpCompletionOption.ResponseHeadersRead).ConfigureAwait(false);
        if (mustSucceed)
            response.EnsureSuccessStatusCode();
        using var document = new MemoryStream();
        byte[] buffer = new byte[BufferBytes];
        await ReadAsync(response.Content, buffer, Keep, maxSilence, default).ConfigureAwait(false);
        return document.ToArray();

        void Keep(int count)
        {
            if (document.Length + count > maxBytes)
                throw new HttpRequestException($"{url} is longer than {maxBytes} bytes.");
            document.Write(buffer, 0, count);
        }
    }

    /// <summary>Reads a body that may take any time, as long as it moves.</summary>
    /// <param name="keep">Gets how many bytes have come into the buffer.</param>
    /// <exception cref="HttpRequestException">Nothing to speak of has arrived for <paramref name="maxSilence"/>.</exception>
    public static async Task ReadAsync(HttpContent content, byte[] buffer, Action<int> keep, TimeSpan maxSilence, CancellationToken cancel)
    {
        await using var body = await content.ReadAsStreamAsync(cancel).ConfigureAwait(false);
        using var ended = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        var line = new LineWatch();
        long received = 0;
        try
        {
            ended.CancelAfter(maxSilence);
            while (await body.ReadAsync(buffer, ended.Token).ConfigureAwait(false) is > 0 and var count)
            {
                keep(count);
                if (line.Pass(received, count))
                    ended.CancelAfter(maxSilence);
                received += count;
            }
        }
        catch (OperationCanceledException) when (!cancel.IsCancellationRequested)
        {
            throw new HttpRequestException($"Nothing has arrived for {maxSilence.TotalSeconds} s.");
        }
    }

    /// <summary>Whether the exception comes from the network, the server or an unusable address.</summary>
    public static bool IsRequestFailure(Exception failure) =>
        failure is HttpRequestException or IOException or OperationCanceledException or InvalidOperationException or UriFormatException or NotSupportedException;
}
