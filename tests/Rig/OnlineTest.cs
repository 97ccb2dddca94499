using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Pellam.UI;
using Brask.Sarvik.DevTools;
using Brask.Server;
using Engine;

namespace Brask.Tests;

/// <summary>
/// The real client with all its managers, signed in on a real local server with a throw-away database. Both run on a
/// <see cref="FrameClock"/>. A failed request logs an error, so a test that expects one reads <c>Errors</c>.
/// </summary>
public abstract partial class OnlineTest : UITest
{
    /// <param name="inHub">For tests of screens. Managers need no hub.</param>
    protected OnlineTest(PlayerPreset player = PlayerPreset.AfterTutorial, bool inHub = false)
        : base(player.ToString(), inHub: inHub)
    {
    }

    /// <summary>Starts the server but does not sign in: call <see cref="SignIn"/>.</summary>
    protected OnlineTest(Func<ServerOptions> options)
    {
        FrameClock.Install();
        PreparedSession.Create(Boot, options());
    }

    /// <summary>Starts nothing: for tests of the whole boot.</summary>
    /// <param name="folder">Keeps settings and downloads. Null: they end with the test.</param>
    protected OnlineTest(string? folder)
        : base(ScreenBoot.CreateBootObject, folder)
    {
    }

    protected PreparedSession Session => Boot.Get<PreparedSession>()!;

    protected virtual GameServer Server => Session.Server;

    protected static ClientManager Connection => ClientManager.Instance!;

    protected static string PlayerId => Get<UserManager>().User!.Id!;

    /// <summary>The statistics as the client holds them.</summary>
    protected static UserStat Stat => Get<UserManager>().UserStat!;

    /// <summary>The game data as the client holds it.</summary>
    protected static GamedataWrapper Tables => Get<IGamedataProvider>().Gamedata!;

    protected static T Get<T>() where T : class => ServiceLocator.Require<T>();

    /// <summary>A server for a game that boots by itself. The player has consented and is a guest.</summary>
    protected static GameServer StartServerForGuest(PlayerPreset player)
    {
        FrameClock.Install();
        var server = GameServer.Start(new() { NewPlayers = player, Clock = EasyTimer.Time, Seed = 1, OnError = error => LogManager.LogError(error) });
        ClientManager.ContentNetworkURI = server.Address;
        Prefs.SetInt(LoginConsentController.CONSENT_COMPLETE, 1);
        Prefs.SetText(LoginMethodController.METHOD_KEY, LoginMethodController.GUEST);
        return server;
    }

    /// <summary>Starts afresh, as after a restart: the managers then hold exactly what the server has stored.</summary>
    protected void SignIn()
    {
        var signingIn = App.Run(Session.Connect());
        Until(() => signingIn.Done, "the sign-in");
        if (signingIn.Ending != Ending.Finished)
            throw Failure("The sign-in failed.");
    }

    /// <summary>Enters the hub mode anew, for example after <see cref="Arrange"/>.</summary>
    protected void EnterHub()
    {
        var entering = App.Run(Session.EnterHub());
        Until(() => entering.Done, "the hub");
    }

    /// <summary>Reads the player's state on the server.</summary>
    protected T Stored<T>(Func<Player, T> read) => Server.Run(call =>
    {
        var player = call.GetPlayer(PlayerId);
        using var scope = player.UseAsRecordOwner();
        return read(player);
    });

    /// <summary>Lets the server refuse every request of this route until the result is disposed.</summary>
    protected IDisposable Refusing(string route) => Server.Routes.Replace(route, object (PlayerCall _) => throw Refusal.NotAllowed());

    /// <summary>Changes the player's state on the server, and signs in again so that the client has it.</summary>
    protected void Arrange(Action<Player> change)
    {
        UntilIdle();
        Stored(player =>
        {
            change(player);
            return true;
        });
        SignIn();
    }

    /// <summary>Runs an operation that must succeed: <c>Call&lt;UserMercenary&gt;(done => heroes.Promote(id, done))</c>.</summary>
    protected T Call<T>(Action<Action<ResponseError?, T?>> operation)
    {
        var (error, result) = Outcome(operation);
        return error == null ? result! : throw Failure("The operation failed: " + error);
    }

    /// <inheritdoc cref="Call{T}"/>
    protected void Call(Action<Action<ResponseError?>> operation) => Call<bool>(done => operation(error => done(error, true)));

    /// <summary>Runs an operation that must fail.</summary>
    protected ResponseError Refused<T>(Action<Action<ResponseError?, T?>> operation)
    {
        _ = Errors;
        return Outcome(operation).Error ?? throw Failure("The operation succeeded.");
    }

    /// <inheritdoc cref="Refused{T}"/>
    protected ResponseError Refused(Action<Action<ResponseError?>> operation) => Refused<bool>(done => operation(error => done(error, true)));

    /// <summary>Runs frames until the task has ended; an <c>await</c> would hang.</summary>
    protected T Await<T>(Task<T> task)
    {
        Until(() => task.IsCompleted);
        return task.GetAwaiter().GetResult();
    }

    /// <summary>Waits until every request has been answered, including those that answers have started.</summary>
    protected void UntilIdle() => Until(() => Connection.Client!.GetPendingRequests().Length == 0, "all requests to be answered");

    /// <summary>Waits until all that the server has pushed so far has been applied.</summary>
    protected void UntilPushed()
    {
        Call<ResponseWrapper<BaseResponseWrapper>>(Connection.HeartbeatCall);
        UntilIdle();
    }

    /// <summary>Lets time pass at once, for client and server, and waits for the refreshes that fall due.</summary>
    protected void Pass(TimeSpan time)
    {
        UntilIdle();
        Frame(seconds: time.TotalSeconds);
        // The scheduler looks at its tasks once a second.
        Frame(5, seconds: 0.25);
        UntilIdle();
    }

    /// <returns>A list that grows by the payload of each broadcast of the event.</returns>
    protected static List<object?> Heard(string eventId)
    {
        List<object?> payloads = [];
        GameEventsManager.Instance.RegisterListener(eventId, payloads.Add);
        return payloads;
    }

    /// <summary>Runs after each operation of <see cref="Call{T}"/>.</summary>
    protected virtual void OnAnswered()
    {
    }

    /// <summary>Waits for the callback and for the requests that follow it, and checks that it came only once.</summary>
    private (ResponseError? Error, T? Result) Outcome<T>(Action<Action<ResponseError?, T?>> operation)
    {
        List<(ResponseError?, T?)> calls = [];
        operation((error, result) => calls.Add((error, result)));
        Until(() => calls.Count > 0, "the operation's callback");
        UntilIdle();
        OnAnswered();
        return calls is [var outcome] ? outcome : throw Failure($"The callback came {calls.Count} times.");
    }
}
