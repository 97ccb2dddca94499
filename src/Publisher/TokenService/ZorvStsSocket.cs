using System.Net;
using System.Net.Sockets;
using ZorvSDK.Core;

namespace ZorvSDK.Sts;

/// <summary>
/// The client of the publisher's token service. After <see cref="Connect"/> it logs in by itself. The outcome arrives as
/// a message of type <see cref="StsMessageType.RequestAuthLoginFinish"/>, and so does a later loss of the connection,
/// which also ends all requests that still wait for a reply.
/// </summary>
public sealed partial class ZorvStsSocket(string serverHost, int serverPort) : IDisposable
{
    private StsConnection? connection;
    private long incrementalStsTrasactionId;

    /// <summary>Receives every reply, notification and error, mostly on a worker thread.</summary>
    public event ZorvStsMessageHandler? OnMessageQueueHandler;

    /// <summary>Never raised: the client handles the steps of its login itself.</summary>
    public event ZorvStsMessageHandler? OnSrpMessageHandler
    {
        add { }
        remove { }
    }

    public bool IsAuthenticated
    {
        get => connection is { IsAuthenticated: true };
        set => connection?.IsAuthenticated = value;
    }

    public string? AuthProviderCode { get; private set; }

    public string? AuthnToken { get; private set; }

    public bool IsSocketConnected => connection is { IsConnected: true };

    public bool IsConnected => connection is { IsConnected: true, IsAuthenticated: true };

    /// <summary>Each read gives the next id.</summary>
    public long StsTransactionId => Interlocked.Increment(ref incrementalStsTrasactionId);

    /// <summary>Returns before the connection is made.</summary>
    /// <param name="appId">Not sent: the login names the app for which the SDK was initialised.</param>
    /// <exception cref="SocketException">The host has no address.</exception>
    public void Connect(string appId, int programId, string providercode, string token)
    {
        if (connection != null)
        {
            DeliverFailure(ErrorCode.ERR_CHANNEL_ALREADY_CONNECTED, "Channel Already Connected");
            return;
        }

        (AuthProviderCode, AuthnToken) = (providercode, token);
        var started = new StsConnection(Dns.GetHostAddresses(serverHost)[0], serverPort, new StsLogin(providercode, token));
        connection = started;
        Task.Run(() => Run(started, programId));
    }

    public void SendPing() => ExternalSendData("Sts", "Ping", "", StsMessageType.Ping);

    /// <summary>Sends a request. Its reply has the same type and transaction id.</summary>
    /// <param name="protocol">Letters only, as <paramref name="command"/>.</param>
    public void ExternalSendData(string protocol, string command, string msgBody, StsMessageType messageType)
    {
        var message = Request(protocol, command, msgBody, messageType);
        bool needsLogin = messageType > StsMessageType.RequestAuthLoginFinish;
        if (connection is { IsConnected: true } open && (open.IsAuthenticated || !needsLogin))
        {
            open.Send(message);
            return;
        }
        StsConnection.LogRequest(message);
        Deliver(StsMessage.BuildForError(message, (int)ErrorCode.ERR_CHANNEL_NOT_CONNECTED, "Channel is not connected."));
    }

    /// <summary>Closes the connection; no message tells of it. <see cref="Connect"/> may open another.</summary>
    public void Dispose() => Interlocked.Exchange(ref connection, null)?.Dispose();

    private StsMessage Request(string protocol, string command, string body, StsMessageType messageType) =>
        StsMessage.Build(protocol, command, StsTransactionId, body, messageType);

    private void DeliverFailure(ErrorCode code, string text) => Deliver(StsMessage.BuildForError(
        StsMessage.Build("Sts", "Connect", null, StsMessageBodyFactory.ForAuthLoginFinish()), (int)code, text,
        StsMessageType.RequestAuthLoginFinish));

    private void Deliver(StsMessage message)
    {
        // The steps of a login are not the owner's business: a failed one ends the login.
        if (message.MessageType is StsMessageType.RequestAuthLoginTokenStart or StsMessageType.RequestAuthTokenKeyData)
        {
            string step = $"{message.MessageType}"["Request".Length..];
            Core.Utils.DebugLog($"Error : Call {step}");
            message = StsMessage.BuildForError(
                message, (int)message.statusCode, $"Error {step}: {message.statusDescription}", StsMessageType.RequestAuthLoginFinish);
        }
        OnMessageQueueHandler?.Invoke(message);
    }
}
