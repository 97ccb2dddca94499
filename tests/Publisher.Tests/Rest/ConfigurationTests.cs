using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json.Linq;
using ZorvSDK.Base;
using ZorvSDK.Core;

namespace ZorvSDK.Tests.Rest;

public sealed class ConfigurationTests : RestTest
{
    private static readonly RSA ClientKey = RSA.Create(2048);

    private readonly RenewConfigurationManager manager = new();
    private string policyKey = "0123456789abcdef";
    private string document = """
        {"api_gate":"https://new.example","login_web":"http://forged.example","custom_data":{"a":"1","b":"2"},
        "zorvmobile_custom_data":{"time_interval_channel_ping":"5000","pg_id":"3"}}
        """;

    public ConfigurationTests()
    {
        RenewConfigurationManager.PrivateKey = Convert.ToBase64String(ClientKey.ExportPkcs8PrivateKey());
        Platform = request => (200, request.Contains("/app/key") ? Value(Seal(policyKey)) : Value(Encrypt(document)));
    }

    private Dictionary<string, string?> Fields => ((ReplyGetConfiguration)Replies[^1].Data!).KeyValuePairs!;

    [Fact]
    public void The_encrypted_configuration_is_applied_and_its_key_fetched_once()
    {
        SdkData.Instance.Environment.LoginWebUrl = "https://old.example";
        manager.GetConfiguration(null, ["b"], Replies.Add);
        UntilReplies(1);
        manager.GetConfiguration("2", null, Replies.Add);
        UntilReplies(2);

        Assert.Equal(["a", "b"], Fields.Keys);
        Assert.Equal("2", Assert.Single(((ReplyGetConfiguration)Replies[0].Data!).KeyValuePairs!).Value);
        var environment = SdkData.Instance.Environment;
        Assert.Equal(("https://new.example", "https://old.example", 3), (environment.ApiUrl, environment.LoginWebUrl, environment.PgId));
        Assert.Equal(5, SdkData.Instance.ChannelPingTimeIntervalSeconds);
        Assert.Equal(
            [
                "GET /app-config/app/key?app_id=APP&app_config_type=2",
                "GET /app-config/app/policy?app_id=APP&app_config_type=2&app_version=1_0",
                "GET /app-config/app/policy?app_id=APP&app_config_type=2&app_version=2",
            ],
            Requests);
    }

    [Fact]
    public void A_changed_policy_key_is_fetched_again()
    {
        document = """{"service_status":2,"message":"m"}""";
        manager.GetMaintenanceInfo(null, null, Replies.Add);
        UntilReplies(1);
        policyKey = "fedcba9876543210fedcba9876543210";
        manager.GetMaintenanceInfo(null, "de_DE", Replies.Add);
        UntilReplies(2);

        Assert.All(Replies, reply => Assert.Equal(2, ((ReplyGetMaintenanceInfo)reply.Data!).ServiceStatus));
        Assert.Equal(4, Requests.Count);
        Assert.Contains("'language_code':'de_DE','check_value':'127.1.1.1','time_zone':'+00:00','app_config_type':2}", Requests[2]);
    }

    [Fact]
    public void What_cannot_be_read_fails_at_its_step()
    {
        _ = Errors;
        var answers = Platform;
        (Func<string, (int, string)> Platform, int Domain, int Code)[] cases =
        [
            (_ => (400, """{"error":5,"text":"t"}"""), 109, 5),
            (_ => (200, """{"value":"AAAA"}"""), 109, 100109),
            (request => request.Contains("/app/key") ? answers(request) : (502, "<html>"), 112, 100112),
            (request => request.Contains("/app/key") ? answers(request) : (200, """{"value":"AAAA"}"""), 112, 100109),
        ];

        Assert.All(cases, row =>
        {
            Replies.Clear();
            Platform = row.Platform;
            new RenewConfigurationManager().GetConfiguration(null, null, Replies.Add);
            UntilReplies(1);
            Assert.Equal((row.Domain, row.Code), (TheError().Domain, TheError().Code));
        });
    }

    [Fact]
    public void The_older_configuration_lies_in_the_storage()
    {
        Platform = _ => (200, new JObject { ["value"] = new JObject { ["config"] = JObject.Parse(document) }.ToString() }.ToString());
        new ConfigurationManager().GetConfiguration(null, [], Replies.Add);
        UntilReplies(1);
        Assert.Empty(Fields);
        Assert.Equal(("https://new.example", 1), (SdkData.Instance.Environment.ApiUrl, SdkData.Instance.Environment.PgId));
        Assert.Equal(["GET /storage/v1.0/buckets/APP.Android/objects/1_0"], Requests);
    }

    [Theory]
    [InlineData("2020-01-01T00:00:00Z", 1, "de_DE", 1, null)]
    [InlineData("2020-01-01T00:00:00Z", 2, "de_DE", 3, "zu")]
    [InlineData("2020-01-01T00:00:00Z", 3, "fr_FR", 4, "closed")]
    [InlineData("2999-01-01T00:00:00Z", 3, "de_DE", 2, "Pause")]
    public void Maintenance_goes_before_an_update(string end, int updateStatus, string language, int status, string? message)
    {
        string version = $$$"""
            {"service":{"status":true,"status_type":{{{updateStatus}}},"close_message":{"en_US":"closed","de_DE":"zu"},"landing_url":"l"},
            "game_maintenance":{"start_date":"2019-01-01T00:00:00Z","end_date":"{{{end}}}","message":{"de_DE":"Pause"} } }
            """;
        Platform = _ => (200, new JArray("{}", version).ToString());
        new ConfigurationManager().GetMaintenanceInfo("2", language, Replies.Add);
        UntilReplies(1);
        var info = (ReplyGetMaintenanceInfo)Replies[0].Data!;
        Assert.Equal((status, message), (info.ServiceStatus, info.Message));
        Assert.EndsWith("objects;multi?bucket_name=APP.Android&object_name=common&bucket_name=APP.Android&object_name=2", Requests[0]);
    }

    private static string Seal(string key) => Convert.ToBase64String(ClientKey.Encrypt(Encoding.UTF8.GetBytes(key + '\0'), RSAEncryptionPadding.Pkcs1));

    private static string Value(string value) => new JObject { ["value"] = value }.ToString();

    private string Encrypt(string text)
    {
        using var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(policyKey);
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(text), aes.Key.AsSpan(0, 16)));
    }
}
