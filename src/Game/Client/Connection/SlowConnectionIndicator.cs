/*
 * Adds up the frame time during which ClientManager reports waiting requests, and shows the
 * loading view once the sum reaches the threshold; the middleware hooks restart or reset that sum.
 */
using Brask.Sarvik.UI;

namespace Brask.Client;

/// <summary>Shows the server loading view while a foreground request takes unusually long.</summary>
internal sealed class SlowConnectionIndicator
{
    private double waitedSeconds;
    private bool showing;

    public void BeforeRequest(RequestBuilder request)
    {
        // Retries and background requests leave the count running.
        if (request is { Attempt: 0, IsBackground: false })
            Restart();
    }

    public void AfterResponse(ResponseError? error, BaseResponseWrapper? response)
    {
        // A null response, or one without its request, counts as foreground and resets too.
        if (response?.OriginalRequest is not { IsBackground: true })
            Reset();
    }

    public void Update(bool isWaiting, double deltaSeconds)
    {
        if (!isWaiting)
        {
            Reset();
            return;
        }
        waitedSeconds += deltaSeconds;
        if (showing || waitedSeconds < Client.SLOW_CONNECTION_THRESHOLD)
            return;
        showing = true;
        WindowsManager.ShowLoading(LoadingViewType.SERVER, blockInput: false);
    }

    public void Restart() => waitedSeconds = 0;

    public void Reset()
    {
        Restart();
        // The flag limits hiding to a view that was shown from here.
        if (showing)
            WindowsManager.HideLoading(LoadingViewType.SERVER);
        showing = false;
    }
}
