using Brask.ChatClient;
using Brask.Client.Service;
using Brask.Pellam;
using ChatTransport = Brask.ChatClient.ChatClient;

namespace Brask.Client;

/// <summary>The chat: its connection, one joined channel for each chat type, the received messages and the muted players.</summary>
public sealed partial class MessagingManager : IDisposable
{
    public const string NotConnectedMessage = "ID_CHAT_NOT_CONNECTED";

    private readonly ChatTransport _messengerService = new();
    private readonly ChatService _chatService;
    private readonly string? _overrideChatHost;

    /// <summary>Credentials whose token has not been used yet.</summary>
    private MessagingTokenResponse? _oneShotToken;

    /// <summary>Credentials that arrive after <see cref="Close"/> must not open the connection again.</summary>
    private bool isClosed;

    public MessagingManager(ChatService chatService, string? overrideChatHost = null)
    {
        (_chatService, _overrideChatHost) = (chatService, overrideChatHost);
        _messengerService.OnConnect += OnConnect;
        _messengerService.OnControlMessageReceived += OnControlMessageReceived;
        _messengerService.OnMessageReceived += OnMessageReceived;
    }

    /// <summary>Also raised after each reconnection.</summary>
    public event Action? OnAuthenticated;

    public MessagingTokenResponse? MessagingTokenResponse { get; private set; }

    /// <summary>What the player was still writing in each room when he left it, perhaps because a fight was over.</summary>
    public Dictionary<ChatType, string> Drafts { get; } = Enum.GetValues<ChatType>().ToDictionary(room => room, _ => "");

    /// <summary>The chat opens there again if a draft waits in it.</summary>
    public ChatType LastRoom { get; set; }

    public bool IsConnected => _messengerService.IsConnected;

    public bool IsAuthenticated { get; private set; }

    public bool IsReady => IsAuthenticated && IsConnected;

    /// <param name="callback">Without a connection it comes before the authentication: listen to <see cref="OnAuthenticated"/>.</param>
    public void AuthAndConnectToChatServer(Action<ResponseError?>? callback)
    {
        isClosed = false;
        ClientUtils.RunAsync(_chatService.MessagingTokenRequestAsync, (error, credentials) =>
        {
            if (credentials == null || isClosed)
            {
                callback?.Invoke(error ?? ResponseError.Aborted());
                return;
            }
            MessagingTokenResponse = _oneShotToken = credentials;
            if (IsConnected)
            {
                Authenticate(credentials.Token, callback);
                return;
            }
            Connect();
            callback?.Invoke(null);
        });
    }

    public void Connect()
    {
        isClosed = false;
        if (MessagingTokenResponse is not { } credentials)
        {
            AuthAndConnectToChatServer(null);
            return;
        }
        string? host = string.IsNullOrEmpty(_overrideChatHost) ? ClientManager.MoveToJoinedServer(credentials.Host) : _overrideChatHost;
        _messengerService.Connect(host ?? "", credentials.Namespace);
    }

    /// <summary>The chat's own socket gives up after some attempts to reconnect.</summary>
    public void Reopen()
    {
        if (!isClosed && !IsConnected && MessagingTokenResponse != null)
            Connect();
    }

    public void Authenticate(string token, Action<ResponseError?>? callback)
    {
        _oneShotToken = null;
        _messengerService.Authenticate(token, (error, _) =>
        {
            if (error == null && !IsAuthenticated)
            {
                IsAuthenticated = true;
                OnAuthenticated?.Invoke();
                RejoinChannels();
            }
            LogFailure("", error);
            callback?.Invoke(error);
        });
    }

    public void Close()
    {
        isClosed = true;
        // The boot closes a chat that has never been open.
        if (_messengerService.Socket != null)
            _messengerService.Close();
    }

    public void Dispose()
    {
        isClosed = true;
        _messengerService.Dispose();
    }

    /// <summary>A lost connection is only a warning: the next connect makes up for it.</summary>
    private static void LogFailure(string prefix, ResponseError? error)
    {
        if (error is { silent: true })
            LogManager.LogWarning(prefix + error);
        else if (error != null)
            LogManager.LogError(prefix + error);
    }

    private void OnConnect()
    {
        IsAuthenticated = false;
        if (_oneShotToken != null)
            Authenticate(_oneShotToken.Token, error => LogFailure("Cannot authenticate on chat: ", error));
        else
            AuthAndConnectToChatServer(error => LogFailure("Cannot authenticate after chat reconnect: ", error));
    }
}
