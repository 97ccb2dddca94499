using Brask.Pellam;

namespace Brask.Client;

/// <summary>One attempt of a request. Its answer, a lost connection and its time-out race on different threads; the first one counts.</summary>
internal sealed class RequestAttempt
{
    private readonly Action<ResponseError?, BaseResponseWrapper?> onSettled;
    private readonly CancellationTokenSource ended = new();
    private bool settled;

    public RequestAttempt(int timeoutMs, Action<ResponseError?, BaseResponseWrapper?> onSettled)
    {
        this.onSettled = onSettled;
        Ended.Register(EasyTimer.SetTimeout(TimeOut, timeoutMs).Dispose);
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

    private void TimeOut()
    {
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
