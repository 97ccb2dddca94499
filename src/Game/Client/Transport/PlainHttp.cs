using Engine;

namespace Brask.Client;

/// <summary>GET requests outside the request builder: without session headers, retries or error alerts.</summary>
internal static class PlainHttp
{
    private const int MaxDocumentBytes = 32 << 20;

    /// <summary>Its time-out covers a streamed body only up to the headers.</summary>
    public static HttpClient Client { get; } = new(JoinedServerHandler.Shared)
    {
        Timeout = TimeSpan.FromSeconds(30),
        MaxResponseContentBufferSize = MaxDocumentBytes,
    };

    /// <summary>What a player reads after a failure. Asked only then: a server on this machine needs no network.</summary>
    public static string FailureText => HttpTransport.HasRefusedCertificate ? "ID_ERROR_SERVER_CERTIFICATE"
        : Device.Current.Reachability == Reachability.None ? "ID_ERROR_CANNOT_CONNECT" : "ID_ERROR_SERVER_UNAVAIL";

    /// <returns>Null after a network or HTTP error.</returns>
    public static Task<string?> GetTextAsync(string url) => OrNull(() => Client.GetStringAsync(url));

    /// <inheritdoc cref="GetTextAsync"/>
    public static Task<byte[]?> GetBytesAsync(string url) => OrNull(() => Client.GetByteArrayAsync(url));

    /// <summary>Whether the exception comes from the network, the server or an unusable address.</summary>
    public static bool IsRequestFailure(Exception failure) =>
        failure is HttpRequestException or IOException or OperationCanceledException or InvalidOperationException or UriFormatException or NotSupportedException;

    private static async Task<T?> OrNull<T>(Func<Task<T>> request) where T : class
    {
        try
        {
            return await Task.Run(request).ConfigureAwait(false);
        }
        catch (Exception failure) when (IsRequestFailure(failure))
        {
            return null;
        }
    }
}
