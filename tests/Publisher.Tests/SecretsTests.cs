using Engine;
using ZorvSDK.Base;
using ZorvSDK.Core;

namespace ZorvSDK.Tests;

public sealed class SecretsTests : SdkTest
{
    [Theory]
    [InlineData("""{"authn_token":"SECRET","user_id":"u"}""", """{"authn_token":"***","user_id":"u"}""")]
    [InlineData("""{"session" : "SE\"CRET", "session_secret":"SECRET"}""", """{"session" : "***", "session_secret":"***"}""")]
    [InlineData("""{"phone":{"e164":4912345},"PaymentKey":"SECRET"}""", """{"phone":{"e164":"***"},"PaymentKey":"***"}""")]
    [InlineData("""{"extras":"{\"transfer_code\":\"SECRET\",\"n\":1}"}""", """{"extras":"{\"transfer_code\":\"***\",\"n\":1}"}""")]
    [InlineData("""{"google_auth_code":"SECR""", "{\"google_auth_code\":\"***\"")]
    [InlineData("<R><AuthnToken n=\"1\">SECRET</AuthnToken><Tokens>2</Tokens>", "<R><AuthnToken n=\"1\">***</AuthnToken><Tokens>2</Tokens>")]
    public void Secret_members_are_masked(string text, string masked) => Assert.Equal(masked, LogSecrets.Mask(text));

    [Fact]
    public void No_log_shows_a_token()
    {
        ZorvMobileSdk.Instance.SetEnableLog(true);
        ZorvAuth.Instance.GetAuthnToken("app", Replies.Add);
        Answer("{'result':true,'data':{'authn_token':'SECRET'},'_callbackId':'ID'}");
        ZorvAuth.Instance.GetAuthnToken("app", Replies.Add);
        Answer("{'result':false,'error':{'code':1,'extras':{'token':'SECRET'}},'_callbackId':'ID'}");
        Assert.False(Session.Instance.Parse("""{"session":"s","expire_at":"SECRET"}"""));

        Assert.Contains(LogLines, line => line.StartsWith("[KELP] : ExecuteCallback"));
        Assert.DoesNotContain("SECRET", string.Concat(LogLines) + TheError());
        Assert.False(Session.Instance.IsReady());
    }

    [Fact]
    public void No_log_text_is_built_while_logging_is_off()
    {
        int built = 0;
        Utils.DebugLog($"message {++built}");
        Assert.Equal(0, built);
        Assert.Empty(LogLines);
    }

    [Fact]
    public void The_guest_token_is_stored_encrypted()
    {
        Session.Instance.GuestAuthnToken = "SECRET";
        Assert.Equal("SECRET", Session.Instance.GuestAuthnToken);
        Assert.DoesNotContain("SECRET", Prefs.GetText("ZorvSDK.Core.Session.guest_authn_token", fallback: "SECRET"));

        Session.Instance.GuestAuthnToken = null;
        Assert.False(Session.Instance.IsReadyGuestAuthnToken());
    }

    [Theory]
    [InlineData("", "", false)]
    [InlineData("open-sesame", "true", false)]
    [InlineData("open-sesame", " open-sesame ", true)]
    public void Only_the_access_code_switches_the_log_on_remotely(string accessCode, string sent, bool enabled)
    {
        var environment = new SdkEnvironment();
        SdkEnvironment.ENABLE_LOG_HIDDEN_KEY = accessCode;
        environment.SetEnvironmentWithCustomData(new Dictionary<string, string?> { ["enable_log"] = sent });
        SdkEnvironment.ENABLE_LOG_HIDDEN_KEY = "";

        environment.EnableLog = false;
        Assert.Equal(enabled, environment.EnableLog);
    }
}
