/*
 * Connects the socket's push event to the payload classes. The constructor registers each payload
 * type, so this must come before a message is read. Initialize then subscribes, and again at each
 * socket connection. OnPush turns every argument into a SocketPushMessage, whose payload carries
 * out the change itself.
 */
using Brask.Client.SocketPush.Payloads;
using Brask.Events;
using Brask.Pellam;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Client.SocketPush;

/// <summary>Listens for the event "push" on the game socket and lets each message's payload apply itself.</summary>
public sealed class SocketPushManager : IDisposable
{
    private const string PushEvent = "push";

    private readonly Client? _client;
    private readonly EventListeners listeners = new();
    /// <summary>
    /// The socket that has our listener, kept because the client may have replaced its own by the
    /// time we unsubscribe.
    /// </summary>
    private SocketChannel? subscribed;

    /// <param name="client">Without one it follows the connection manager's current client.</param>
    public SocketPushManager(Client? client = null)
    {
        _client = client;
        Register<PushGuildMessage>();
        Register<PushGuildUpdate>();
        Register<PushContestEventUpdate>();
        Register<PushStoreUpdate>();
        Register<PushKickFromGuild>();
        Register<PushNewsUpdate>();
        Register<PushVideoAdPlayerEnergy>();
        Register<PushVideoAdMinorSoulstone>();
        Register<PushVideoAdShopRefresh>();
        Register<PushVideoAdColiseumMercRefresh>();
        Register<PushVideoAdPodMercRefresh>();
        Register<PushVideoAdSiegeTalentRefresh>();
    }

    public bool Initialized { get; set; }

    public Client? Client => _client ?? ClientManager.Instance?.Client;

    /// <summary>Subscribes on the current socket, and from now on also on each one that replaces it.</summary>
    public void Initialize()
    {
        if (Initialized)
            return;
        Subscribe();
        listeners.Listen(GameEventsConstants.ON_SOCKET_CONNECTED, Subscribe);
        Initialized = true;
    }

    public void Dispose()
    {
        listeners.Dispose();
        subscribed?.Off(PushEvent);
    }

    /// <summary>
    /// Makes a throwaway instance just to read its type, so the key can't differ from the one the
    /// class passes to its base.
    /// </summary>
    private static void Register<T>() where T : SocketPushMessagePayload, new() => SocketPushMessagePayload.Register<T>(new T().Type);

    private static void OnPush(IReadOnlyList<JToken> arguments)
    {
        foreach (var argument in arguments)
        {
            // Each message has its own guard: if the first of two throws, it is logged and the
            // second still runs.
            if (argument is JObject message)
                ClientUtils.Guard(() => message.ToObject<SocketPushMessage>()?.ProcessMessage());
            else
                LogManager.LogError("A pushed message is not an object: " + argument.ToString(Formatting.None), LogChannel.SERVER);
        }
    }

    private void Subscribe()
    {
        // Also needed when the same socket connects again, or a push could be handled twice.
        subscribed?.Off(PushEvent);
        subscribed = Client?.Socket;
        subscribed?.On(PushEvent, OnPush);
    }
}
