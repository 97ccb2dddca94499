/*
 * Runs a bare Kestrel server on the loopback address and checks how the client copes with broken,
 * huge, slow or numerous answers, over HTTP and over a WebSocket. A test sets reply, and for HTTP
 * also status, before it sends; the two Serve methods read them when they answer, whatever the
 * path. For a slow line, slowLine makes the server wait for a permit from the test after each
 * part, and answerStart records when a request had arrived in full.
 */
using System.Net;
using System.Net.WebSockets;
using System.Text;
using Brask.Client;
using Brask.SocketIO;
using Engine;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Newtonsoft.Json.Linq;

namespace Brask.Tests.Online;

/// <summary>Answers that our own server never gives, from one that sends whatever the test says.</summary>
public sealed class BadServerTests : HostTest
{
    private const string Huge = "50 MB";
    /// <summary>
    /// 16,384, the size of a part in both directions: the HTTP read buffer, the characters per HTTP
    /// write and the bytes per socket fragment.
    /// </summary>
    private const int PartBytes = 16 << 10;

    private readonly WebApplication server;
    private readonly Brask.Client.Client client;
    private string reply = "";
    private int status = 200;

    /// <summary>When the server began to answer.</summary>
    private double answerStart;

    /// <summary>On a slow line, how many more parts may pass.</summary>
    private SemaphoreSlim? slowLine;

