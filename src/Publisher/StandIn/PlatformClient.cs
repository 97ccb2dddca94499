using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using ZorvSDK.Core;

namespace ZorvSDK.StandIn;

/// <summary>Calls the publisher's part of the local server.</summary>
internal sealed class PlatformClient
{
    // No proxy and no redirect: the bodies hold secrets that are meant for this one address.
    private static readonly HttpClient Http = new(new SocketsHttpHandler { UseProxy = false, AllowAutoRedirect = false })
    {
        Timeout = TimeSpan.FromMilliseconds(SdkEnvironment.DEFAULT_API_GATE_TIMEOUT),
    };

    public string? ApiUrl { get; set; }

    /// <returns>The answer's result; an empty object if it has none.</returns>
    /// <exception cref="DeviceException">The server refused, or gave no readable answer.</exception>
    public async Task<JToken> Post(string path, object body)
    {
        string address = ApiUrl?.TrimEnd('/') ?? throw new DeviceException(ErrorCode.ERR_NOT_SET_SERVER_URL, "NOT_SET_SERVER_URL");
        try
        {
            using var content = new StringContent(SdkJson.Write(body), Encoding.UTF8, "application/json");
            using var response = await Http.PostAsync($"{address}/zorv/{path}", content);
            return ReadResult(SdkJson.ParseObject(await response.Content.ReadAsStringAsync()));
        }
        catch (HttpRequestException error)
        {
            throw new DeviceException(ErrorCode.ERR_NETWORK_ERROR, error.Message);
        }
        catch (TaskCanceledException)
        {
            throw new DeviceException(ErrorCode.ERR_NETWORK_TIMEOUT, $"No answer to '{path}'");
        }
        catch (JsonException)
        {
            throw new DeviceException(ErrorCode.ERR_INVALID_RESPONSE_DATA, $"The answer to '{path}' cannot be read");
        }
    }

    /// <summary>For a request whose failure must not fail the call that makes it.</summary>
    public async Task PostIfPossible(string path, object body)
    {
        try
        {
            await Post(path, body);
        }
        catch (DeviceException error)
        {
            Utils.DebugLog($"'{path}' failed: {error.Message}");
        }
    }

    private static JToken ReadResult(JObject envelope) => envelope["error"].OrNull()?.AsObject() is { } error
        ? throw new DeviceException(error.Require("statusCode").AsInt(), error["message"].FindText() ?? "")
        : envelope["result"].OrNull() ?? new JObject();
}
