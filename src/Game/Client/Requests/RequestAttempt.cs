using Brask.Pellam;

namespace Brask.Client;

/// <summary>One attempt of a request. Its answer, a lost connection and its time-out race on different threads; the first one counts.</summary>
internal sealed class RequestAttempt
{
    private readonly TimeSpan timeout;
    private readonly LineWatch line;
    private readonly Action<ResponseError?, BaseResponseWrapper?> onSettled;
    private readonly CancellationTokenSource ended = new();
    private bool settled;

    /// <param name="line">While it carries a long message, the time-out doesn't run.</param>
    public RequestAttempt(int timeoutMs, LineWatch line, Action<ResponseError?, BaseResponseWrapper?> onSettled)
    {
        timeout = TimeSpan.FromMilliseconds(timeoutMs);
        (this.line, this.onSettled) = (line, onSettled);
        WaitFor(timeout);
    }

    /// <summary>Tells the transport that nobody waits for its answer any more.</summary>
    public CancellationToken Ended => ended.Token;

    /// <summary>Logged when the attempt times out.</summary>
    public string? TimeoutMessage { get; set; }

    public void Settle(ResponseError? error, BaseResponseWrapper? response)
    {
        if (TryEnd())
            onSettled(error, response);
    }

    public void Fail(ResponseError error) => Settle(error, null);

    public void Abandon() => TryEnd();

    private void WaitFor(TimeSpan time) => Ended.Register(EasyTimer.SetTimeout(TimeOut, time.TotalMilliseconds).Dispose);

    private void TimeOut()
    {
        var left = timeout - line.Silence;
        if (left > TimeSpan.Zero)
        {
            WaitFor(left);
            return;
        }
        if (!TryEnd())
            return;
        if (TimeoutMessage != null)
            LogManager.LogError(TimeoutMessage, LogChannel.SERVER);
        onSettled(ResponseError.TimedOut(), null);
    }

    private bool TryEnd()
    {
        if (Interlocked.Exchange(ref settled, true))
            return false;
        ended.Cancel();
        return true;
    }
}
