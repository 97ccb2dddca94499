/*
 * Tests how a public server shares out memory, connections and time when some clients flood it,
 * stall or hang up. A test that needs a small limit sets it in Options before the first client
 * connects, lets strangers use it up, and then checks that a friend is still answered. Raw sockets
 * play clients that stay silent or never read. Replaced routes count their runs or block, and a
 * Server.Run that waits for an event lets requests pile up until the test releases it.
 */
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text;
using Brask.Client;
using Brask.Client.Model;
using Brask.SocketIO;
using static Brask.Simulation.SimSystem;

namespace Brask.Server.Tests;

/// <summary>A server on the internet also meets strangers.</summary>
public class StrangerTests : ServerTest
{
    private const string SetUp = "/user/set-up-client";

    /// <summary>
    /// xUnit makes a new instance for each test, so this runs before each one. Tests that set
    /// further options copy these with "with" and so stay public.
    /// </summary>
    public StrangerTests() => Options = Options with { IsPublic = true };

    [Fact]
    public async Task New_players_come_one_after_the_other_and_known_ones_at_once()
    {
        var friend = await SignInAsync("friend");
        var client = await ConnectAsync();
        var identity = new { provider = "guest", secret = new string('7', 64) };
        // Makes this identity known while there are still places. The same secret must get in
        // again below, when a new one is refused.
        Assert.Null((await client.RequestAsync("/zorv/sign-in", identity)).Error);

        var refusals = new List<ResponseError?>();
        for (int i = 0; i < 40; i++)
            refusals.Add((await client.RequestAsync("/user/guest")).Error);

        // The index of the first refusal, checked below, is the number of guests let in before it.
        // Without any refusal it would be -1 and out of range too.
        var refusal = refusals[^1]!;
        Assert.Equal((true, 2), (refusal.retriable, refusal.retryDelaySeconds));
        // Every two seconds, one more has a place.
        Assert.InRange(refusals.FindIndex(error => error != null), 19, 30);
        // A secret never seen before would make a new player, so it meets the same refusal as the
        // guests. The two sign-ins after it belong to known players and pass.
        Assert.Equal(refusal.message, (await client.RequestAsync("/zorv/sign-in", identity with { secret = new string('8', 64) })).Error?.message);
        Assert.Null((await client.RequestAsync("/zorv/sign-in", identity)).Error);
        Assert.Null((await friend.SignInAsync("friend")).Error);
    }

    [Theory]
    [InlineData(ResultTypes.WIN)]
    [InlineData(ResultTypes.LOSS)]
    public async Task A_battles_end_is_taken_only_after_the_time_that_it_needs(ResultTypes result)
    {
        var client = await SignInAsync(preset: PlayerPreset.Veteran);
        async Task<string> StartAsync() => (string)(await client.RequestAsync("/battle/start", new
        {
            battleType = "CAMPAIGN",
            payload = new { party = WithPlayer(client, player => player.MainParty.ConvertAll(hero => hero.ID)), level = new { chapter = "ch1", difficulty = "normal", level = 1 } },
        })).Envelope["result"]!["battleId"]!;
        async Task<ResponseError?> CompleteAsync(string battleId) =>
            (await client.RequestAsync("/battle/complete", new { battleType = "CAMPAIGN", payload = new { battleId, result } })).Error;

        string battle = await StartAsync();
        // One second is too short for a win and for a loss, so the first attempt must be refused
        // either way.
        Clock.Advance(TimeSpan.FromSeconds(1));
        var refusal = (await CompleteAsync(battle))!;
        // Advances by just the delay that the refusal named. That must be enough, and the refused
        // battle must still be open to be completed with the same id.
        Clock.Advance(TimeSpan.FromSeconds(refusal.retryDelaySeconds));

        Assert.True(refusal is { retriable: true, retryDelaySeconds: > 0 });
        Assert.Null(await CompleteAsync(battle));
    }

