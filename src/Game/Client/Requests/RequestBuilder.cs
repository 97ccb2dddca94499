using System.Globalization;
using Brask.Pellam;
using Engine;
using Newtonsoft.Json;

namespace Brask.Client;

/// <summary>
/// One request to the game server: made by <see cref="Client.At"/>, filled in, then sent once with <see cref="Get"/> or
/// <see cref="Post"/> from any thread. The callback runs on the main thread, after the response middlewares.
/// </summary>
public sealed partial class RequestBuilder
{
    public const string GET = "GET";
    public const string POST = "POST";
    public const string PUT = "PUT";
    public const string DELETE = "DELETE";

    private static readonly JsonSerializerSettings settings = JsonConfig.ServerRecords();

    private readonly Client client;
    private readonly Dictionary<string, string> headers = [];
    private object? body;
    private string? bodyText;
    private int maxAttempts = Client.MAX_ATTEMPTS;
    private bool forceHttp;
    private bool forceSocket;
    private bool rawResponse;
    private bool fatalOnError;
    private Action<long, long?>? onDownloadProgress;
    private string analyticsTarget = "placeholder";

    internal RequestBuilder(Client client, string path) => (this.client, Path) = (client, path);

    /// <summary>The same for all attempts, so that the server carries the request out only once.</summary>
    public string RequestId { get; private set; } = RequestIds.Next();

    public string Path { get; }

    public string Method { get; private set; } = GET;

    public string Host => client.URI;

    public bool IsBackground { get; private set; }

    public bool IsBlocking { get; private set; }

    /// <summary>Set by <see cref="MeantOnce"/>.</summary>
    public bool IsMeantOnce { get; private set; }

    /// <summary>Who asks for the same so soon after a lost answer wants that answer. Later, he wants the same once more.</summary>
    public TimeSpan RetryTime { get; private set; } = TimeSpan.FromMinutes(1);

    /// <summary>The number of attempts made so far.</summary>
    public int Attempt { get; private set; }

    /// <summary>The time-out of the current attempt.</summary>
    public int TimeoutMs { get; private set; } = Client.DEFAULT_TIMEOUT_MS;

    public RequestBuilder Header(string key, object? value) =>
        With(() => headers[key] = Convert.ToString(value, CultureInfo.InvariantCulture) ?? "");

    /// <param name="record">Written by its run-time type. For a GET over HTTP it becomes the query.</param>
    public RequestBuilder Body(object? record) => With(() => body = record);

    /// <summary>The request shows neither a loading view nor an error popup.</summary>
    public RequestBuilder Background() => With(() => IsBackground = true);

    public RequestBuilder Blocking() => With(() => IsBlocking = true);

    /// <summary>The game cannot go on without the answer: any failure ends in the fatal alert.</summary>
    public RequestBuilder FatalOnError() => With(() => fatalOnError = true);

    /// <summary>For what costs or gives something: the next request to the same path doesn't undo it, as another name or party would.</summary>
    public RequestBuilder MeantOnce() => With(() => IsMeantOnce = true);

    /// <summary>Sets the <see cref="RetryTime"/>.</summary>
    public RequestBuilder RetryWithin(TimeSpan time) => With(() => RetryTime = time);

    public RequestBuilder ForceHTTP() => With(() => forceHttp = true);

    public RequestBuilder ForceSocket() => With(() => forceSocket = true);

    /// <summary>Over HTTP the body is not decoded but handed over in <see cref="BaseResponseWrapper.httpResponse"/>.</summary>
    public RequestBuilder RawResponse() => With(() => rawResponse = true);

    public RequestBuilder AnalyticsTarget(string target) => With(() => analyticsTarget = target);

    public RequestBuilder MaxAttempts(int count) => With(() => maxAttempts = count);

    public RequestBuilder Timeout(int seconds) => With(() => TimeoutMs = seconds * 1000);

    /// <param name="callback">Gets the bytes received and their total, on the transport's thread. HTTP only.</param>
    public RequestBuilder DownloadProgresss(Action<long, long?> callback) => With(() => onDownloadProgress = callback);

    public void Get<T>(Action<ResponseError?, T?>? callback) where T : BaseResponseWrapper, new() => Start(GET, callback);

    public void Post<T>(Action<ResponseError?, T?>? callback) where T : BaseResponseWrapper, new() => Start(POST, callback);

    public string GetAnalyticsTarget() => analyticsTarget;

    /// <summary>Written once: all attempts send the same, whatever becomes of the record meanwhile.</summary>
    public string BodyStr() => bodyText ??= JsonSerialize(body);

    public string JsonSerialize(object? record) => JsonConvert.SerializeObject(record, settings);

    public T? JsonDeserialize<T>(string json) => JsonConvert.DeserializeObject<T>(json, settings);

    /// <summary>Reads the engine's real time, in seconds, on the main thread.</summary>
    public void GetRealtime(Action<double> callback) => App.Post(() => callback(Clock.RealNow));

    public void LogWaitingResponses(string prefix)
    {
        LogManager.LogError(prefix + " Waiting responses are: ");
        foreach (string id in client.GetWaitingResponses().Keys)
            LogManager.LogError(id);
    }

    private RequestBuilder With(Action change)
    {
        change();
        return this;
    }
}
