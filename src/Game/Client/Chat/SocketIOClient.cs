using Brask.Pellam;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Client;

/// <summary>A socket.io connection beside the game socket, with typed requests. Events and callbacks run on the main thread.</summary>
public class SocketIOClient(SocketOptions? options = null) : IDisposable
{
    public delegate void OnConnectHandler();

    public delegate void OnDisconnectHandler();

    public const int DEFAULT_TIMEOUT_MS = 10000;

    private const int DefaultReconnectionAttempts = 6;

    private readonly SocketCamelCaseJsonEncoder encoder = new();

    /// <summary>Also raised after each reconnection.</summary>
    public event OnConnectHandler? OnConnect;

    public event OnDisconnectHandler? OnDisconnect;

    public string Host { get; private set; } = "";

    public string Namespace { get; private set; } = "";

    public SocketOptions Options { get; } = options ?? new(DefaultReconnectionAttempts, DEFAULT_TIMEOUT_MS);

    /// <summary>Made at the first connect. It keeps that address, and its listeners, from then on.</summary>
    public SocketChannel? Socket { get; private set; }

    public string SocketIoPath => Host + "/socket.io/";

    public virtual bool IsConnected => Socket is { IsOpen: true };

    public virtual void Connect(string host, string nameSpace)
    {
        (Host, Namespace) = (host, nameSpace);
        Connect();
    }

    public void Connect()
    {
        if (Socket == null)
            Subscribe(Socket = new(Host, Options, new(), Namespace));
        if (IsConnected)
            LogWarning("Socket is already open!");
        else
            Socket.Open();
    }

    /// <summary>Also ends an attempt to connect.</summary>
    public virtual void Close()
    {
        if (IsConnected)
            Log("Closing socket...");
        else
            LogWarning("Socket is already closed!");
        Socket?.Close();
    }

    /// <summary>Calls back once: with the acknowledgement, or with an error when it is unreadable or the connection is lost first.</summary>
    public void Send<T>(BaseRequest request, Action<BaseResponse<T>> callback)
    {
        if (Socket == null)
            callback(Read<T>(null));
        else
            Socket.Emit(request.Path, encoder.Encode(request), arguments => App.Post(() => callback(Read<T>(arguments))));
    }

    public void Dispose() => Socket?.Abandon();

    /// <summary>Runs once, so that no event is handled twice after a close and a new connect.</summary>
    protected virtual void Subscribe(SocketChannel socket)
    {
        socket.Connected += OnSocketConnected;
        socket.Connecting += OnSocketConnecting;
        socket.Reconnecting += OnSocketReconnecting;
        socket.Disconnected += OnSocketDisconnected;
        socket.Error += OnSocketError;
    }

    protected virtual void OnSocketConnected()
    {
        Log("...Connected");
        OnConnect?.Invoke();
    }

    protected virtual void OnSocketConnecting() => Log("Connecting...");

    protected virtual void OnSocketReconnecting() => Log("Reconnecting...");

    protected virtual void OnSocketDisconnected()
    {
        Log("...Disconnected");
        OnDisconnect?.Invoke();
    }

    /// <summary>A failed attempt to connect is an error too; the remaining attempts go on.</summary>
    protected virtual void OnSocketError(SocketError? error)
    {
        Log("Socket IOError - disconnecting...");
        if (IsConnected)
            Close();
    }

    protected void Log(object message) => LogManager.Log(WithHeader(message), LogChannel.SERVER);

    protected void LogWarning(object message) => LogManager.LogWarning(WithHeader(message), LogChannel.SERVER);

    protected void LogError(object message) => LogManager.LogError(WithHeader(message), LogChannel.SERVER);

    private string WithHeader(object message) => $"[{Namespace}]: {message as string ?? JsonConvert.SerializeObject(message)}";

    private BaseResponse<T> Read<T>(IReadOnlyList<JToken>? arguments)
    {
        if (arguments == null)
            return new() { Err = new(MessagingManager.NotConnectedMessage) { silent = true } };
        try
        {
            if (arguments is [JObject answer, ..])
                return encoder.Decode<BaseResponse<T>>(answer)!;
        }
        catch (JsonException failure)
        {
            LogError(failure.Message);
        }
        return new() { Err = ResponseError.ParsingError() };
    }
}
