/*
 * Checks how the server treats requests, frames and connections at its edge, over Socket.IO and
 * plain HTTP. Tests that need other limits replace Options before anything touches Server, because
 * the first use starts the server with the options of that moment. A client then connects or signs
 * in through the base class, sends ordinary requests or raw frames, and compares the answers.
 * Several tests end with a heartbeat on the same socket, which proves that the refused input has
 * not closed the connection.
 */
using System.Net.WebSockets;
using Brask.Client;
using Brask.SocketIO;

namespace Brask.Server.Tests;

public class TransportTests : ServerTest
{
    /// <summary>
    /// The body is spliced in as raw text, so it may be broken JSON. TEXT, NESTED, LONG and MANY
    /// are placeholders that the method replaces, as attribute arguments must be constants.
    /// </summary>
    [Theory]
    [InlineData("/no/such/path", "{}", 404)]
    [InlineData("/user/set-nickname", "{\"nickname\": ", 400)]
    [InlineData("/user/set-nickname", "null", 400)]
    [InlineData("/user/set-nickname", "[1]", 400)]
    [InlineData("/user/set-nickname", "{\"nickname\": {}}", 400)]
    [InlineData("/user/set-nickname", "{\"nickname\": \"<b>Pat\"}", 409)]
    [InlineData("/user/set-nickname", "{\"nickname\": \"\u3164\u3164\u3164\u3164\"}", 409)]
    [InlineData("/fte/batchUpdateFte", "{\"fte_list\": [null]}", 400)]
    [InlineData("/fte/batchUpdateFte", "{\"fte_list\": 7}", 400)]
    [InlineData("/fte/checkpoint", "{\"fte_id\": \"unknown\"}", 404)]
    [InlineData("/settings/save-control-type", "{\"control\": 77}", 400)]
    [InlineData("/settings/options", "{\"options\": {\"music\": 9}}", 400)]
    [InlineData("/user/search", "{\"min_level\": 99999999999}", 400)]
    [InlineData("/user/search", "{\"nickname\": \"TEXT\"}", 400)]
    [InlineData("/fte/batchUpdateFte", "{\"fte_list\": [\"TEXT\"]}", 400)]
    [InlineData("/user/search", "NESTED", 400)]
    [InlineData("/user/search", "LONG", 413)]
    [InlineData("/battle/complete", "{\"battleType\": \"SIEGE\", \"payload\": {\"replayData\": {\"commands\": [LONG]}}}", 409)]
    [InlineData("/battle/complete", "{\"battleType\": \"SIEGE\", \"payload\": {\"stars\": [MANY]}}", 400)]
    public async Task Bad_input_gets_the_same_clear_error_on_both_transports(string path, string body, int statusCode)
    {
        // TEXT stands between quotes in the rows, whereas LONG brings its own. MANY becomes a
        // million empty arrays with commas between them, 2,999,999 characters in all. The inserted
        // texts hold only x, brackets, commas and quotes, so no later replacement can hit an
        // earlier one.
        body = body.Replace("TEXT", new string('x', 1001)).Replace("NESTED", new string('[', 10_000))
            .Replace("LONG", $"\"{new string('x', 3_000_000)}\"").Replace("MANY", string.Join(',', Enumerable.Repeat("[]", 1_000_000)));
        var client = await SignInAsync();

        // The frame is built by hand because an ordinary request would serialize the body
        // properly. The id 99 links the answer to the frame.
        await client.SendAsync(SocketCodec.Encode(SocketFrame.Event("/", 99, path, $"{{\"headers\":{ServerJson.Write(client.Headers)},\"body\":{body}}}")));
        TestAnswer[] answers = [await client.ReceiveAnswerAsync(99), await client.HttpAsync(path, body)];

        // Comparing status and retriable flag as one pair makes a difference between the
        // transports fail the test, even if both refuse.
        Assert.All(answers, answer => Assert.Equal((statusCode, false), (answer.Error!.statusCode, answer.Error.retriable)));
        Assert.Null((await client.RequestAsync("/user/heartbeat")).Error);
    }

