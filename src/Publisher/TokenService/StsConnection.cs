using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using ZorvSDK.Lib;

namespace ZorvSDK.Sts;

/// <summary>One TCP connection, with all that ends with it: its login, its ciphers and the requests that wait for a reply.</summary>
internal sealed class StsConnection(IPAddress address, int port, StsLogin login) : IDisposable
{
    private readonly TcpClient clientSocket = new(address.AddressFamily);
    private readonly ConcurrentDictionary<long, StsMessageType> requestedQueue = [];
    private readonly StsMessageDispatcher messageDispatcher = new();
    private readonly byte[] received = new byte[4096];

    private readonly Lock sendLock = new();
    private Task lastSend = Task.CompletedTask;

    // Null while messages travel in clear.
    private RC4? sendRc4;
    private RC4? recvRc4;

    /// <summary>Not null from the token until the keys are in use: the service may already be decrypting.</summary>
    private List<StsMessage>? heldBack;

    public StsLogin Login => login;

    public bool IsConnected => clientSocket.Connected;

    public bool IsAuthenticated { get; set; }

    public Task Connect() => clientSocket.ConnectAsync(address, port);

    /// <summary>Any thread may send. The messages leave in the order in which they are encrypted.</summary>
    /// <param name="newKeys">Encrypt this message and all that follow, in both directions.</param>
    public void Send(StsMessage message, (byte[] Server, byte[] Client)? newKeys = null)
    {
        LogRequest(message);
        Write(message, newKeys);
    }

    public static void LogRequest(StsMessage message) =>
        Core.Utils.DebugLog($"[Request] [{DateTime.Now}] : {message.headers}\n{message.body}");

    private void Write(StsMessage message, (byte[] Server, byte[] Client)? newKeys = null)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(message.ToSerialize());
        lock (sendLock)
        {
            if (newKeys is { } keys)
                (sendRc4, recvRc4) = (new RC4(keys.Client), new RC4(keys.Server));
            else if (heldBack != null)
            {
                heldBack.Add(message);
                return;
            }
            if (message.TransactionId is { } id)
                requestedQueue[id] = message.MessageType;
            lastSend = SendAfter(lastSend, sendRc4?.Encrypt(bytes) ?? bytes);
            if (message.MessageType == StsMessageType.RequestAuthTokenKeyData)
                heldBack = [];
        }
    }

    /// <summary>Sends what was held back while the keys were being agreed on. The login has them now, or has failed.</summary>
    public void SendHeldBack()
    {
        lock (sendLock)
        {
            var waiting = heldBack ?? [];
            heldBack = null;
            waiting.ForEach(message => Write(message));
        }
    }

    /// <returns>The messages that are complete now, if any.</returns>
    /// <exception cref="EndOfStreamException">The service closed the connection.</exception>
    public async Task<Queue<IStsMessage>> Receive()
    {
        int count = await clientSocket.GetStream().ReadAsync(received);
        if (count == 0)
            throw new EndOfStreamException("The token service closed the connection");

        byte[] bytes = received[..count];
        messageDispatcher.ProcessMessage(recvRc4?.Decrypt(bytes) ?? bytes, requestedQueue, out var messages);
        return messages;
    }

    public void Dispose() => clientSocket.Dispose();

    private async Task SendAfter(Task previous, byte[] bytes)
    {
        await previous;
        try
        {
            await clientSocket.GetStream().WriteAsync(bytes);
        }
        catch (Exception error) when (error is IOException or InvalidOperationException)
        {
            // This also ends Receive, which reports the loss.
            Dispose();
        }
    }
}
