using Newtonsoft.Json.Linq;
using ZorvSDK.Base;
using ZorvSDK.Core;

namespace ZorvSDK.Tests.Rest;

public sealed class AccountTests : RestTest
{
    private const string NewSession = """{"session":"s","session_secret":"x","game_account_id":"g","user_id":"u"}""";

    private readonly RenewAuth auth = new();
    private readonly List<string> texts = [];

    [Fact]
    public void A_guest_gets_a_token_once_and_comes_back_with_it()
    {
        Platform = request => (200, request.Contains("guest_token") ? """{"authn_token":"t"}""" : NewSession);
        auth.LoginViaGuest(Replies.Add);
        UntilReplies(1);
        Assert.Equal(("g", "t", "s"), (((ReplyLoginViaGuest)Replies[0].Data!).GameAccountId, Session.Instance.GuestAuthnToken, Session.Instance.Id));

        auth.Logout(Replies.Add);
        auth.LoginViaGuest(Replies.Add);
        UntilReplies(3);
        Assert.Equal(["POST /sessions/v1.0/guest_token", "POST /sessions/v1.0/sessions;token", "POST /sessions/v1.0/sessions;token"], Requests);
        Assert.True(JToken.DeepEquals(JObject.Parse("""{"auth_provider_code":"guest","authn_token":"t","persistent":1}"""), Tokens[2]["request"]));
    }

    [Theory]
    [InlineData(401, "t", false)]
    [InlineData(401, "of another provider", true)]
    [InlineData(503, "t", true)]
    public void Only_its_own_refusal_removes_the_guest_token(int status, string token, bool isKept)
    {
        Session.Instance.GuestAuthnToken = "t";
        Platform = _ => (status, """{"error":5,"text":"no"}""");
        auth.Login(token, AuthProviderCode.Guest, Replies.Add);
        UntilReplies(1);
        Assert.Equal((5, isKept), (TheError().Code, Session.Instance.IsReadyGuestAuthnToken()));
    }

    [Fact]
    public void The_guest_token_survives_a_lost_connection()
    {
        Session.Instance.GuestAuthnToken = "t";
        SdkData.Instance.Environment.ApiUrl = "http://127.0.0.1:1";
        auth.LoginViaGuest(Replies.Add);
        auth.GetAuthnToken("app", Replies.Add);
        UntilReplies(2);
        Assert.Equal("t", Session.Instance.GuestAuthnToken);
    }

    [Fact]
    public void A_session_is_checked_only_if_there_is_one()
    {
        auth.VerifySession(Replies.Add);
        Assert.Equal("Session Id is null", TheError().Message);
        new Auth().VerifySession(texts.Add);
        Assert.Equal(["""{"result":false}"""], texts);
        Assert.Empty(Requests);
    }

    [Fact]
    public void The_older_classes_answer_with_texts()
    {
        const string User = """
            {"user_name":"n","is_login_name_validated":"1","external_accounts":[
                {"auth_provider_code":"Google","external_account_name":"g","external_account_apps":[1]},
                {"auth_provider_code":"facebook","external_account_name":"f","external_account_apps":[]},
                {"auth_provider_code":"guest"}]}
            """;
        var (old, user) = (new Auth(), new User());
        (string Answer, Action Call, string Text)[] cases =
        [
            (NewSession, () => old.LoginByAccessToken("t", AuthProviderCode.Playzorv, texts.Add), """{"result":true,"data":{"game_account_id":"g"}}"""),
            ("""{"error":5}""", () => old.LoginByAccessToken("t", AuthProviderCode.Google, texts.Add), """{"result":false,"error":"{\"error\":5}"}"""),
            ("""{"error":5}""", () => old.VerifySession(texts.Add), """{"result":false,"error":{"error":5}}"""),
            ("<html>", () => old.GuestLogin(texts.Add), """{"result":false,"error":"""),
            ("{}", () => old.GuestLogin(texts.Add), """{"result":false,"error":"""),
            ("""{"authn_token":"t"}""", () => old.GetGuestAuthnToken(texts.Add), "t"),
            (User, () => user.GetAssociatedAuthProviders(AuthProviderCode.All, texts.Add), """{"result":true,"data":{"auth_providers":["playzorv","Google"]}}"""),
            (User, () => user.GetAssociatedAuthProviders(AuthProviderCode.Google, texts.Add), """{"result":true,"data":{"auth_providers":["Google"]}}"""),
            (User, () => user.GetAssociatedAccountInfo(texts.Add), """
                {"result":true,"data":{"user_name":"n","accounts":[{"auth_provider_code":"playzorv","account_name":"n"},
                {"auth_provider_code":"Google","account_name":"g"},{"auth_provider_code":"guest","account_name":"n"}]}}
                """),
            ("""{"external_accounts":[{"auth_provider_code":"guest"}]}""", () => user.GetAssociatedAccountInfo(texts.Add),
                """{"result":true,"data":{"user_name":"","accounts":[{"auth_provider_code":"guest","account_name":""}]}}"""),
            ("[]", () => user.GetAssociatedAccountInfo(texts.Add), """{"result":false,"error":"[]"}"""),
            ("""{"placement":"p","more":1,"campaigns":[{"eType":1,"values":{"uDate":7}}]}""", () => new Campaign().GetCampaigns("p", texts.Add), """
                {"result":true,"data":{"campaigns":[{"order":0,"id":null,"eType":1,"template":0,"values":{"url":null,"uDate":7,"uTitle":null}}],"placement":"p"}}
                """),
            ("""{"total_count":"0"}""", () => new Friend().GetPlayzorvFriends(1, 20, texts.Add), """{"result":true,"data":{"total_count":"0"}}"""),
            ("[5]", () => user.GetMyProfileImageUrls([ProfileProviderCode.Google, ProfileProviderCode.Facebook], texts.Add), """{"result":true,"data":[5]}"""),
        ];

        _ = Errors;
        Assert.All(cases, row =>
        {
            texts.Clear();
            Platform = _ => (row.Answer.Contains("error") || row.Answer[0] == '<' ? 400 : 200, row.Answer);
            row.Call();
            Until(() => texts.Count > 0);
            Assert.StartsWith(row.Text.ReplaceLineEndings("").Replace("                ", ""), Assert.Single(texts));
        });
        Assert.Equal("GET /gate/platform-user/v1.0/my/profile_images?profile_provider=google&profile_provider=facebook", Requests[^1]);
        Assert.Contains("GET /gate/users/v1.0/me?external_account=&external_account_apps=&app_id=app&auth_provider_code=google", Requests);
    }
}
