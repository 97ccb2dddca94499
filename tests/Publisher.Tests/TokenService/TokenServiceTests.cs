/*
 * Runs ZorvStsSocket through logins, requests and failures against a TestTokenService. Every
 * client made by NewClient puts its messages into one shared queue, and NextMessage takes them out
 * in order of arrival, so a test must consume each message before it can look at a later one. The
 * trusted key is static: the constructor sets it to the service's key before a client connects,
 * and Dispose clears it.
 */
using System.Collections.Concurrent;
using ZorvSDK.Base;
using ZorvSDK.Core;
using ZorvSDK.Sts;

namespace ZorvSDK.Tests;

/// <summary>The client of the token service against a real server on this machine.</summary>
public sealed class TokenServiceTests : SdkTest
{
    /// <summary>
    /// The outcome of Connect arrives under this type, whether it succeeded or failed, and so does
    /// a later loss of the connection.
    /// </summary>
    private const StsMessageType Login = StsMessageType.RequestAuthLoginFinish;

    private readonly TestTokenService service = new();
    private readonly ConcurrentQueue<StsMessage> messages = [];
    private readonly ZorvStsSocket client;

    public TokenServiceTests()
    {
        ServerSignature.TrustedKey = service.VerificationKey;
        client = NewClient();
    }

    public override void Dispose()
    {
        client.Dispose();
        service.Dispose();
        // The key is static and would otherwise outlast this test's service.
        ServerSignature.TrustedKey = "";
        base.Dispose();
    }

    [Fact]
    public void After_the_login_every_message_is_encrypted_on_each_connection()
    {
        Connect(client);
        Assert.True(client.IsConnected);
        Assert.Contains("<Program>7</Program>", service.Requests.First());
        Assert.Contains("tökèn", service.Requests);

        // Its login starts in clear, which must not change the first connection.
        using var second = NewClient();
        Connect(second);

        // The blank line and the header inside the text must not split the message, and its
        // umlauts make the byte count larger than the character count.
        string chat = "<Text>Grüße\r\n\r\nPOST /Channel/Talk STS/1.0\r\nl:0\r\n\r\n</Text>";
        // The service already decrypts what it reads, so a request sent in clear would turn to
        // garbage there and get no echo.
        client.ExternalSendData("Channel", "Talk", chat, StsMessageType.RequestTalk);
        client.SendPing();
        Assert.Equal(chat, NextMessage(StsMessageType.RequestTalk).body);
        NextMessage(StsMessageType.Ping);
    }

    [Fact]
    public void A_request_during_the_login_waits_for_the_keys()
    {
        // The service calls this after deriving the keys but before answering the token. A ping
        // sent right away in clear would be unreadable, because the service switches to its
        // ciphers before it reads on. Connect also requires that the login's message arrives ahead
        // of the ping's.
        service.WithKeys = client.SendPing;
        Connect(client);
        NextMessage(StsMessageType.Ping);
    }

    /// <summary>
    /// The code 403 is the status sent by the service; 102002 stands for failures that the client
    /// finds itself, from a missing server to a key it does not accept.
    /// </summary>
    [Theory]
    [InlineData("refuses the login", "Auth/LoginTokenStart", 403, "Error AuthLoginTokenStart: Forbidden")]
    [InlineData("refuses the token", "Auth/TokenKeyData", 403, "Error AuthTokenKeyData: Forbidden")]
    [InlineData("hangs up", "Auth/TokenKeyData", 102002, "closed the connection")]
    [InlineData("isn't there", "", 102002, "Channel connection failed")]
    [InlineData("has an unknown signature", "", 102002, "signature is wrong")]
    [InlineData("is trusted by nobody", "", 102002, "SARVIK_TOKEN_SERVICE_KEY is not set")]
    [InlineData("offers a weak key", "", 102002, "exponent")]
    public void A_failed_login_ends_with_one_error_and_never_shows_the_token(string what, string request, int code, string reason)
    {
        using var stranger = new TestTokenService();
        switch (what)
        {
            case "refuses the login" or "refuses the token": service.Refused = request; break;
            case "hangs up": service.HangsUpAt = request; break;
            case "isn't there": service.Dispose(); break;
            case "has an unknown signature": ServerSignature.TrustedKey = stranger.VerificationKey; break;
            case "is trusted by nobody": ServerSignature.TrustedKey = ""; break;
            case "offers a weak key": service.Exponent = [3]; break;
        }

        client.Connect("app", 7, "guest", "tökèn");
        var error = Error.FromMessage(ErrorDomain.CH_CONNECT, NextMessage(Login));
        Assert.Equal(code, error.Code);
        Assert.Contains(reason, error.Message);
        Assert.False(client.IsAuthenticated);
        Assert.DoesNotContain("tökèn", service.Requests);

        // The queue must still be empty after closing, as the error taken above has to be the only
        // message.
        client.Dispose();
        Frame(5);
        Assert.Empty(messages);
    }

