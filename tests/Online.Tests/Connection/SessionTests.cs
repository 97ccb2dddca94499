/*
 * Follows a player's session through sign-in, heartbeats, reconnects, statistics updates, pauses
 * and account changes. The constructor hooks into the client's middleware and records request
 * paths, so Heartbeats counts those sent since then or since a test cleared the list. Several
 * tests change something on the server, let the client settle and compare its managers with the
 * stored player. Listeners have to be registered before the step that raises their event, or it
 * would be missed.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;

namespace Brask.Tests.Online;

public sealed class SessionTests : OnlineTest
{
    private readonly List<string> paths = [];

    public SessionTests() => Connection.Client!.Middleware.BeforeRequest(request => paths.Add(request.Path));

    private int Heartbeats => paths.Count(path => path == "/user/heartbeat");

    [Fact]
    public void A_player_signs_in_is_set_up_and_shares_the_servers_clock()
    {
        string heroId = Stored(player => player.Heroes.First().ID);

        Assert.NotNull(Get<MercenaryManager>().GetUserMercenaryById(heroId));
        Assert.Equal(Stored(player => player.Stat.SoftCurrency), Stat.SoftCurrency);
        Assert.Equal(Stored(player => player.Settings.FTE), SettingsManager.Instance!.GetCompletedFteIds());
        Assert.Equal(EasyTimer.Time.GetUtcNow().UtcDateTime, Get<ITimeProvider>().GetUTCDateTime(), TimeSpan.FromSeconds(10));
        Assert.True(App.Run(Connection.AreAllSubsystemsReady()).Done);
        Assert.False(ScreenState.IsLoading);
    }

    [Fact]
    public void The_game_data_that_answers_announce_can_be_downloaded()
    {
        var data = Boot.Add<GamedataManager>();
        UntilPushed();
        data.DownloadGamedata(null);
        Until(() => data.Initialized);
        Assert.NotEmpty(data.Gamedata!.Mercenaries.Items);
    }

    [Fact]
    public void The_heartbeat_follows_its_interval_over_the_socket_and_over_http()
    {
        var interval = TimeSpan.FromSeconds(GameConstants.GetInt("heartbeat_timeout", 90));
        // Two intervals let the timer fall into step and the list is cleared right after, so the
        // next half interval must stay silent and the other half bring one heartbeat.
        Pass(interval * 2);
        paths.Clear();
        Pass(interval * 0.5);
        Assert.Equal(0, Heartbeats);
        Pass(interval * 0.5);
        Assert.Equal(1, Heartbeats);

        Connection.Close();
        // Granted on the server while the socket is closed, so the client learns of the 77 from
        // the answer to the heartbeat sent over HTTP. The count of 2 below includes the earlier
        // heartbeat.
        Stored(player => player.Grant(ItemKeys.Soft, 77));
        Pass(interval);
        Assert.Equal((2, ConnectionState.DISCONNECTED), (Heartbeats, Connection.State));
        Assert.Equal(Stored(player => player.Stat.SoftCurrency), Stat.SoftCurrency);
    }

    [Fact]
    public void A_cut_socket_reconnects_and_sends_one_heartbeat()
    {
        var (lost, connected) = (Heard(GameEventsConstants.ON_SOCKET_DISCONNECTED), Heard(GameEventsConstants.ON_SOCKET_CONNECTED));
        Server.Faults.CutSockets();
        Until(() => connected.Count > 0);
        UntilIdle();
        Assert.Equal((1, 1, 1), (lost.Count, connected.Count, Heartbeats));
        Assert.Equal(ConnectionState.CONNECTED, SettingsManager.Instance!.SubSystemState);
    }

    [Fact]
    public void Requests_carry_the_session_and_before_the_sign_in_only_the_stored_token()
    {
        var users = Get<UserManager>();
        string[] names = ["brask-token", "brask-req-id", "brask-device-id", "brask-version", "brask-platform", "brask-cl"];
        string?[] Headers() => Call<ResponseWrapper<string?[]>>(Connection.Client!.At("/user/splash").Get).result!;
        // Echoes the received headers in the order of names, so the positions checked below are
        // indexes into that array.
        Server.Routes.Replace("/user/splash", (ServerCall call) => names.Select(call.Header));

        string?[] signedIn = Headers();
        Assert.Equal(users.Token, signedIn[0]);
        Assert.Matches($@"^{PlayerId}-\d{{10}}-\d{{3,5}}$", signedIn[1]);
        Assert.Equal([MarketingServiceWrapper.DeviceId, "1.0.0", "android", "100000"], signedIn.Skip(2));
        Assert.DoesNotContain(users.Token!, Prefs.GetText("__access_token__"));

        // Without a user the token is still sent, but the request id, which starts with the player
        // id, is not. Deleting the token removes that too.
        users.User = null;
        Assert.Equal([users.Token, null], Headers().Take(2));
        users.DeleteAccessToken();
        Assert.Equal([null, null], Headers().Take(2));
    }

    [Fact]
    public void An_overtaken_or_repeated_answer_does_not_bring_old_statistics_back()
    {
        // The large base puts these stamps ahead of those on real answers, so the first delivery
        // counts as news.
        void Deliver(string id, double ts, int soft) =>
            Connection.Client!.Middleware.ExecuteAfterResponse(null, new() { ResponseId = id, TS = 2e12 + ts, stat = new() { FreeSoftCurrency = soft } });

        Deliver("new", ts: 2, soft: 20);
        Deliver("old", ts: 1, soft: 10);
        // Newer by its stamp but with an id already seen, so it is dropped like the older one and
        // the balance stays 20.
        Deliver("new", ts: 3, soft: 30);
        Assert.Equal(20, Stat.SoftCurrency);
    }

    /// <summary>
    /// Spending queues nothing and a gain queues the currency notice. Gained experience or levels
    /// queue the experience notice, and a gained level adds the level-up notice.
    /// </summary>
    [Theory]
    [InlineData(0, 0, -5, false, false, false)]
    [InlineData(0, 0, 5, false, false, true)]
    [InlineData(0, 10, 0, true, false, false)]
    [InlineData(2, 0, 0, true, true, false)]
    public void New_statistics_queue_their_notifications(int levels, int xp, int soft, bool showsXp, bool showsLevelUp, bool showsCurrency)
    {
        // A changed copy is passed in, because the notices depend on how it differs from the
        // statistics the client still holds.
        var stat = Stat.Clone();
        stat.GuildCurrency = Stat.GuildCurrency;
        (stat.Level, stat.XP, stat.FreeSoftCurrency) = (stat.Level + levels, stat.XP + xp, stat.FreeSoftCurrency + soft);
        var (levelEvents, updates) = (Heard("ON_PLAYER_LEVEL_" + stat.Level), Heard(GameEventsConstants.USER_STATS_UPDATED));

        Call(done => Get<UserManager>().UpdateStat(stat, done));

        var queue = Get<GlobalNotifierManager>();
        // The level event goes with the experience notice, not with a new level: in the third row
        // it fires for the unchanged level.
        Assert.Equal((showsXp, showsXp), (queue.GetQueuedNotifierConfig<PlayerXPNotifier.Config>() != null, levelEvents.Count == 1));
        Assert.Equal(showsLevelUp, queue.GetQueuedNotifierConfig<PlayerLevelUpNotifier.Config>()?.NewLevel == stat.Level);
        Assert.Equal(showsCurrency, queue.GetQueuedNotifierConfig<CurrencyNotifier.Config>()?.NewSc == stat.SoftCurrency);
        Assert.Single(updates);
    }

    [Fact]
    public void A_level_that_nobody_can_reach_is_announced_as_the_last_one()
    {
        var stat = Stat.Clone();
        stat.Level = int.MaxValue;
        Call(done => Get<UserManager>().UpdateStat(stat, done));
        int last = Get<IGamedataProvider>().Gamedata!.PlayerExperience.GetMaxLevel();
        Assert.Equal(last, Get<GlobalNotifierManager>().GetQueuedNotifierConfig<PlayerLevelUpNotifier.Config>()!.NewLevel);
    }

    [Fact]
    public void Statistics_that_end_the_clan_membership_still_call_back()
    {
        // The held statistics name a clan and the new ones do not, which has to end the membership
        // without losing the callback.
        Stat.GuildId = "left";
        Call(done => Get<UserManager>().UpdateStat(new UserStat(), done));
        Assert.Null(Get<GuildManager>().CurrentGuild);
    }

    [Fact]
    public void A_set_up_answer_with_gaps_and_an_unknown_feed_message_still_brings_the_heroes()
    {
        string heroId = Stored(player => player.Heroes.First().ID);
        // Holds just a message of unknown type and the heroes. The message is logged with its
        // number and must not stop the heroes from being taken over.
        Server.Routes.Replace("/user/set-up-client", (PlayerCall call) => new
        {
            messages = new[] { new { payload = new { type = 4711 } } },
            user_mercenaries = new { mercenaries = call.Player.Heroes },
        });

        SignIn();

        Assert.NotNull(Get<MercenaryManager>().GetUserMercenaryById(heroId));
        Assert.Contains(Errors, error => error.Contains("4711"));
    }

    [Theory]
    [InlineData(59, 0)]
    [InlineData(61, 1)]
    public void A_pause_of_a_minute_restarts_the_game(int seconds, int expectedRestarts)
    {
        int restarts = 0;
        Connection.RestartRequested += () => restarts++;
        Host.Minimized = true;
        // The whole pause passes in one frame while minimized, with 59 and 61 seconds on either
        // side of the limit.
        Frame(seconds: seconds);
        Host.Minimized = false;
        Frame(3);
        Assert.Equal(expectedRestarts, restarts);
        // A short pause must also resume the session: a heartbeat goes out and the user is kept.
        Assert.Equal(expectedRestarts == 0, Heartbeats > 0 && Get<UserManager>().User != null);
    }

    [Fact]
    public void A_failed_address_lookup_calls_back_and_can_be_repeated()
    {
        string LookUp(string network)
        {
            ClientManager.ContentNetworkURI = network;
            // The lookup's callback carries no error, so the outcome shows in the address: empty
            // after the failure, the server's own after the repeat.
            Call(done => Connection.GetServerURI(() => done(null)));
            return ClientManager.GetURI();
        }

        Assert.Equal("", LookUp(Server.Address + "/nowhere"));
        Assert.Contains("ERROR GETTING SERVER VERSION", Errors);
        Assert.Equal(Server.Address, LookUp(Server.Address));
    }

    [Fact]
    public void A_guest_account_is_created_once_and_a_rejected_token_is_dropped()
    {
        var users = Get<UserManager>();
        string SignInAsGuest()
        {
            // Dropping the user forces a fresh sign-in, while the stored guest token stays, which
            // is why the second call finds the same guest.
            users.User = null;
            Get<LoginManager>().GuestAccount();
            Until(() => users.User != null);
            UntilIdle();
            return PlayerId;
        }

        string publisherPlayer = PlayerId, guest = SignInAsGuest();
        Assert.NotEqual(publisherPlayer, guest);
        Assert.Equal(guest, SignInAsGuest());

        // An unknown token is answered with 404 and deleted, and the sign-in falls back to the
        // publisher account.
        users.SetUserGuestAccessToken("unknown");
        Assert.Equal(publisherPlayer, SignInAsGuest());
        Assert.Null(users.GetUserGuestAccessToken());
        Assert.Contains(Errors, error => error.Contains("404"));
    }
}