    [Fact]
    public async Task Wrong_passwords_let_others_go_on()
    {
        var client = await ConnectAsync();
        object account = new { email = "a@example.org", password = "right" };
        Assert.Null((await client.RequestAsync("/user/register", account)).Error);

        // ToList starts all thirty requests now. Left lazy, they would start only when they are
        // enumerated below.
        var guesses = Enumerable.Range(0, 30).Select(_ => client.HttpAsync("/user/login", """{"email":"a@example.org","password":"wrong"}""")).ToList();
        // Is answered while at least one guess is still pending, which shows that other requests
        // need not wait until all passwords are checked.
        await client.RequestAsync("/user/splash");
        Assert.Contains(guesses, guess => !guess.IsCompleted);

        // Both codes must occur and no third one: some guesses are judged and found wrong, the
        // others are told to try later.
        var codes = (await Task.WhenAll(guesses)).Select(answer => answer.Error!.statusCode).ToHashSet();
        Assert.Equal([Refusal.NotSignedInCode, Refusal.TryLaterCode], codes.Order());
        // The right password still works afterwards, so the wrong guesses have not locked the
        // account.
        Assert.Null((await client.RequestAsync("/user/login", account)).Error);
    }

    [Fact]
    public async Task Of_many_clients_that_never_read_the_greediest_is_dropped()
    {
        // 1 << 20 is 1,048,576, which the sleeper's unread answers soon exceed.
        Options = Options with { MaxClientMemory = 1 << 20 };
        var reader = await SignInAsync("reader", PlayerPreset.Veteran);
        var sleeper = await SignInAsync("sleeper", PlayerPreset.Veteran);

        // The sleeper sends requests but never receives, so its answers pile up until the server
        // drops it, which ends the loop. The reader asks for the same and reads each answer, so it
        // must survive every round. The limit of 5000 turns a sleeper who is never dropped into a
        // failure instead of an endless loop.
        for (int i = 0; Server.Run(call => call.IsOnline(sleeper.PlayerId)); i++)
        {
            Assert.True(i < 5000);
            try
            {
                await sleeper.SendRequestAsync(SetUp);
            }
            catch (WebSocketException)
            {
                // It has been dropped.
            }
            Assert.Null((await reader.RequestAsync(SetUp)).Error);
        }
    }

    [Fact]
    public async Task Whoever_sends_far_too_much_hears_so_and_stays_connected()
    {
        var client = await SignInAsync();
        // 9 << 20 makes 9,437,184 characters. The refusal has to arrive as an answer to this
        // request, and the next request uses the same client to show that the connection was not
        // cut.
        var answer = await client.RequestAsync("/user-replay/save", new { replay = new Replay { data = new('x', 9 << 20) } });
        Assert.Equal(Refusal.TooLarge().ToError().message, answer.Error!.message);
        Assert.Null((await client.RequestAsync(SetUp)).Error);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Many_short_beginnings_are_dropped_before_a_friends_long_request(bool isHisFirstOverHttp)
    {
        // The limit is 2,097,152 bytes. Forty beginnings of 60,000 make 2,400,000, so the
        // strangers alone exceed it even before the friend sends his 600,000.
        Options = Options with { MaxClientMemory = 2 << 20 };
        var friend = await SignInAsync("friend");
        var strangers = await Task.WhenAll(Enumerable.Range(0, 40).Select(_ => BeginMessageAsync()));

        object body = new { replay = new Replay { data = new('x', 600_000) } };
        // The friend's request is long either way: over HTTP in one body, or over his socket in
        // five slow parts, during which it is itself an unfinished message.
        var answer = isHisFirstOverHttp
            ? await friend.HttpAsync("/user-replay/save", ServerJson.Write(body))
            : await friend.ReceiveAnswerAsync(await friend.SendRequestAsync("/user-replay/save", body, slowParts: 5));

        Assert.Null(answer.Error);
        // One dropped stranger is enough, and which one is left open. If none is dropped within
        // ten seconds, WaitAsync throws and the test fails.
        await Task.WhenAny(strangers.Select(ReadToTheEndAsync)).WaitAsync(TimeSpan.FromSeconds(10));
        Array.ForEach(strangers, stranger => stranger.Dispose());

        async Task<ClientWebSocket> BeginMessageAsync()
        {
            var socket = new ClientWebSocket { Options = { Proxy = null } };
            await socket.ConnectAsync(new(Server.Address.Replace("http", "ws") + SocketCodec.PathAndQuery), default);
            try
            {
                // Without an end of message, the server has to keep these bytes and wait for the
                // rest, which never comes.
                await socket.SendAsync(new byte[60_000], WebSocketMessageType.Text, endOfMessage: false, default);
            }
            catch (WebSocketException)
            {
                // It has been dropped already.
            }
            // Returned even if the send failed, so that the caller can read it to its end and
            // dispose of it like the others.
            return socket;
        }
    }

    [Fact]
    public async Task Requests_of_clients_who_have_hung_up_count_until_their_turn()
    {
        // Each body has 60,002 bytes with its quotes, so about 17 fit into 1,048,576. One round of
        // 15 stays below the limit, but the four rounds together send 60 bodies.
        Options = Options with { MaxClientMemory = 1 << 20 };
        int answered = 0;
        Server.Routes.Replace("/user/splash", (ServerCall _) => ++answered);
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = new(Server.Address), Timeout = TimeSpan.FromSeconds(0.5) };
        using ManualResetEventSlim isBusy = new(), isFree = new();
        // Occupies the server until isFree is set, so that no splash request gets its turn
        // meanwhile. The thirty seconds keep a failed test from blocking it for good.
        var busy = Task.Run(() => Server.Run(_ =>
        {
            isBusy.Set();
            return isFree.Wait(TimeSpan.FromSeconds(30));
        }));
        // The requests must not start before the server is really occupied, or some would be
        // answered at once.
        isBusy.Wait();

        for (int i = 0; i < 4; i++)
        {
            var requests = Task.WhenAll(Enumerable.Range(0, 15).Select(_ => http.PostAsync("/user/splash", new StringContent($"'{new string('x', 60_000)}'"))));
            // The client gives up after half a second, so each round ends in an exception. Only
            // then does the next round start, with the requests before it already hung up.
            await Assert.ThrowsAnyAsync<Exception>(() => requests);
        }
        isFree.Set();
        await busy;
        await (await ConnectAsync()).RequestAsync("/user/splash");

        // If requests were forgotten as soon as their client hung up, all 60 could be waiting and
        // be run. The upper bound leaves some room above the 17 that fit, and the last request
        // counts as well.
        Assert.InRange(answered, 1, 20);
    }