    [Fact]
    public void What_cannot_be_sent_is_answered_at_once()
    {
        // Without a connection the error comes back under the type of the request itself, so its
        // caller can match it.
        client.ExternalSendData("Channel", "Talk", "", StsMessageType.RequestTalk);
        Assert.Equal((102001, "Channel is not connected."), NextError(StsMessageType.RequestTalk));

        Connect(client);
        client.Connect("app", 7, "guest", "again");
        Assert.Equal((102004, "Channel Already Connected"), NextError(Login));
        // The line breaks would let the method name add header lines of its own, so this throws
        // instead of queueing an error.
        Assert.Throws<ArgumentException>(() => client.ExternalSendData("Channel", "Talk STS/1.0\r\nl:0", "", StsMessageType.RequestTalk));
    }

    [Fact]
    public void A_handler_that_fails_closes_the_connection_and_the_client_can_connect_again()
    {
        void Fail(StsMessage message) => throw new InvalidOperationException(message.MessageType == StsMessageType.Ping ? "ping" : "again");

        Connect(client);
        // Handlers run in the order they were added, so the ping reaches the queue before Fail
        // throws. Fail throws "again" on the resulting error message too, yet the reported reason
        // must remain "ping".
        client.OnMessageQueueHandler += Fail;
        client.SendPing();
        NextMessage(StsMessageType.Ping);
        Assert.Equal((102002, "Channel connection failed: ping"), NextError(Login));

        client.OnMessageQueueHandler -= Fail;
        Connect(client);
    }

    [Fact]
    public void The_log_shows_the_traffic_without_tokens()
    {
        // Has to come before Connect, or the login with its AuthnToken would not be in the log.
        ZorvMobileSdk.Instance.SetEnableLog(true);
        Connect(client);
        client.ExternalSendData("Channel", "Invite", "<Request><InviteToken>SECRET</InviteToken></Request>", StsMessageType.RequestInvite);
        NextMessage(StsMessageType.RequestInvite);
        client.Dispose();

        string log = string.Concat(LogLines);
        Assert.Contains("<AuthnToken>***</AuthnToken>", log);
        Assert.DoesNotContain("SECRET", log);
    }

    private ZorvStsSocket NewClient()
    {
        var socket = new ZorvStsSocket("127.0.0.1", service.Port);
        // Attached before any Connect, so that no message is missed.
        socket.OnMessageQueueHandler += messages.Enqueue;
        return socket;
    }

    private void Connect(ZorvStsSocket socket)
    {
        socket.Connect("app", 7, "guest", "tökèn");
        Assert.Equal(StsStatusCode.OK, NextMessage(Login).statusCode);
        Assert.True(socket.IsAuthenticated);
    }

    private StsMessage NextMessage(StsMessageType type)
    {
        // Takes the next message whatever its type; an unexpected one fails the test instead of
        // being skipped.
        StsMessage? message = null;
        Until(() => messages.TryDequeue(out message));
        Assert.Equal(type, message!.MessageType);
        return message;
    }

    private (int, string?) NextError(StsMessageType type)
    {
        var error = Error.FromMessage(ErrorDomain.CH_CONNECT, NextMessage(type));
        return (error.Code, error.Message);
    }
}