    public BadServerTests()
    {
        FrameClock.Install();
        _ = Errors;
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            // Port 0 lets the system pick a free port, which server.Urls holds once the server has
            // started.
            kestrel.Listen(IPAddress.Loopback, 0);
            // With a small buffer, a long request stalls on the client's side while Serve waits
            // for a permit. A large one would swallow the body and the line would not seem slow.
            kestrel.Limits.MaxRequestBufferSize = 2 * PartBytes;
        });
        server = builder.Build();
        server.UseWebSockets().Run(Serve);
        // Task.Run leaves the caller's synchronization context behind, so blocking here can't hold
        // up a continuation that needs this thread.
        Task.Run(() => server.StartAsync()).Wait();
        client = new(server.Urls.Single());
    }

    /// <summary>
    /// Expanded only when the server answers, which keeps 52,428,800 characters out of the test's
    /// arguments.
    /// </summary>
    private string Reply => reply == Huge ? new string('4', 50 << 20) : reply;

    public override void Dispose()
    {
        client.Disconnect();
        Task.Run(() => server.DisposeAsync().AsTask()).Wait();
        base.Dispose();
    }

    [Theory]
    [InlineData(200, "<html>", "ID_ERROR_PARSING_RESPONSE")]
    [InlineData(200, "", "ID_ERROR_PARSING_RESPONSE")]
    [InlineData(200, """{"ts": "noon"}""", "ID_ERROR_PARSING_RESPONSE")]
    [InlineData(200, Huge, "ID_ERROR_CONNECTION_NOT_AVAIL")]
    [InlineData(503, "{}", "ID_ERROR_SERVER_UNAVAIL")]
    [InlineData(404, "{}", null)]
    [InlineData(200, """{"error": {"message": "No"}}""", "No")]
    public void Over_http_the_body_decides(int statusCode, string body, string? expected)
    {
        (status, reply) = (statusCode, body);
        // Null stands for success: a 404 with a plain body is no error here, while a 200 with an
        // error object is one.
        Assert.Equal(expected, Send()?.message);
    }

    [Theory]
    [InlineData("""43{id}[null,{"ts""", "ID_ERROR_CANNOT_CONNECT")]
    [InlineData("nonsense", "ID_ERROR_CANNOT_CONNECT")]
    [InlineData(Huge, "ID_ERROR_CANNOT_CONNECT")]
    [InlineData("""43{id}[null,"text"]""", "ID_ERROR_PARSING_RESPONSE")]
    public void A_bad_frame_fails_its_request_and_the_socket_comes_back(string frame, string expected)
    {
        client.Connect();
        Until(() => client.Socket!.IsOpen);
        // Serve puts the request's own ack id in place of {id}, so the frame can be written before
        // the id is known.
        reply = frame;
        Assert.Equal(expected, Send()?.message);

        reply = "43{id}[null,{}]";
        Until(() => client.Socket!.IsOpen);
        Assert.Null(Send());
    }

    [Fact]
    public void An_ignored_error_ends_its_request_without_a_callback()
    {
        reply = """{"error": {"ignore": true, "retriable": true}}""";
        // The callback must not run, so the end of the request shows only in the count of active
        // requests.
        client.At("/").Get<BaseResponseWrapper>((_, _) => Assert.Fail("Called back"));
        Until(() => client.GetActiveRequestCount() == 0);
        Assert.Empty(Errors);
    }

    /// <summary>Both are on their way for minutes, and all that time something passes.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Over_a_slow_line_a_long_request_gets_its_long_answer_at_the_first_attempt(bool overSocket)
    {
        string envelope = $$"""{"res_id": "{{new string('4', 300_000)}}"}""";
        reply = overSocket ? $"43{{id}}[null,{envelope}]" : envelope;
        if (overSocket)
        {
            client.Connect();
            Until(() => client.Socket!.IsOpen);
        }
        // Created with no permits, and only after the socket is open, since Pass would otherwise
        // hold up the opening frames.
        slowLine = new(0);
        double start = Clock.RealNow;
        List<ResponseError?> outcomes = [];
        // With a single attempt, a timeout would show up as an error instead of being hidden by a
        // retry.
        client.At("/").Body(new string('4', 1_500_000)).MaxAttempts(1).Post<BaseResponseWrapper>((error, _) => outcomes.Add(error));

        // Time moves in steps of 10 seconds until the line has been silent for 30. Then one part
        // may pass, and frames of 0 seconds hold the clock until the client notices it, so the
        // silence stays below the 40 seconds that end an attempt. Over HTTP the 1,500,000
        // characters need at least 92 reads, and the answer goes out in 19 parts.
        while (outcomes.Count == 0)
        {
            if (!IsSilent())
            {
                Frame(seconds: 10);
                continue;
            }
            // On a busy machine, many parts would pass in the same second.
            if (slowLine.CurrentCount == 0)
                slowLine.Release();
            SpinWait.SpinUntil(() => !IsSilent(), millisecondsTimeout: 10);
            Frame(seconds: 0);
        }

        // Enough permits for the Pass calls that remain, so no server thread is left blocked when
        // the server is disposed.
        slowLine.Release(1000);
        Assert.Null(Assert.Single(outcomes));
        // An attempt may be silent for 40 seconds.
        Assert.True(answerStart - start > 40 && Clock.RealNow - answerStart > 40);

        bool IsSilent() => client.Line.Silence.TotalSeconds >= 30;
    }

    /// <summary>The system takes it also when the line is dead.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_short_request_is_no_sign_that_the_line_moves(bool overSocket)
    {
        reply = overSocket ? "43{id}[null,{}]" : "{}";
        if (overSocket)
        {
            client.Connect();
            Until(() => client.Socket!.IsOpen);
        }
        // The silence is already 30 seconds when the request leaves. If its 10,000 characters
        // counted as movement, the last check would find a silence that had begun anew.
        Frame(seconds: 30);
        bool isAnswered = false;
        client.At("/").Body(new string('4', 10_000)).Post<BaseResponseWrapper>((_, _) => isAnswered = true);
        Until(() => isAnswered);
        Assert.True(client.Line.Silence.TotalSeconds >= 30);
    }

    [Fact]
    public void However_often_a_server_makes_the_game_ask_it_few_requests_wait()
    {
        reply = "{}";
        int refused = 0;
        // No frame runs inside the loop, so the requests pile up: 500 of the 600 are accepted and
        // 100 come back with an error.
        for (int i = 0; i < 600; i++)
            client.At("/").Background().Post<BaseResponseWrapper>((error, _) => refused += error == null ? 0 : 1);
        Until(() => client.GetPendingRequests().Length == 0);
        Assert.Equal(100, refused);
    }

    [Theory]
    [InlineData("""42["push",{messages}]""")]
    [InlineData("""42["push",[{messages}]]""")]
    public void However_many_messages_a_server_sends_the_window_stays_alive(string frame)
    {
        client.Connect();
        Until(() => client.Socket!.IsOpen);
        List<int> received = [];
        // Adds to the newest entry, and the condition below appends a zero at each check, so an
        // entry holds what came between two checks. Both frame forms count 3000, as separate
        // arguments or as the elements of one array. At no more than 200 an entry, that takes at
        // least 15.
        client.Socket!.On("push", arguments => received[^1] += arguments.Sum(argument => argument is JArray array ? array.Count : 1));
        reply = frame.Replace("{messages}", string.Join(',', Enumerable.Repeat("{}", 3000)));
        client.At("/").Background().Post<BaseResponseWrapper>(null);
        Until(() =>
        {
            received.Add(0);
            return received.Sum() == 3000;
        });
        Assert.True(received.Max() <= 200);
    }

    /// <summary>
    /// Returns the error of a single attempt, or null on success, and fails if the callback ran
    /// more than once.
    /// </summary>
    private ResponseError? Send()
    {
        List<ResponseError?> outcomes = [];
        client.At("/").MaxAttempts(1).Post<BaseResponseWrapper>((error, _) => outcomes.Add(error));
        Until(() => outcomes.Count > 0);
        return Assert.Single(outcomes);
    }

    private async Task Serve(HttpContext context)
    {
        if (context.WebSockets.IsWebSocketRequest)
        {
            await Serve(await context.WebSockets.AcceptWebSocketAsync(), context.RequestAborted);
            return;
        }
        context.Response.StatusCode = status;
        byte[] part = new byte[PartBytes];
        // Reads the body to its end before answering, with one permit for each read on a slow
        // line.
        while (await context.Request.Body.ReadAsync(part) > 0)
            Pass();
        answerStart = Clock.RealNow;
        foreach (char[] text in Reply.Chunk(PartBytes))
        {
            await context.Response.WriteAsync(new(text));
            // Without the flush, parts could gather in the server's buffer and reach the client
            // together.
            await context.Response.Body.FlushAsync();
            Pass();
        }
    }

    /// <summary>
    /// Blocks the server's thread until the test releases a permit; without a slow line it returns
    /// at once.
    /// </summary>
    private void Pass() => slowLine?.Wait();

    private async Task Serve(WebSocket socket, CancellationToken cancel)
    {
        await socket.SendTextAsync(SocketCodec.Encode(SocketFrame.Open(new("id", 25_000, 20_000, 1 << 20))), cancel);
        // The limit of 2,097,152 leaves room for the long request of 1,500,000 characters. The
        // loop ends when no further text comes.
        while (await socket.ReceiveTextAsync(1 << 21, cancel, onReceived: _ => Pass()) is { } text)
        {
            int? id = SocketCodec.Decode(text).AckId;
            if (id != null)
                answerStart = Clock.RealNow;
            // A text without an ack id, such as the client's request to connect, gets Socket.IO's
            // connect answer instead of the test's reply.
            byte[] answer = Encoding.UTF8.GetBytes(id != null ? Reply.Replace("{id}", $"{id}") : "40{}");
            for (int start = 0; start < answer.Length; start += PartBytes)
            {
                int end = Math.Min(start + PartBytes, answer.Length);
                // Only the last fragment ends the message, so the client gets one long text in
                // parts and not many short ones.
                await socket.SendAsync(answer.AsMemory(start..end), WebSocketMessageType.Text, endOfMessage: end == answer.Length, cancel);
                Pass();
            }
        }
    }
}
