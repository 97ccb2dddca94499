using Brask.Client.Service;
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Pellam;
using Brask.Pellam.Services;

namespace Brask.Client;

// The events of the socket channel.
public sealed partial class ClientManager
{
    /// <summary>No socket is opened, so the state never becomes <see cref="ConnectionState.CONNECTED"/>.</summary>
    public static bool ForceHTTP { get; set; }

    /// <summary>A socket that connects while nobody is signed in starts the sign-in.</summary>
    public static bool ForceSocketIO { get; set; }

    /// <summary>Gives the current client a new socket.</summary>
    public void SocketConnect()
    {
        if (Client == null)
            return;
        Client.Connect();
        // The connect event also follows every reconnection.
        Client.OnConnect(OnConnected);
        Client.OnDisconnect(OnDisconnected);
        Client.OnError(OnError);
        Client.OnReconnectFailed(SocketConnect);
    }

    /// <summary>Replaces all connections, socket and HTTP.</summary>
    internal void RebuildConnections()
    {
        CloseConnections();
        if (!ForceHTTP)
            SocketConnect();
    }

    private void OnConnected()
    {
        ChatManager.Instance?.OnReconnect();
        ServiceLocator.Require<AchievementService>().ListenToAchivementsMessages();
        if (UserManager.User != null)
        {
            HeartbeatCall(null);
            ServiceLocator.Get<MessagingManager>()?.Reopen();
        }
        else if (ForceSocketIO)
        {
            ServiceLocator.Require<LoginManager>().Login();
        }
        SetState(ConnectionState.CONNECTED);
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_SOCKET_CONNECTED);
    }

    private void OnDisconnected()
    {
        LogManager.Log("OnDisconnected");
        SetState(ConnectionState.DISCONNECTED);
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_SOCKET_DISCONNECTED);
    }

    private void OnError(SocketError? error)
    {
        if (error == null)
            LogManager.LogError("Received an empty error on socket io", LogChannel.SERVER);
        else if (error.Code == SocketError.Codes.Internal && HasRunOutOfReconnects() && !CombatGameManager.IsUnderWay)
            ClientErrorManager.HandleFatalError("ID_ERROR_CONNECTION_FAILED");
    }

    private bool HasRunOutOfReconnects() =>
        Client?.Socket?.ReconnectAttempts >= GameConstants.GetInt("socket_reconnect_wait_count", 3, "Error getting socket reconnect wait count.");
}
