using Brask.Client;
using Brask.Events;
using Brask.Pellam;
using Brask.Sarvik.Managers;
using Brask.Server;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>
/// The one place where <c>--screen</c>, <c>--gallery</c> and the test rig get a signed-in player: a local server that ends
/// with the session, and the real connection and managers. It takes the place of the publisher's sign-in.
/// </summary>
public sealed class PreparedSession : AuthenticationManager
{
    private ServerOptions options = new();

    public GameServer Server { get; private set; } = null!;

    /// <summary>The publisher account of the next sign-in. An account that the server doesn't know gets a new player.</summary>
    public string AccountId { get; set; } = "prepared";

    /// <summary>Boots the offline services and signs a prepared player in, on a database in memory.</summary>
    /// <param name="player">The name of a <see cref="PlayerPreset"/>.</param>
    public static IEnumerator<Wait> SignIn(SceneObject boot, string player, string language)
    {
        ScreenBoot.AddOfflineServices(boot, language);
        var session = Create(boot, new() { NewPlayers = Enum.Parse<PlayerPreset>(player, ignoreCase: true), Language = language });
        boot.Add<PreparedBilling>().Session = session;
        return session.Connect();
    }

    /// <summary>Starts the server, on the connection's clock, and adds the connection to a boot object that has the offline services.</summary>
    public static PreparedSession Create(SceneObject boot, ServerOptions options)
    {
        AddConnection(boot);
        var session = boot.Add<PreparedSession>();
        session.options = options with { Clock = EasyTimer.Time, Seed = options.Seed ?? 1, OnError = error => LogManager.LogError(error) };
        session.StartServer();
        ClientManager.ContentNetworkURI = session.Server.Address;
        ClientManager.SetURI(session.Server.Address);
        DLCManager.DlcHost = session.Server.Address + "/content";
        return session;
    }

    /// <summary>What the boot does at the start and after a restart: fresh managers, a new connection, sign-in and set-up.</summary>
    public IEnumerator<Wait> Connect()
    {
        var connection = ClientManager.Instance!;
        GameServices.RegisterAll(Object);
        yield return Wait.For(VimoOnlineServices.ConnectAndSignIn());
        RewardedAdsManager.Instance.SetUserId(connection.UserManager.User!.Id!);
        RewardedAdsManager.Instance.Init();
        yield return Wait.For(VimoOnlineServices.SetUpPlayer());
        yield return Wait.Until(() => connection.Client!.GetPendingRequests().Length == 0);
    }

    /// <summary>Enters the hub mode with its top bar and hub screen, without the login popups.</summary>
    public IEnumerator<Wait> EnterHub()
    {
        GetOrAdd<RenderProfileManager>();
        yield return Wait.For(VimoOnlineServices.FetchRenderProfiles());
        yield return Wait.For(VimoGameStartService.PrepareModes(Object));
        bool isReady = false;
        this.Listen(GameEventsConstants.ON_GAME_MODE_READY, () => isReady = true);
        GetOrAdd<GameModeManager>().SetMode(GameModeManager.GameModeType.HubMode, new HubMode.HubModeConfig(), forceLoad: true);
        yield return Wait.Until(() => isReady && ClientManager.CurrentClient.GetPendingRequests().Length == 0);
        this.StopListening(GameEventsConstants.ON_GAME_MODE_READY);
    }

    /// <summary>Leaves a paid order at the publisher, which the game then claims.</summary>
    internal void Pay(string goodsKey) => Server.Run(call => call.Store.GetOrAdd<PaidOrders>(AccountId).Orders.Add(new() { PaymentId = Guid.NewGuid(), GoodsKey = goodsKey }));

    /// <summary>Kills the server and starts it again on its port. The state survives only with a <see cref="ServerOptions.DataFolder"/>.</summary>
    public void RestartServer()
    {
        options = options with { Port = Server.Port };
        Server.Dispose();
        StartServer();
    }

    public override void Authenticate(Action<string?> callback) => callback(Server.IssueAuthnToken(AccountId));

    protected override void OnDestroy() => Server?.Dispose();

    private static void AddConnection(SceneObject boot)
    {
        // With a fresh clock: the offline one is set to this machine's time, and never goes back.
        BraskCoreBootService.RegisterUserAndTime();
        MarketingServiceWrapper.RegisterDeviceId();
        boot.GetOrAdd<MainThreadManager>();
        boot.Add<ClientManager>();
    }

    private void StartServer() => Server = GameServer.Start(options);
}
