/*
 * Takes a request from Get or Post to its callback. Start writes the body, settles the id and
 * calls Send, which counts the attempt and posts Transmit. Each attempt reports to
 * OnAttemptSettled, which schedules another Send or goes to QueueFinalStep. Cancel and the limits
 * on attempts and age end there too. The first outcome to arrive wins, and Finish delivers it on
 * the main thread.
 */
using Brask.Pellam;
using Engine;

namespace Brask.Client;

// Attempts, retries and the final step. Outcomes arrive on any thread, which only decides and queues.
public sealed partial class RequestBuilder
{
    // The server remembers its answers for an hour. Later, it would carry the request out once more.
    private static readonly TimeSpan maxAge = TimeSpan.FromMinutes(30);

    private readonly Lock gate = new();
    private Action<ResponseError?, BaseResponseWrapper?>? callback;
    private Action? transmit;
    private RequestAttempt? inFlight;
    private IDisposable? retryTimer;
    private double startTime;
    private DateTimeOffset firstSent;
    private bool done;

    public bool IsCanceled { get; private set; }

    /// <summary>No attempt is on its way: the request waits out the delay before the next one.</summary>
    public bool IsWaitingToRetry => retryTimer != null;

    /// <summary>The callback gets <see cref="ResponseError.Aborted"/> unless it has run already, and no answer is applied.</summary>
    public void Cancel()
    {
        IsCanceled = true;
        // Before Start there is no callback to run, so the request is only taken off the client's
        // list.
        if (transmit != null)
            QueueFinalStep(ResponseError.Aborted(), null);
        else
            client.RequestDone(this);
    }

    private void Start<T>(string method, Action<ResponseError?, T?>? onAnswer) where T : BaseResponseWrapper, new()
    {
        Method = method;
        callback = (error, response) => onAnswer?.Invoke(error, (T?)response);
        transmit = Transmit<T>;
        if (client.HasTooManyRequests())
        {
            QueueFinalStep(ResponseError.Aborted(), null);
            return;
        }
        if (!TryWriteBody())
        {
            QueueFinalStep(ClientUtils.ProcessingError(), null);
            return;
        }
        // Needs the written body, which TakeId compares, and must precede the next line, since
        // RequestDone removes the waiting entry by the final id.
        RequestId = client.LostRequests.TakeId(this) ?? RequestId;
        client.AddWaitingResponse(RequestId, Cancel);
        firstSent = EasyTimer.Time.GetUtcNow();
        Send();
    }

    private bool TryWriteBody()
    {
        try
        {
            BodyStr();
            return true;
        }
        catch (Exception failure)
        {
            LogManager.LogError($"Could not write the request {Path}: {failure}", LogChannel.SERVER);
            return false;
        }
    }

    private void Send()
    {
        StopRetryTimer();
        // A canceled request passes TimedOut here, but Finish turns that into Aborted.
        if (IsCanceled || Attempt >= maxAttempts || EasyTimer.Time.GetUtcNow() - firstSent > maxAge)
        {
            QueueFinalStep(ResponseError.TimedOut(), null);
            return;
        }
        // Grows from the previous value, with Attempt not yet raised: 40000 ms at first, then
        // 64000, then 140800.
        TimeoutMs = (int)((Client.TIMEOUT_ATTEMPT_FACTOR * ((double)Attempt * TimeoutMs)) + TimeoutMs);
        GetRealtime(now => startTime = now);
        client.Middleware.ExecuteBeforeRequest(this);
        Attempt++;
        App.Post(transmit!);
    }

    private void OnAttemptSettled(ResponseError? error, BaseResponseWrapper? response)
    {
        // The delay grows with the attempts made: at 2 seconds it is 2000 ms after the first and
        // 4000 after the second. Success has no error and goes straight to the final step.
        if (error is { retriable: true, ignore: false } && Attempt < maxAttempts)
            ScheduleRetry(error.retryDelaySeconds * 1000.0 * Attempt);
        else
            QueueFinalStep(error, response);
    }

    private void ScheduleRetry(double delayMs)
    {
        lock (gate)
        {
            // QueueFinalStep sets done before it stops the timer under this lock. So a timer is
            // either not started here or stopped there, and none outlives the request.
            if (!done)
                retryTimer = EasyTimer.SetTimeout(() => App.Post(Send), delayMs);
        }
    }

    private void StopRetryTimer()
    {
        lock (gate)
        {
            retryTimer?.Dispose();
            retryTimer = null;
        }
    }

    private void QueueFinalStep(ResponseError? error, BaseResponseWrapper? response)
    {
        if (Interlocked.Exchange(ref done, true))
            return;
        StopRetryTimer();
        inFlight?.Abandon();
        App.Post(() => Finish(error, response));
    }

    private void Finish(ResponseError? error, BaseResponseWrapper? response)
    {
        client.RequestDone(this);
        // A canceled request may have reached the server as well, so its id is kept for a repeat.
        if (IsCanceled || error is { IsConnectionLost: true })
            client.LostRequests.Add(this);
        if (IsCanceled)
        {
            callback!(ResponseError.Aborted(), null);
            return;
        }
        // An ignored error ends here, with neither middlewares nor callback, unless the request is
        // fatal on error.
        if (error is { ignore: true } && !fatalOnError)
            return;

        if (response != null)
        {
            // Counts from the start of the latest attempt, so earlier attempts and delays don't
            // raise the latency.
            client.AddResponseTime((float)((Clock.RealNow - startTime) * 1000), response.ProcessingTimeMS);
            response.OriginalRequest = this;
        }
        if (error != null)
        {
            // A fatal request is never silent, even in the background.
            error.silent = !fatalOnError && (error.silent || IsBackground);
            error.fatal |= fatalOnError;
        }
        RunResponseMiddlewares(error, response);
        callback!(error, response);
    }

    private void RunResponseMiddlewares(ResponseError? error, BaseResponseWrapper? response)
    {
        try
        {
            client.Middleware.ExecuteAfterResponse(error, response);
        }
        catch (Exception failure)
        {
            LogManager.LogError("client.Middlewares.AfterResponse threw exception: " + failure.Message);
        }
    }
}
