using Brask.Pellam;
using Brask.SocketIO;
using Engine;
using Newtonsoft.Json.Linq;

namespace Brask.Client;

/// <summary>
/// A socket.io connection to one namespace of a server, which reconnects by itself. Use it on the main thread; its events
/// and listeners run there too. Only acknowledgements arrive on another thread, so that large answers are decoded there.
/// </summary>
/// <param name="address">The server's HTTP base address.</param>
public sealed class SocketChannel(string address, SocketOptions options, LineWatch line, string nameSpace = SocketFrame.DefaultNamespace)
{
    private const int FirstRetryDelayMs = 1000;
    private const int MaxRetryDelayMs = 5000;

    private readonly Dictionary<string, Action<IReadOnlyList<JToken>>> listeners = [];
    private SocketSession? session;
    private bool joined;

    /// <summary>The time-out of the running attempt, or the wait before the next one.</summary>
    private IDisposable? timer;

    public event Action? Connecting;

    /// <summary>Also raised after each reconnection.</summary>
    public event Action? Connected;

    public event Action? Disconnected;

    /// <summary>Null for an "error" event that the server sent.</summary>
    public event Action<SocketError?>? Error;

    public event Action? Reconnecting;

    public event Action? Reconnected;

    public event Action? ReconnectFailed;

    public bool IsOpen => joined && session is { IsClosed: false };

    /// <summary>Attempts since the channel was last open.</summary>
    public int ReconnectAttempts { get; private set; }

    /// <summary>An attempt to connect is under way.</summary>
    public bool IsConnecting => session != null && !IsOpen;

    /// <summary>Does nothing while the channel is open or trying to be.</summary>
    public void Open()
    {
        if (session != null || timer != null)
            return;
        ReconnectAttempts = 0;
        StartSession();
    }

    /// <summary>Listeners stay for a later <see cref="Open"/>.</summary>
    public void Close()
    {
        if (EndSession())
            Disconnected?.Invoke();
    }

    /// <summary>Closes the channel for good, without telling anybody.</summary>
    public void Abandon()
    {
        listeners.Clear();
        Connecting = Connected = Disconnected = Reconnecting = Reconnected = ReconnectFailed = null;
        Error = null;
        EndSession();
    }

    public void On(string eventName, Action<IReadOnlyList<JToken>> listener) =>
        listeners[eventName] = listeners.GetValueOrDefault(eventName) + listener;

    /// <summary>Removes all listeners of the event.</summary>
    public void Off(string eventName) => listeners.Remove(eventName);

    /// <param name="onAck">Called once, on any thread: with the acknowledgement's arguments, or with null when the connection is lost first.</param>
    /// <returns>Stops waiting for the acknowledgement.</returns>
    public Action Emit(string eventName, IEnumerable<JToken?> arguments, Action<IReadOnlyList<JToken>?> onAck)
    {
        if (joined)
            return session!.Emit(eventName, arguments, onAck);
        onAck(null);
        return static () => { };
    }

    private void StartSession()
    {
        var started = session = new SocketSession(address, nameSpace, line, OnFrame);
        timer = EasyTimer.SetTimeout(() => PostIfCurrent(started, CloseIfNotJoined), options.TimeoutMs);
        Task.Run(async () =>
        {
            string reason = await started.RunAsync();
            PostIfCurrent(started, () => OnSessionEnded(reason));
        });
        Connecting?.Invoke();
    }

    private void OnFrame(SocketSession source, SocketFrame frame) => App.Post(() =>
    {
        try
        {
            if (source == session)
                Handle(frame);
        }
        finally
        {
            source.OnHandled();
        }
    });

    private void PostIfCurrent(SocketSession source, Action action) => App.Post(() =>
    {
        if (source == session)
            action();
    });

    private void CloseIfNotJoined()
    {
        if (!joined)
            session?.Close();
    }

    private void Handle(SocketFrame frame)
    {
        if (frame.Kind == FrameKind.Connect && !joined)
            OnJoined();
        else if (frame.Kind == FrameKind.ConnectError)
            Error?.Invoke(new(SocketError.Codes.Refused, frame.Data?.ToString() ?? ""));
        else if (frame.EventName == "error")
            Error?.Invoke(null);
        else if (frame.EventName is { } name)
            listeners.GetValueOrDefault(name)?.Invoke(frame.Arguments);
    }

    private void OnJoined()
    {
        bool isReconnection = ReconnectAttempts > 0;
        StopTimer();
        (joined, ReconnectAttempts) = (true, 0);
        Connected?.Invoke();
        if (isReconnection)
            Reconnected?.Invoke();
    }

    // The retry is scheduled before the listeners hear of the loss, so that one who closes the channel cancels it.
    private void OnSessionEnded(string reason)
    {
        LogManager.Log($"Socket to {address} ended: {reason}", LogChannel.SERVER);
        bool wasOpen = EndSession();
        ScheduleRetry();
        if (wasOpen)
            Disconnected?.Invoke();
        else
            Error?.Invoke(new(SocketError.Codes.Internal, reason));
    }

    private void ScheduleRetry()
    {
        double delayMs = Math.Min(FirstRetryDelayMs * Math.Pow(2, ReconnectAttempts), MaxRetryDelayMs);
        IDisposable? scheduled = null;
        timer = scheduled = EasyTimer.SetTimeout(() => App.Post(RetryIfStillWanted), delayMs);

        void RetryIfStillWanted()
        {
            if (timer == scheduled)
                Retry();
        }
    }

    private void Retry()
    {
        StopTimer();
        if (ReconnectAttempts >= options.ReconnectionAttempts)
        {
            ReconnectFailed?.Invoke();
            return;
        }
        ReconnectAttempts++;
        StartSession();
        Reconnecting?.Invoke();
    }

    /// <returns>Whether the channel was open.</returns>
    private bool EndSession()
    {
        var (ended, wasOpen) = (session, joined);
        (session, joined) = (null, false);
        StopTimer();
        ended?.Close();
        return wasOpen;
    }

    private void StopTimer()
    {
        timer?.Dispose();
        timer = null;
    }
}