    [Fact]
    public async Task Damaged_frames_are_answered_where_possible_and_the_socket_goes_on()
    {
        var client = await SignInAsync();

        // The first two frames hold no id that an answer could name. In 4298 the 4 means message,
        // the 2 means event and 98 is the id to acknowledge. The last frame breaks off within its
        // JSON, yet its id 99 stands before the damage and can still be read.
        foreach (string frame in (string[])["", "nonsense", "4298[\"/user/stat\",{}]", "4299[\"/user/st"])
            await client.SendAsync(frame);

        Assert.Equal(400, (await client.ReceiveAnswerAsync(98)).Error!.statusCode);
        Assert.Equal(400, (await client.ReceiveAnswerAsync(99)).Error!.statusCode);
        Assert.Null((await client.RequestAsync("/user/heartbeat")).Error);
    }

    [Fact]
    public async Task Who_is_not_signed_in_brings_neither_a_replay_nor_endless_lists()
    {
        var client = await ConnectAsync();
        // The 100,000 characters exceed what is accepted before sign-in; a signed-in client sends
        // 300,000 in a later test and gets no error.
        var body = new { battleType = "SIEGE", payload = new { replayData = new { commands = new string('x', 100_000) } } };

        Assert.Equal(413, (await client.RequestAsync("/battle/complete", body)).Error!.statusCode);
        Assert.Equal(413, (await client.HttpAsync("/battle/complete", ServerJson.Write(body))).Error!.statusCode);
        // Ten thousand zeros make only about 20,000 characters of JSON, far fewer than the replay
        // above, so the refusal is 400 and not 413.
        Assert.Equal(400, (await client.RequestAsync("/user/splash", new int[10_000])).Error!.statusCode);
        Assert.Equal(400, (await client.HttpAsync("/user/splash", ServerJson.Write(new int[10_000]))).Error!.statusCode);
    }

    [Fact]
    public async Task Whose_socket_breaks_is_known_over_HTTP_too()
    {
        var client = await SignInAsync();
        await client.RequestAsync("/user/heartbeat");

        // The same list is answered with 400 for a client that is not signed in, so the missing
        // error shows that the HTTP request was recognized as this player's.
        Assert.Null((await client.HttpAsync("/user/splash", ServerJson.Write(new int[10_000]))).Error);
    }

    [Fact]
    public async Task What_a_client_sends_stays_on_its_line_of_the_hosts_log()
    {
        var log = new List<string>();
        Options = Options with { Log = log.Add };
        var client = await SignInAsync();

        await client.RequestAsync("/user/attribution", new { attribution = "x\r\nhttp://localhost\e[2J" });
        await client.RequestAsync("/analytics/report-event", new { eventType = "x\u0085\u009b2J" });

        // One space replaces each control character: two for the line break, one for the escape,
        // and two for the pair in the event type. Comparing the whole list also shows that nothing
        // else was logged.
        Assert.Equal(
            [$"Attribution of player {client.PlayerId}: x  http://localhost [2J", $"Analytics event x  2J of player {client.PlayerId}"], log);
    }

    [Fact]
    public async Task A_query_carries_lists_and_booleans_as_text()
    {
        var client = await SignInAsync();
        // The list travels as JSON text within one query value and must be escaped. The unknown id
        // is left out of the answer, which is why a single profile is expected below.
        string ids = Uri.EscapeDataString($"[\"unknown\",\"{client.PlayerId}\"]");

        var profiles = (await client.HttpAsync($"/user/UserInfo?ids={ids}&presence=True")).Result<UserInfoResponse>();
        var profile = (await client.HttpAsync($"/user/UserProfile?userId={client.PlayerId}&gameStats=True")).Result<UserProfileResponse>();

        Assert.True(Assert.Single(profiles.UserInfo).Online);
        Assert.True(profile.UserInfo!.UserGameStats!.MercenaryCount > 0);
    }

    [Fact]
    public async Task A_client_that_leaves_pings_unanswered_is_dropped()
    {
        Options = Options with { PingInterval = TimeSpan.FromMilliseconds(20), PingTimeout = TimeSpan.FromMilliseconds(20) };

        // The condition is never met, so the read can end only when the connection breaks.
        await Assert.ThrowsAsync<WebSocketException>(async () => await (await ConnectAsync()).ReceiveAsync(_ => false));
    }

    [Fact]
    public async Task A_replay_on_a_slow_line_holds_up_the_pong_and_still_arrives()
    {
        Options = Options with { PingInterval = TimeSpan.FromSeconds(0.2), PingTimeout = TimeSpan.FromSeconds(1) };
        var client = await SignInAsync();

        // The parts form one message, and a pong cannot be sent in the middle of it. The server
        // must therefore take arriving parts as a sign of life, or it would drop the client after
        // the timeout.
        int request = await client.SendRequestAsync("/user-replay/save", new { replay = new { data = new string('x', 300_000) } }, slowParts: 25);

        Assert.Null((await client.ReceiveAnswerAsync(request)).Error);
    }

