using ZorvSDK.Base;
using ZorvSDK.Core;

namespace ZorvSDK.Tests.Rest;

public sealed class ZorvHttpTests : RestTest
{
    private static ZorvHttp Http => ZorvHttp.Instance;

    [Fact]
    public void A_request_is_signed_when_it_is_sent()
    {
        var header = JWTHeader.Create(AccessTokenType.Unknown);
        header.RequestParameters["n"] = 1;
        Ask("/a", header);
        Session.Instance.Id = "s";
        UntilReplies(1);
        Ask("/a");
        UntilReplies(2);

        var (first, second) = (Tokens[0], Tokens[1]);
        Assert.Equal(["iat", "iss", "access_token", "typ", "request"], first.Properties().Select(claim => claim.Name));
        Assert.Equal(("app", "s", "session", 1), ((string?)first["iss"], (string?)first["access_token"], (string?)first["typ"], (int?)first["request"]!["n"]));
        Assert.Equal(DateTimeOffset.UtcNow.ToUnixTimeSeconds(), long.Parse((string)first["iat"]!), 60.0);
        Assert.Equal("session", (string?)second["typ"]);

        Session.Instance.Clear();
        Ask("/a");
        UntilReplies(3);
        Assert.Equal(["iat", "iss", "typ", "request"], Tokens[2].Properties().Select(claim => claim.Name));
        Assert.Equal("app", (string?)Tokens[2]["typ"]);
    }

    [Fact]
    public void Path_query_and_body_take_the_shape_that_the_platform_expects()
    {
        var pairs = new Dictionary<string, object?> { ["a"] = 1, ["b"] = "x y&z" };
        var repeated = new System.Collections.Specialized.NameValueCollection { { "p", "1,2" }, { "p", "3" } };
        var header = new JWTHeader();
        (Action<ZorvHttp.ResponseAction> Call, string Sent)[] cases =
        [
            (done => Http.GET("/root/", header, pairs, done, UriType.API), "GET /root?a=1&b=x%20y%26z"),
            (done => Http.GET("below", header, new Dictionary<string, object?>(), done, UriType.API), "GET /gate/below?"),
            (done => Http.GET("below", header, repeated, done, UriType.API), "GET /gate/below?p=1&p=2&p=3"),
            (done => Http.POST("/root", header, pairs, done, UriType.CONFIGURATION), "POST /root {'a':1,'b':'x y&z'}"),
            (done => Http.SendHTTPRequest(HTTPMethodType.DELETE, "/root", header, pairs, done, UriType.API), "GET /root"),
        ];

        foreach (var (call, sent) in cases)
        {
            call(Done);
            UntilReplies(Requests.Count + 1);
            Assert.Equal(sent, Requests[^1]);
        }
    }

    [Fact]
    public void One_request_starts_each_frame_in_the_order_of_the_calls()
    {
        Frame();
        var requests = Enumerable.Range(0, 3)
            .Select(_ => new ZorvHttp.RequestRawData(HTTPMethodType.GET, "/a", new JWTHeader(), null, UriType.API, Done))
            .ToList();
        requests.ForEach(Http.AddRequestToPool);
        int Started() => requests.Count(request => Http.GetRequestStatus(request) != ZorvHttp.RequestRawData.Status.IsReady);

        Until(() => Started() > 0);
        Assert.Equal(1, Started());
        Frame();
        Assert.Equal((2, ZorvHttp.RequestRawData.Status.IsReady), (Started(), Http.GetRequestStatus(requests[2])));
        UntilReplies(3);
    }

    [Fact]
    public void An_expired_session_is_renewed_once_and_the_requests_are_sent_again()
    {
        (Session.Instance.Id, Session.Instance.Secret) = ("old", "secret");
        Platform = request => request switch
        {
            "POST /sessions/v1.0/old" => (200, """{"session":"new"}"""),
            _ when Session.Instance.Id == "old" => (401, """{"error":3325}"""),
            _ => (200, "{}"),
        };
        Ask("/a");
        Ask("/b");
        Ask("/c");
        UntilReplies(3);

        Assert.All(Replies, reply => Assert.True(reply.IsSucceed));
        Assert.Single(Requests, request => request.StartsWith("POST"));
        Assert.Equal("secret", (string?)Tokens[Requests.FindIndex(request => request.StartsWith("POST"))]["request"]!["session_secret"]);
    }

    [Theory]
    [InlineData(401, """{"error":3325}""")]
    [InlineData(200, "no session")]
    public void A_failed_renewal_answers_every_request_and_ends(int status, string answer)
    {
        _ = Errors;
        Session.Instance.Id = "old";
        Platform = request => request.StartsWith("POST") ? (status, answer) : (401, """{"error":3325}""");
        Ask("/a");
        Ask("/b");
        UntilReplies(2);
        Assert.All(Replies, reply => Assert.Equal(100201, reply.Error!.Code));
        Assert.False(Session.Instance.IsReady());

        Platform = _ => (200, "{}");
        Ask("/c");
        UntilReplies(3);
        Assert.True(Replies[2].IsSucceed);
    }

    [Fact]
    public void A_request_that_is_refused_again_after_the_renewal_fails()
    {
        Session.Instance.Id = "old";
        Platform = request => request.StartsWith("POST") ? (200, "{}") : (401, """{"error":3325}""");
        Ask("/a");
        UntilReplies(1);
        Assert.Equal(100201, TheError().Code);
        Assert.Equal(3, Requests.Count);
    }

    [Fact]
    public void Every_failure_reaches_the_caller_with_its_code()
    {
        _ = Errors;
        var environment = SdkData.Instance.Environment;
        (Action Prepare, int Code)[] cases =
        [
            (() => Platform = _ => (201, """{"error":7,"text":"t"}"""), 7),
            (() => Platform = _ => (502, "<html>"), 100109),
            (() => Platform = _ => (200, "{}" + new string(' ', 9 << 20)), 100104),
            (() => (environment.ApiGateTimeout, Platform) = (50, _ => { Thread.Sleep(500); return (200, "{}"); }), 100104),
            (() => environment.ApiUrl = "http://127.0.0.1:1", 100104),
            (() => DeviceResult = _ => "no container", 100100),
            (() => SdkData.Instance.Environment = new SdkEnvironment(), 100118),
        ];

        Assert.All(cases, row =>
        {
            Replies.Clear();
            row.Prepare();
            Ask("/a");
            UntilReplies(1);
            Assert.Equal(row.Code, TheError().Code);
        });
    }

    [Fact]
    public void The_log_shows_requests_without_their_secrets()
    {
        SdkData.Instance.Environment.EnableLog = true;
        Session.Instance.Id = "SECRET";
        Platform = _ => (200, """{"authn_token":"SECRET","n":5}""");
        new RenewAuth().VerifySession(Replies.Add);
        Ask("/a");
        UntilReplies(2);

        Assert.Contains(LogLines, line => line.Contains("/sessions/v1.0/***> ResponseCode: 200"));
        Assert.Contains(LogLines, line => line.Contains("\"n\":5"));
        Assert.DoesNotContain("SECRET", string.Concat(LogLines));
    }

    private void Done(bool isSuccess, string result) => Replies.Add(new Reply { IsSucceed = isSuccess });

    private void Ask(string path, JWTHeader? header = null) => Http.GET(
        path, header ?? JWTHeader.Create(AccessTokenType.Unknown), ZorvHttp.ReplyTo<ReplyCommon>(Replies.Add), UriType.API);
}