    /// <summary>Each takes one of the files that the system lets a program open. Without any left, the server ends.</summary>
    [Fact]
    public async Task Of_too_many_connections_a_strangers_oldest_are_dropped()
    {
        Options = Options with { MaxConnections = 30 };
        var friend = await SignInAsync("friend");
        // They connect one after the other, so the first in the list is the oldest, whose end is
        // awaited below.
        List<TcpClient> silent = [.. Enumerable.Range(0, 100).Select(_ => new TcpClient("127.0.0.1", Server.Port))];

        // Signs in after a hundred silent connections have come, while the friend was there before
        // them. Both must be served.
        Assert.Null((await (await SignInAsync("another")).RequestAsync(SetUp)).Error);
        Assert.Null((await friend.RequestAsync(SetUp)).Error);
        // Nothing is ever sent to it, so only its end can be read.
        Assert.True(silent[0].Client.Poll(TimeSpan.FromSeconds(10), SelectMode.SelectRead));
        silent.ForEach(client => client.Dispose());
    }

    [Fact]
    public async Task A_stranger_with_many_accounts_takes_no_friends_place()
    {
        Options = Options with { MaxConnections = 30 };
        // Two friendly connections and the 28 that follow make exactly the 30 allowed. As i / 2
        // rounds down, those 28 belong to 14 accounts with two connections each, so no single
        // account stands out by its number.
        TestClient[] friends = [await SignInAsync("friend"), await SignInAsync("friend")];
        for (int i = 0; i < 28; i++)
            await SignInAsync($"stranger {i / 2}");

        // Makes the player beforehand, so that "another" signs in as a known player and not as a
        // new one.
        Server.PreparePlayer("another", PlayerPreset.New);
        var another = await ConnectAsync();
        // These take the count above the limit while "another" is connected but not yet signed in.
        // That connection must last until its sign-in on the next line.
        List<TcpClient> silent = [.. Enumerable.Range(0, 10).Select(_ => new TcpClient("127.0.0.1", Server.Port))];
        await another.SignInAsync("another");

        foreach (var client in friends.Append(another))
            Assert.Null((await client.RequestAsync(SetUp)).Error);
        silent.ForEach(client => client.Dispose());
    }

