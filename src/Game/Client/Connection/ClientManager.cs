using Brask.Client.Model;
using Brask.Gameplay.Combat;
using Brask.Pellam;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Client;

/// <summary>Owns the connection to the game server for the whole run, and tells its listeners of the connection's state.</summary>
public sealed partial class ClientManager : Component
{
    private static ClientManager? _instance;

    private readonly List<ClientListener> listeners = [];
    private readonly SlowConnectionIndicator slowConnection = new();
    private readonly SilentServerQuestion silentServer = new();
    private readonly AnswerMiddleware answers = new();

    public static ClientManager? Instance => _instance.Live();

    /// <summary>The client that requests go through. Do not keep it: every <see cref="Connect"/> makes a new one.</summary>
    public static Client CurrentClient => Instance?.Client ?? throw new InvalidOperationException("The game has not connected to its server yet");

    /// <summary>Null before the first <see cref="Connect"/>.</summary>
    public Client? Client { get; private set; }

    public ConnectionState State { get; private set; }

    public bool IsConnected => State == ConnectionState.CONNECTED;

    public ServerVersionInfo? ServerVersionInfo { get; set; }

    public Action? OnClientDataDownloaded { get; set; }

    public UserManager UserManager => ServiceLocator.Require<UserManager>();

    /// <summary>False during the start.</summary>
    private static bool IsPlaying => GameModeManager.Instance is { CurrentModeType: > GameModeManager.GameModeType.TransitionMode };

    public void Connect()
    {
        StopRequestTimer();
        Disconnect(reconnect: true);
        Object.GetOrAdd<ClientErrorManager>();
        IsRestarting = false;
        Client = new Client(URI);
        if (!ForceHTTP)
            SocketConnect();
        Client.Middleware
            .BeforeRequest(UserManager.BeforeRequestMiddleWare)
            .AfterResponse(answers.AfterResponse)
            .BeforeRequest(slowConnection.BeforeRequest)
            .AfterResponse(slowConnection.AfterResponse);
    }

    /// <summary>Cancels all requests and forgets the signed-in player.</summary>
    /// <param name="reconnect">A new connection will follow. Otherwise the state stays as it is.</param>
    public void Disconnect(bool reconnect)
    {
        if (Client != null)
        {
            CloseConnections();
            DownloadManager.Instance.StopAllSteps();
            DLCManager.Instance?.StopAllSteps();
            UserManager.User = null;
            StopRequestTimer();
            if (reconnect)
                SetState(ConnectionState.CONNECTING);
        }
        ChatManager.Instance?.ResetChatConnection();
        ServiceLocator.Get<MessagingManager>()?.Close();
        // What was planned for the player would find none.
        Scheduler.Clear();
        ServiceLocator.Get<IUserStatProvider>()?.UserStat = null;
    }

    public void Close() => Client?.Close();

    public void Logout() => Disconnect(reconnect: true);

    public bool IsForceCloseSocketEnabled() => GameConstants.GetInt("force_stream_close", 0, "Error getting force stream close flag") == 1;

    public void SetState(ConnectionState state, bool tellListeners = true)
    {
        State = state;
        if (!tellListeners)
            return;
        foreach (var listener in listeners.ToArray())
            ClientUtils.Guard(() => listener.OnSubSystemState(state));
    }

    /// <summary>A listener that comes while the socket is connected is told so, or the boot would wait for it for ever.</summary>
    public void RegisterSubsystem(ClientListener listener)
    {
        if (listeners.Contains(listener))
            return;
        listeners.Add(listener);
        if (IsConnected)
            listener.OnSubSystemState(State);
    }

    public void UnRegisterSubsystem(ClientListener listener) => listeners.Remove(listener);

    public IEnumerator<Wait> AreAllSubsystemsReady()
    {
        while (listeners.Exists(static listener => listener.SubSystemState != ConnectionState.CONNECTED))
            yield return Wait.Frame;
    }

    public void StartRequestTimer(int attempt) => slowConnection.Restart();

    public void StopRequestTimer() => slowConnection.Reset();

    public void ShowDebugError(string message)
    {
    }

    protected override void OnCreate()
    {
        _instance = this;
        URI = Servers.STAGING;
        SetState(ConnectionState.DISCONNECTED);
    }

    protected override void OnFrame()
    {
        bool isWaiting = Client?.GetActiveRequestCount() > 0;
        // In a battle, nobody waits for the heartbeat.
        slowConnection.Update(isWaiting && !CombatGameManager.IsUnderWay, Clock.RealDelta);
        if (Client != null)
            silentServer.Update(isWaiting && (WindowsManager.IsInputBlocked || !IsPlaying), Client.Line.Silence, Clock.RealDelta);
    }

    protected override void OnDestroy()
    {
        Notifications?.ScheduleAllLocalNotifications();
        Client?.Disconnect();
        HttpTransport.CloseAllConnections();
    }

    private void CloseConnections()
    {
        // Requests are canceled first, so that none takes its closed connection for a failure.
        Client?.Disconnect();
        if (IsForceCloseSocketEnabled())
            HttpTransport.CloseAllConnections();
    }
}