    [Fact]
    public async Task A_client_that_asks_and_never_reads_is_dropped()
    {
        // This is 1,048,576, small enough to be exceeded soon by answers that nobody reads.
        Options = Options with { MaxUnsentLength = 1 << 20 };
        var client = await SignInAsync(preset: PlayerPreset.Veteran);

        // The network itself holds some megabytes back.
        for (int i = 0; Server.Run(call => call.IsOnline(client.PlayerId)); i++)
        {
            // Turns a server that keeps the client into a failure instead of an endless loop.
            Assert.True(i < 5000);
            try
            {
                // The server may drop the client between the check of the loop and this call, so a
                // failed send is expected.
                await client.SendRequestAsync("/user/set-up-client");
            }
            catch (WebSocketException)
            {
                // It has been dropped.
            }
        }
    }

    /// <summary>
    /// Each row adds one header to a plain GET. Browsers send Sec-Fetch-Site "none" when the user
    /// opens an address himself, so that row gets its page.
    /// </summary>
    [Theory]
    [InlineData("/user/guest", "Origin", "http://example.org", 403)]
    [InlineData("/user/guest", "Origin", "null", 403)]
    [InlineData("/user/guest", "Sec-Fetch-Site", "cross-site", 403)]
    [InlineData("/user/guest", "Host", "example.org:3000", 403)]
    [InlineData("/version", "Origin", "http://example.org", 403)]
    [InlineData("/content/legal/en.html", "Sec-Fetch-Site", "none", 200)]
    public async Task A_web_page_cannot_use_the_server(string path, string header, string value, int statusCode)
    {
        // Only the HTTP side is used and no socket is opened, so the client is disposed here and
        // not by the base class.
        using var client = new TestClient(Server);
        client.Http.DefaultRequestHeaders.Add(header, value);

        Assert.Equal(statusCode, (int)(await client.Http.GetAsync(path)).StatusCode);
    }

    [Fact]
    public async Task A_web_page_gets_no_socket()
    {
        using var socket = new ClientWebSocket();
        socket.Options.SetRequestHeader("Origin", "http://example.org");
        await Assert.ThrowsAsync<WebSocketException>(() => socket.ConnectAsync(new(Server.Address.Replace("http", "ws") + SocketCodec.PathAndQuery), default));
    }

    [Fact]
    public async Task A_further_namespace_has_its_own_events_and_answers_with_one_object()
    {
        // The route is added while the server is already running, before the clients join.
        Server.Routes.AddSocketEvent("/room", "say", (SocketCall call, string words) =>
        {
            foreach (var peer in call.Peers("/room"))
                call.Emit([peer], "said", words);
            return new { words };
        });
        var (speaker, listener) = (await ConnectAsync(), await ConnectAsync());
        // The refused join leaves the connection usable, as the same client joins the other
        // namespace next.
        Assert.Equal(FrameKind.ConnectError, (await speaker.JoinAsync("/nowhere")).Kind);
        await speaker.JoinAsync("/room");
        await listener.JoinAsync("/room");

        Assert.Equal("""{"err":null,"result":{"words":"hi"}}""", ServerJson.Write(await speaker.EmitAsync("/room", "say", new { words = "hi" })));
        // Without words the handler must not run. The listener's single event below confirms that
        // this call has emitted nothing.
        Assert.Equal(400, (int)(await speaker.EmitAsync("/room", "say", new { }))["err"]!["statusCode"]!);
        Assert.Equal("""42/room,["said","hi"]""", SocketCodec.Encode(Assert.Single(await listener.TakeEventsAsync())));
    }

    [Fact]
    public void A_taken_port_is_an_error_unless_another_will_do()
    {
        // Reading Server.Port starts the first server, which then holds the port.
        var options = Options with { Port = Server.Port };

        Assert.Throws<IOException>(() => GameServer.Start(options));
        using var second = GameServer.Start(options with { UseFreePortIfTaken = true });
        // The search for a free port goes upwards from the taken one, by ten at most.
        Assert.InRange(second.Port, Server.Port + 1, Server.Port + 10);
    }
}
