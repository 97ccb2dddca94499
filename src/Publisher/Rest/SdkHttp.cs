using System.Net;
using Brask.Pellam;

namespace ZorvSDK.Core;

/// <summary>The SDK's HTTP connections.</summary>
internal static class SdkHttp
{
    /// <summary>Far above any real answer. A server that sends without end would fill the memory.</summary>
    private const int MaxAnswerBytes = 8 << 20;

    // No proxy and no redirect: the requests hold secrets that are meant for one address.
    private static readonly HttpClient Client = new(new SocketsHttpHandler { UseProxy = false, AllowAutoRedirect = false, Credentials = ServerPassword.Credentials, PreAuthenticate = true })
    {
        Timeout = Timeout.InfiniteTimeSpan,
        MaxResponseContentBufferSize = MaxAnswerBytes,
    };

    /// <exception cref="HttpRequestException">There is no connection, or the answer is far too long.</exception>
    /// <exception cref="OperationCanceledException">The whole answer took longer than <see cref="SdkEnvironment.ApiGateTimeout"/>.</exception>
    public static async Task<(HttpStatusCode Status, string Text)> Send(HttpRequestMessage request)
    {
        using var timeout = new CancellationTokenSource(SdkData.Instance.Environment.ApiGateTimeout);
        using var response = await Client.SendAsync(request, timeout.Token);
        return (response.StatusCode, await response.Content.ReadAsStringAsync(timeout.Token));
    }
}
