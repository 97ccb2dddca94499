using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using ZorvSDK.Core;

namespace ZorvSDK.StandIn;

/// <summary>Calls the publisher's part of the local server.</summary>
internal sealed class PlatformClient
{
    public string? ApiUrl { get; set; }

    /// <returns>The answer's result; an empty object if it has none.</returns>
    /// <exception cref="DeviceException">The server refused, or gave no readable answer.</exception>
    public async Task<JToken> Post(string path, object body)
    {
        string address = ApiUrl?.TrimEnd('/') ?? throw new DeviceException(ErrorCode.ERR_NOT_SET_SERVER_URL, "NOT_SET_SERVER_URL");
        try
        {
            using var request = new HttpRequestMessage(HttpMethod.Post, $"{address}/zorv/{path}")
            {
                Content = new StringContent(SdkJson.Write(body), Encoding.UTF8, "application/json"),
            };
            return ReadResult(SdkJson.ParseObject((await SdkHttp.Send(request)).Text));
        }
        catch (HttpRequestException error)
        {
            throw new DeviceException(ErrorCode.ERR_NETWORK_ERROR, error.Message);
        }
        catch (OperationCanceledException)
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
