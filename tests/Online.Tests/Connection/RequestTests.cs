/*
 * Puts requests through silence, cut connections, sleep, cancelling and disconnects, and checks
 * how often the server carried them out and what the caller was told. The constructor stops the
 * heartbeat and installs a counting route; Send posts to it and collects the outcomes, while
 * handled tells how often the route ran. Faults at the request stage strike before the route runs
 * and those at the answer stage after it, which is why the expected counts differ.
 */
using Brask.Client;
using Brask.Client.Service;
using Brask.Server;
using Engine;
using Newtonsoft.Json.Linq;

namespace Brask.Tests.Online;

public sealed class RequestTests : OnlineTest
{
    private const string Path = "/test/count";

    private readonly List<ResponseError?> outcomes = [];
    private int handled;

    public RequestTests()
    {
        // A heartbeat would add its own timeouts and start times to what the tests record.
        Connection.StopHeartbeat();
        // Grants the running count, not a constant: one run adds 1 and a second would add 2 more,
        // so a repeat shows in the balance too.
        Server.Routes.Replace(Path, (PlayerCall call) => call.Player.Grant(ItemKeys.Soft, ++handled));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_silent_server_gets_three_attempts_with_growing_waits(bool overHttp)
    {
        Server.Faults.Rule = (_, stage) => stage == FaultStage.Request ? Fault.Swallow : null;
        List<int> timeouts = [];
        List<double> starts = [];
        Connection.Client!.Middleware.BeforeRequest(request =>
        {
            timeouts.Add(request.TimeoutMs);
            starts.Add(Clock.RealNow);
        });

        Send(request => overHttp ? request.Background().ForceHTTP() : request.Background());
        // Three timeouts and two waits add up to 40 + 5 + 64 + 10 + 140.8 = 259.8 seconds, so 300
        // leaves room and still ends the loop if no outcome comes.
        while (outcomes.Count == 0 && Clock.RealNow - starts[0] < 300)
            Frame(seconds: 0.1);

        // The second timeout is 1.6 times the first and the third 2.2 times the second. The gaps
        // between starts also hold the wait before each retry, 5 and then 10 seconds.
        Assert.Equal([40_000, 64_000, 140_800], timeouts);
        Assert.Equal(40 + 5, starts[1] - starts[0], tolerance: 1);
        Assert.Equal(64 + 10, starts[2] - starts[1], tolerance: 1);
        Assert.True(Assert.Single(outcomes) is { message: "ID_ERROR_CANNOT_CONNECT", silent: true });
        Assert.DoesNotContain(Errors, error => error.Contains("FATAL"));
    }

    [Fact]
    public void A_request_whose_answer_is_cut_off_is_resent_and_carried_out_once()
    {
        Server.Faults.Next(Path, FaultStage.Answer, Fault.Cut);
        int before = Stat.SoftCurrency;
        var request = Send();
        Until(() => request.IsWaitingToRetry);
        Frame(seconds: 5);
        UntilIdle();
        Assert.Equal((null, 1, before + 1), (Assert.Single(outcomes), handled, Stat.SoftCurrency));
    }

    /// <summary>The game says that it didn't work, and the player presses again.</summary>
    [Fact]
    public void What_is_asked_for_again_after_a_lost_answer_is_carried_out_once()
    {
        AskFor("party", answerIsLost: true);
        AskFor("party");
        Assert.Equal(1, handled);
        AskFor("party");
        Assert.Equal(2, handled);

        // Counting on from 2, the lost request makes 3, the answered one for another party 4 and
        // the repeat 5. An answered request with a different body in between thus turns the repeat
        // into a new wish.
        AskFor("party", answerIsLost: true);
        AskFor("another party");
        AskFor("party");
        Assert.Equal(5, handled);
        Assert.NotEmpty(Errors);

        void AskFor(string target, bool answerIsLost = false)
        {
            outcomes.Clear();
            Server.Faults.Forge = (path, answer) => path == Path && answerIsLost ? "<html>" : answer;
            Send(request => request.Body(new { target }).MaxAttempts(1));
            Until(() => outcomes.Count == 1);
            Assert.Equal(answerIsLost, outcomes[0] != null);
        }
    }

    [Fact]
    public void A_request_that_the_computer_has_slept_through_is_not_carried_out_twice()
    {
        _ = Errors;
        Server.Faults.Next(Path, FaultStage.Answer, Fault.Cut);
        var request = Send(request => request.Background());
        Until(() => request.IsWaitingToRetry);
        // Two hours pass in a single frame while the retry is pending. The client has to give up
        // rather than resend, although the route had already run once before the cut.
        Frame(seconds: 7200);
        UntilIdle();
        Assert.Equal(("ID_ERROR_CANNOT_CONNECT", 1), (Assert.Single(outcomes)?.message, handled));
    }

    [Fact]
    public void A_request_that_is_canceled_while_it_waits_to_retry_is_not_sent_again()
    {
        // Cut before the route runs, so the expected count is 0. The minute that follows is far
        // longer than the first retry wait.
        Server.Faults.Next(Path, FaultStage.Request, Fault.Cut);
        var request = Send();
        Until(() => request.IsWaitingToRetry);
        request.Cancel();
        Pass(TimeSpan.FromMinutes(1));
        Assert.Equal(("ID_ERROR_ABORTED", 0), (Assert.Single(outcomes)?.message, handled));
    }

    [Fact]
    public void An_answer_that_has_arrived_is_not_applied_after_a_disconnect()
    {
        Send();
        Frame();
        // Acknowledgements are decoded in order, so the request has settled once a later one has been answered.
        using var settled = new ManualResetEventSlim();
        Connection.Client!.Socket!.Emit("/user/splash", ["{}"], _ => settled.Set());
        // Blocks without running a frame, so the answer has been decoded but its callback is still
        // pending when the disconnect comes.
        Assert.True(settled.Wait(Timeout));

        Connection.Disconnect(reconnect: false);
        UntilIdle();

        Assert.Equal(("ID_ERROR_ABORTED", 1), (Assert.Single(outcomes)?.message, handled));
        Assert.Null(Connection.UserManager.UserStat);
    }

    [Fact]
    public void A_slow_foreground_request_shows_the_loading_view_until_it_is_answered()
    {
        var release = new TaskCompletionSource();
        Server.Faults.Rule = (path, stage) => (path, stage) == (Path, FaultStage.Answer) ? Fault.DelayUntil(release.Task) : null;
        // This one stays unanswered for 17 seconds without bringing up the view, because it runs
        // in the background. The foreground request shows nothing at 7 seconds of its own age and
        // has the view up at 9.
        Send(request => request.Background());
        Frame(10, seconds: 1);
        Send();
        Frame(7, seconds: 1);
        Assert.False(ScreenState.IsLoading);
        Frame(2, seconds: 1);
        Assert.True(ScreenState.IsLoading);

        release.SetResult();
        UntilIdle();
        Assert.False(ScreenState.IsLoading);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_body_of_a_get_arrives_the_same_on_both_roads(bool overHttp)
    {
        // The second id looks like a date and has to stay the text it was; the null member leaves
        // nothing after the last bar.
        Server.Routes.Replace(Path, (PlayerCall call, string text, bool flag, List<string> ids, string? absent) => $"{text}|{flag}|{ids[1]}|{absent}");
        var request = Connection.Client!.At(Path).Body(new { Text = "a b&c=ü", flag = true, ids = new[] { "x", "2030-01-01T00:00:00Z" }, absent = (string?)null });

        var response = Call<ResponseWrapper<string>>((overHttp ? request.ForceHTTP() : request).Get);

        Assert.Equal("a b&c=ü|True|2030-01-01T00:00:00Z|", response.result);
    }

    [Fact]
    public void Requests_that_cannot_be_sent_or_read_fail_and_the_connection_goes_on()
    {
        // Asks for an int result, which makes the second case below unreadable although the same
        // path satisfies BaseResponseWrapper elsewhere.
        ResponseError Failing(RequestBuilder request) => Refused<ResponseWrapper<int>>(request.Background().Post);
        var client = Connection.Client!;

        Assert.Equal(404, Failing(client.At("/unknown")).statusCode);
        Assert.Equal("ID_ERROR_PARSING_RESPONSE", Failing(client.At(Path).MaxAttempts(1)).message);
        Assert.Equal("ID_ERROR_PROCESSING_REQUEST", Failing(client.At(Path).Body(new Unwritable())).message);
        Assert.Equal("ID_ERROR_CANNOT_CONNECT", Failing(client.At(Path).MaxAttempts(0)).message);
        Assert.Equal("ID_ERROR_CONNECTION_NOT_AVAIL", Failing(new Brask.Client.Client().At(Path).MaxAttempts(1)).message);
        Call(Get<UserService>().GetUserStat);
    }

    /// <summary>
    /// The first argument is the error, as an object or as JSON text, and wins over an envelope
    /// beside it. With null there, a readable envelope must follow; an error inside that envelope
    /// is not reported here. The last row breaks on stat while carrying a token, so the log can be
    /// searched for it.
    /// </summary>
    [Theory]
    [InlineData("""[null, {"ts": 5}]""", null)]
    [InlineData("""[null, {"error": {"message": "unseen"}}]""", null)]
    [InlineData("""[{"message": "No"}, {"ts": 5}]""", "No")]
    [InlineData("""["{\"message\": \"No\"}"]""", "No")]
    [InlineData("[]", "ID_ERROR_PARSING_RESPONSE")]
    [InlineData("[null]", "ID_ERROR_PARSING_RESPONSE")]
    [InlineData("[null, null]", "ID_ERROR_PARSING_RESPONSE")]
    [InlineData("""[null, {"headers": {"token": "secret"}, "stat": 7}]""", "ID_ERROR_PARSING_RESPONSE")]
    public void An_acknowledgement_is_an_error_or_an_envelope(string arguments, string? expected)
    {
        ResponseDeserializer.DeserializeSocketResponse<BaseResponseWrapper>(null, [.. JArray.Parse(arguments)], (error, _) => outcomes.Add(error));
        Assert.Equal(expected, Assert.Single(outcomes)?.message);
        Assert.DoesNotContain(Errors, error => error.Contains("secret"));
    }

    [Fact]
    public void Request_ids_do_not_repeat() => Assert.Distinct(Enumerable.Range(0, 5000).Select(_ => RequestIds.Next()));

    [Fact]
    public void Work_that_throws_still_calls_back_once()
    {
        var refusal = new ResponseError("No");
        Assert.Same(refusal, Refused(done => ClientUtils.RunAsync(() => Task.FromException(new ServiceException(refusal)), done)));
        Assert.Equal("ID_ERROR_PROCESSING_REQUEST", Refused(done => ClientUtils.RunAsync(() => throw new InvalidOperationException(), done)).message);
        // The callback reports first and throws afterwards, so treating that throw as failed work
        // would call done a second time.
        Call(done => ClientUtils.RunAsync(() => Task.CompletedTask, error =>
        {
            done(error);
            throw new InvalidOperationException("in the callback");
        }));
    }

    /// <summary>
    /// Returns the builder so that tests can watch or cancel the request, which relies on configure
    /// changing that same builder and not a new one.
    /// </summary>
    private RequestBuilder Send(Func<RequestBuilder, RequestBuilder>? configure = null)
    {
        var request = Connection.Client!.At(Path);
        (configure?.Invoke(request) ?? request).Post<BaseResponseWrapper>((error, _) => outcomes.Add(error));
        return request;
    }

    private sealed class Unwritable
    {
        public int Value => throw new InvalidOperationException();
    }
}
