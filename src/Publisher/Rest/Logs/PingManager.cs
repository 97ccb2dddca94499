using System.Net;
using System.Net.NetworkInformation;
using Engine;
using ZorvSDK.Core;

namespace Pinger;

/// <summary>Measures how long a server takes to answer, one measurement at a time. It exists only during one.</summary>
public sealed class PingManager : Component
{
    public const string PingKey = "ping";
    public const string HttpPingKey = "http_ping";

    private const int NotMeasured = -1;
    private const float SettleSeconds = 1;

    private static readonly TimeSpan EchoTimeout = TimeSpan.FromSeconds(5);

    private static PingManager? _instance;

    public static PingManager Instance => _instance = _instance.Live() ?? new SceneObject(nameof(PingManager)).Add<PingManager>();

    public bool IsRunningCorutine { get; private set; }

    /// <summary>Does nothing while a measurement is under way.</summary>
    /// <param name="handler">
    /// Gets the milliseconds under "ping" and "http_ping": -1 for what was not asked for or an echo that failed. Without an
    /// HTTP answer there is no "http_ping".
    /// </param>
    public void checkPing(Uri uri, bool checkPing, bool checkHttpPing, Action<Dictionary<string, int>> handler)
    {
        if (IsRunningCorutine)
            return;
        IsRunningCorutine = true;
        Run(Ping(uri, checkPing, checkHttpPing, handler));
    }

    public IEnumerator<Wait> Ping(Uri uri, bool checkPing, bool checkHttpPing, Action<Dictionary<string, int>> handler)
    {
        var echo = checkPing ? Echo(uri.Host) : Task.FromResult(NotMeasured);
        yield return Wait.RealSeconds(SettleSeconds);
        yield return Wait.For(echo);
        var result = new Dictionary<string, int> { [PingKey] = echo.Result };

        if (checkHttpPing)
        {
            double start = Clock.RealNow;
            var answered = IsAnswered(uri);
            yield return Wait.For(answered);
            if (answered.Result)
                result[HttpPingKey] = (int)((Clock.RealNow - start) * 1000);
        }
        else
            result[HttpPingKey] = NotMeasured;

        try
        {
            handler(result);
        }
        finally
        {
            _instance = null;
            Object.Destroy();
        }
    }

    // Whatever goes wrong, there is no time. An exception would leave the measurement under way for ever.

    private static async Task<int> Echo(string host)
    {
        try
        {
            using var ping = new Ping();
            var reply = await ping.SendPingAsync(host, EchoTimeout);
            return reply.Status == IPStatus.Success ? (int)reply.RoundtripTime : NotMeasured;
        }
        catch (Exception)
        {
            return NotMeasured;
        }
    }

    private static async Task<bool> IsAnswered(Uri uri)
    {
        try
        {
            using var request = new HttpRequestMessage(HttpMethod.Get, uri);
            return (await SdkHttp.Send(request)).Status == HttpStatusCode.OK;
        }
        catch (Exception)
        {
            return false;
        }
    }
}