    [Fact]
    public async Task A_stranger_is_not_taken_for_the_friend_who_used_the_proxys_connection_before()
    {
        var friend = await SignInAsync("friend");
        // Leaves an HTTP connection open on which the friend was recognised. The stranger then
        // connects through the same HTTP client and can be given that very connection, as happens
        // behind a proxy.
        Assert.Null((await friend.HttpAsync(SetUp, "{}")).Error);
        using var stranger = new TestClient(Server);
        await stranger.ConnectAsync(friend.Http);

        // Only who is signed in may send so many members.
        Assert.Equal(Refusal.BadRequest().ToError().message, (await stranger.RequestAsync("/user/splash", new int[10_000])).Error?.message);
    }

    [Fact]
    public async Task Whoever_does_not_read_the_end_of_his_last_answer_still_counts()
    {
        const int max = 9, maxSegmentOption = 2;
        Options = Options with { MaxConnections = max };
        Server.Routes.Replace("/user/splash", (ServerCall _, int length) => new string('x', length));
        List<TcpClient> clients = [];
        // The system takes the beginning of each answer. Where only a few kB are left, the request ends, and the connection stays open for them.
        for (int length = 0; length < 400_000; length += 8000)
        {
            // The small buffer is set before connecting, so that little of the answer fits on the
            // client's side.
            var client = new TcpClient { ReceiveBufferSize = 4096 };
            clients.Add(client);
            // With longer segments, the system would take megabytes.
            client.Client.SetRawSocketOption((int)SocketOptionLevel.Tcp, maxSegmentOption, BitConverter.GetBytes(536));
            await client.ConnectAsync(IPAddress.Loopback, Server.Port);
            await client.Client.SendAsync(Encoding.ASCII.GetBytes($"GET /user/splash?length={length} HTTP/1.1\r\nHost: localhost\r\nConnection: close\r\n\r\n"));
            // Waits for the first byte, which shows that the server has begun to answer, and
            // leaves the rest unread.
            await client.Client.ReceiveAsync(new byte[1]);
        }

        Assert.True(SpinWait.SpinUntil(() => CountOpen() <= max, TimeSpan.FromSeconds(10)));
        clients.ForEach(client => client.Dispose());

        // Client and server share one machine, so the system lists both ends of a connection. Only
        // the server's end has its port as the local one, so each connection counts once.
        int CountOpen() => IPGlobalProperties.GetIPGlobalProperties().GetActiveTcpConnections()
            .Count(connection => connection.LocalEndPoint.Port == Server.Port && connection.State == TcpState.Established);
    }

    [Fact]
    public async Task Whoever_lets_the_server_fight_without_end_holds_up_only_himself()
    {
        const string path = "/user/heartbeat";
        using ManualResetEventSlim isOver = new();
        // The first function passes isLong on, the second does the work in the lane. A short fight
        // returns at once, a long one waits until isOver is set.
        Server.Routes.Replace(path, (PlayerCall call, bool isLong) =>
            call.RunSlowly(call.SlowLanes.Fighting, () => isLong, isLong => !isLong || isOver.Wait(TimeSpan.FromSeconds(30))));
        var (greedy, friend) = (await SignInAsync("greedy"), await SignInAsync("friend"));

        List<int> fights = [];
        for (int i = 0; i < 5; i++)
            fights.Add(await greedy.SendRequestAsync(path, new { isLong = true }));
        // A socket's messages are taken in their order.
        await greedy.RequestAsync("/user/splash");
        // Ten seconds are well below the thirty that a long fight may wait, so the friend cannot
        // pass just because the greedy player's fights ran out.
        await friend.RequestAsync(path, new { isLong = false }).WaitAsync(TimeSpan.FromSeconds(10));
        isOver.Set();

        // The long fights were held up, not refused: each still gets its answer after the release.
        foreach (int fight in fights)
            Assert.Null((await greedy.ReceiveAnswerAsync(fight)).Error);
    }

