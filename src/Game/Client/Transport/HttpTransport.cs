using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Text;
using Brask.Pellam;

namespace Brask.Client;

/// <summary>The HTTP connections that all requests share.</summary>
internal static class HttpTransport
{
    private const int MaxAnswerBytes = 32 * 1024 * 1024;
    private const string Json = "application/json";

    /// <summary>
    /// What the system takes from us before it has been sent. With the usual megabytes, a long upload over a slow line would
    /// seem to be through at once.
    /// </summary>
    private const int SendBufferBytes = 32 << 10;

    private static HttpClient http = CreateClient();

    /// <summary>The server's last certificate was not valid, so nothing was sent to it.</summary>
    public static bool HasRefusedCertificate { get; private set; }

    /// <summary>Requests in flight are aborted.</summary>
    public static void CloseAllConnections() => Interlocked.Exchange(ref http, CreateClient()).Dispose();

    /// <param name="body">Null for a GET.</param>
    /// <param name="onProgress">Gets the bytes received and the total, which is null when the server does not announce it.</param>
    public static async Task<HttpAnswer> SendAsync(
        string method,
        string url,
        IReadOnlyDictionary<string, string> headers,
        string? body,
        Action<long, long?>? onProgress,
        LineWatch line,
        CancellationToken cancel)
    {
        using var request = new HttpRequestMessage(new HttpMethod(method), url);
        foreach (var (name, value) in headers)
            request.Headers.Add(name, value);
        request.Headers.Add("Accepts", Json);
        if (body != null)
            request.Content = new WatchedContent(body, Json, line);

        using var response = await http.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, cancel);
        return new((int)response.StatusCode, await ReadTextAsync(response.Content, onProgress, line, cancel));
    }

    private static async Task<string> ReadTextAsync(HttpContent content, Action<long, long?>? onProgress, LineWatch line, CancellationToken cancel)
    {
        await using var stream = await content.ReadAsStreamAsync(cancel);
        using var received = new MemoryStream();
        byte[] chunk = new byte[8192];
        while (await stream.ReadAsync(chunk, cancel) is > 0 and var count)
        {
            line.Pass(received.Length, count);
            received.Write(chunk, 0, count);
            if (received.Length > MaxAnswerBytes)
                throw new InvalidDataException($"The answer is longer than {MaxAnswerBytes} bytes.");
            onProgress?.Invoke(received.Length, content.Headers.ContentLength);
        }
        return Encoding.UTF8.GetString(received.GetBuffer(), 0, (int)received.Length);
    }

    /// <summary>Redirects are not followed: they would lead to another host, and carry the session headers there.</summary>
    public static HttpMessageHandler CreateHandler(IWebProxy? proxy) => new SocketsHttpHandler
    {
        Proxy = proxy,
        UseProxy = proxy != null,
        ConnectCallback = ConnectAsync,
        AllowAutoRedirect = false,
        Credentials = ServerPassword.Credentials,
        PreAuthenticate = true,
        SslOptions = { RemoteCertificateValidationCallback = static (_, _, _, errors) => !(HasRefusedCertificate = errors != SslPolicyErrors.None) },
    };

    private static async ValueTask<Stream> ConnectAsync(SocketsHttpConnectionContext context, CancellationToken cancel)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true, SendBufferSize = SendBufferBytes };
        try
        {
            await socket.ConnectAsync(context.DnsEndPoint, cancel);
            return new NetworkStream(socket, ownsSocket: true);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }

    // Each attempt has its own time-out.
    private static HttpClient CreateClient() => new(CreateHandler(new DebugProxy())) { Timeout = Timeout.InfiniteTimeSpan };
}
