using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;
using Pinger;
using ZorvSDK.Core;

namespace ZorvSDK.Tests.Rest;

public sealed class LoggerTests : RestTest
{
    private readonly RenewLogger logger = new();

    [Fact]
    public void Each_log_is_a_batch_of_one_with_the_device_and_its_own_member()
    {
        logger.SetUserId("u");
        logger.SetUserLevel(7);
        logger.SetAbInfo(new() { ["e"] = "test" });
        var none = new Dictionary<string, long>();
        (Action Call, string Member)[] cases =
        [
            (() => logger.SendStartLog(null, null, Replies.Add), "{'logid':1003,'seq':0,'start':{'adid':''}}"),
            (() => logger.SendPurchaseLog("n", "k", 1.5, "EUR", null, null, null, Replies.Add),
                "{'logid':1005,'seq':1,'purchase':{'goodscd':'k','goodsnm':'n','amount':1.5,'currency':'EUR'}}"),
            (() => logger.SendCustomLog("n", "c", "p", null, none, null, null, Replies.Add), "{'logid':1006,'seq':2,'custom':{'nm':'n','category':'c','param1':'p'}}"),
            (() => logger.SendAbLog("e", null, 2, Replies.Add), "{'logid':1007,'seq':3,'ab':{'tid':'test','nm':'e','value2':2.0}}"),
        ];

        logger.SendAbLog("another", 1, 1, Replies.Add);
        foreach (var (call, member) in cases)
        {
            call();
            UntilReplies(Replies.Count + 1);
            Match sent = Regex.Match(Requests[^1], "^POST /logs/v1.0/app/logs (.*)$");
            var record = (JObject)JObject.Parse(sent.Groups[1].Value)["log"]!.Single();
            Assert.Equal(("u", 7, "device"), ((string?)record["info"]!["uid"], (int)record["info"]!["ulv"]!, (string?)record["info"]!["did"]));
            Assert.Matches(@"^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d\.\d{3}$", (string)record["time"]!);
            foreach (string common in (string[])["time", "timezone", "__tm", "info"])
                record.Remove(common);
            Assert.Equal(JObject.Parse(member), record, JToken.EqualityComparer);
        }
    }

    [Theory]
    [InlineData(0, "UTC")]
    [InlineData(120, "UTC+02:00")]
    [InlineData(-570, "UTC-09:30")]
    public void Time_zone_names_show_the_offset(int minutes, string name) =>
        Assert.Equal(name, RenewLogger.TimeZoneName(TimeSpan.FromMinutes(minutes)));

    [Fact]
    public void The_latency_log_measures_a_server_of_the_list()
    {
        string address = SdkData.Instance.Environment.ConfigurationServerUrl!;
        var signature = DeviceResult;
        DeviceResult = method => method == "getEnvironment" ? $$"""{"latency_server_url":"{{address}}/list"}""" : signature(method);
        Platform = request => (200, request switch
        {
            "GET /gate/geolocations/v1.0/me?country=&city=" => """{"country":"DE","city":null}""",
            "GET /list" => $$"""{"target_server_list":[{"region_code":"eu","url":"{{address}}/measured","http_ping":false}]}""",
            _ => "{}",
        });
        logger.SendLatencyLog(Replies.Add);
        UntilReplies(1);

        Assert.True(Replies[0].IsSucceed);
        Assert.Contains("GET /measured", Requests);
        Assert.Matches("'target':'eu','country':'DE','city':'unknown','pingvalue':-1,'httpvalue':[0-9]+,", Requests[^1]);
    }

    [Theory]
    [InlineData(null, "Not set latency server url")]
    [InlineData("http://far.example", "Not set latency server url")]
    [InlineData("https://127.0.0.1:1", "Not found location")]
    public void A_broken_latency_chain_says_where(string? server, string message)
    {
        _ = Errors;
        var signature = DeviceResult;
        DeviceResult = method => method == "getEnvironment" ? new JObject { ["latency_server_url"] = server }.ToString() : signature(method);
        logger.SendLatencyLog(Replies.Add);
        UntilReplies(1);
        Assert.Equal((9015, message), (TheError().Domain, TheError().Message));
    }

    [Theory]
    [InlineData("http://127.0.0.1:1")]
    [InlineData("file:///no-server")]
    public void A_measurement_always_ends_and_a_second_one_is_ignored_until_then(string address)
    {
        List<Dictionary<string, int>> results = [];
        var first = PingManager.Instance;
        first.checkPing(new Uri(address), true, true, results.Add);
        first.checkPing(new Uri(address), false, false, _ => Assert.Fail("Called back"));
        Until(() => results.Count > 0);

        Assert.Equal(["ping"], results.Single().Keys);
        Assert.NotSame(first, PingManager.Instance);
    }
}