    [Fact]
    public async Task Whoever_signs_in_again_does_not_wait_among_strangers()
    {
        const string signIn = "/zorv/sign-in";
        string identity = $$"""{"provider":"guest","secret":"{{new string('7', 64)}}"}""";
        var friend = await ConnectAsync();
        // The first sign-in makes the identity known. Listening starts only after it, so "friend"
        // gets into the order through the second sign-in alone.
        Assert.Null((await friend.HttpAsync(signIn, identity)).Error);
        List<string> order = [];
        Server.Routes.Replace("/user/splash", (ServerCall _) => order.Add("stranger"));
        Server.Routes.Listen(signIn, _ => order.Add("friend"));
        using ManualResetEventSlim isBusy = new(), isFree = new();
        var busy = Task.Run(() => Server.Run(_ =>
        {
            isBusy.Set();
            return isFree.Wait(TimeSpan.FromSeconds(30));
        }));
        isBusy.Wait();

        var questions = Enumerable.Range(0, 50).Select(_ => friend.HttpAsync("/user/splash", "{}")).ToList();
        // Gives the fifty questions time to arrive and queue up, so that the sign-in really comes
        // last. The second delay does the same for the sign-in before the server is freed.
        await Task.Delay(500);
        var signingIn = friend.HttpAsync(signIn, identity);
        await Task.Delay(500);
        isFree.Set();
        await Task.WhenAll([busy, signingIn, .. questions]);

        // Arriving behind fifty others, the sign-in must still be among the first six to run. Had
        // it not run, IndexOf would give -1 and fail as well.
        Assert.InRange(order.IndexOf("friend"), 0, 5);
    }

    [Fact]
    public async Task Whoever_writes_faster_than_anybody_can_is_held_up()
    {
        const string room = "vimo-global-1";
        var client = await SignInAsync();
        await client.JoinAsync("/chat");
        string token = (string)(await client.RequestAsync("/chat/MessagingToken")).Envelope["result"]!["token"]!;
        await client.EmitAsync("/chat", "POST/user/AuthUser", new { token });
        await client.EmitAsync("/chat", "POST/user/JoinChannel", new { channelId = room });

        // The clock stands still during the fifteen attempts, so exactly ten pass. Ten more
        // seconds on the clock allow ten again.
        Assert.Equal(10, await CountPostsAsync());
        Clock.Advance(TimeSpan.FromSeconds(10));
        Assert.Equal(10, await CountPostsAsync());

        async Task<int> CountPostsAsync()
        {
            int posted = 0;
            // A refusal is an "err" that holds values. One that is missing, null or empty counts
            // as posted.
            for (int i = 0; i < 15; i++)
                posted += (await client.EmitAsync("/chat", "POST/user/PostMessage", new { channelId = room, message = "Hello" }))["err"] is { HasValues: true } ? 0 : 1;
            return posted;
        }
    }

    /// <summary>A document that grows with each request makes all of its player's requests slower, and everybody waits for them.</summary>
    [Fact]
    public async Task What_a_player_repeats_without_end_is_not_kept_without_end()
    {
        var client = await SignInAsync();
        string session = (string)(await client.RequestAsync("/zorv/sign-in", new { provider = "guest", secret = new string('7', 64) })).Envelope["result"]!["session"]!;
        ResponseError? payment = null, name = null;
        // Only the last round's errors for name and payment are kept and judged, since the early
        // ones may pass. Marking news must succeed in every round, although at most 100 marks are
        // kept. Each payment has a new id, so none is a repetition of an earlier one.
        for (int i = 0; i < 300; i++)
        {
            name = (await client.RequestAsync("/user/set-nickname", new { nickname = $"Name {i}" })).Error;
            Assert.Null((await client.RequestAsync("/settings/mark-news-as-read", new { newsId = $"{i}", type = "skip" })).Error);
            payment = (await client.RequestAsync("/zorv/pay", new { session, goodsKey = "sarvik.rose_pouch", paymentId = Guid.NewGuid() })).Error;
        }

        Assert.InRange(WithPlayer(client, player => player.State<NewsMarks>().Count), 1, 100);
        Assert.Equal(("ID_ERROR_PURCHASE_LIMIT_REACHED", "ID_ERROR_TOO_MANY_NAMES"), (payment?.message, name?.message));
    }

    /// <summary>
    /// Returns when the socket is closed properly, which gives null, or when it breaks off with an
    /// exception. Either way the server has let go of it.
    /// </summary>
    private static async Task ReadToTheEndAsync(WebSocket socket)
    {
        try
        {
            while (await socket.ReceiveTextAsync(int.MaxValue, default) != null)
                continue;
        }
        catch (WebSocketException)
        {
            // It has been dropped.
        }
    }
}
