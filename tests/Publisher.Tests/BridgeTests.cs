/*
 * Checks how the SDK matches the device's answers to the calls that wait for them. A call
 * registers its callback under an ID, and Answer then plays the device by handing in JSON, where
 * ID stands for the latest call's unless another is given. Replies gathers what callbacks receive,
 * TheError reads the error from there, and Calls lists what reached the device. Other tests cover
 * failures inside the call, the size of the registry, the lifetime of the SDK instance and two
 * older helpers.
 */
using Engine;
using ZorvSDK.Base;
using ZorvSDK.Base.PaymentV2;
using ZorvSDK.Core;

namespace ZorvSDK.Tests;

public sealed class BridgeTests : SdkTest
{
    [Fact]
    public void Answers_find_their_requests_in_any_order_and_only_once()
    {
        List<string> heard = [];
        ZorvAuth.Instance.GetAuthnToken("a", reply => heard.Add("a: " + ((ReplyGetAuthnToken)reply.Data!).AuthnToken));
        // Kept now, because the next call changes CallbackId.
        string first = CallbackId;
        ZorvAuth.Instance.GetAuthnToken("b", reply => heard.Add("b: " + ((ReplyGetAuthnToken)reply.Data!).AuthnToken));

        Answer("{'result':true,'data':{'authn_token':'two'},'_callbackId':'ID'}");
        // The first answer has used up this ID, so the repetition must go unheard.
        Answer("{'result':true,'data':{'authn_token':'again'},'_callbackId':'ID'}");
        Answer("{'result':true,'data':{'authn_token':'one'},'_callbackId':'ID'}", first);

        Assert.Equal(["b: two", "a: one"], heard);
    }

    /// <summary>
    /// An error may come as domain and code, or as error and text, which leaves the domain 0. A
    /// failure without details becomes 100100, and an answer that can't be read becomes 100109. The
    /// last row breaks off in the middle of a word, yet its ID, which stands before the break,
    /// still leads to the caller.
    /// </summary>
    [Theory]
    [InlineData("{'result':false,'error':{'domain':7,'code':3719,'message':'m'},'_callbackId':'ID'}", 7, 3719)]
    [InlineData("{'result':false,'error':{'error':3325,'text':'t'},'_callbackId':'ID'}", 0, 3325)]
    [InlineData("{'result':false,'_callbackId':'ID'}", 242, 100100)]
    [InlineData("{'result':true,'data':{'game_account_id':5},'_callbackId':'ID'}", 242, 100109)]
    [InlineData("{'result':true,'data':{'game_account_id':null},'_callbackId':'ID'}", 242, 100109)]
    [InlineData("{'result':'yes','_callbackId':'ID'}", 242, 100109)]
    [InlineData("{'_callbackId':'ID'}", 242, 100109)]
    [InlineData("{'_callbackId':'ID','result':tr", 242, 100109)]
    public void A_failed_or_unreadable_answer_reaches_its_caller_with_an_error(string answer, int domain, int code)
    {
        ZorvAuth.Instance.LoginViaGuest(Replies.Add);
        Answer(answer);
        Assert.Equal((domain, code), (TheError().Domain, TheError().Code));
    }

    [Theory]
    [InlineData("{'result':true}")]
    [InlineData("{'result':true,'_callbackId':'another'}")]
    [InlineData("[]")]
    [InlineData("")]
    public void An_answer_that_names_no_pending_request_answers_none(string answer)
    {
        ZorvAuth.Instance.LoginViaGuest(Replies.Add);
        Answer(answer);
        Assert.Empty(Replies);

        // The request must have outlived the stray answer. Data of null still arrives as an empty
        // reply object of the expected type.
        Answer("{'result':true,'data':null,'_callbackId':'ID'}");
        Assert.IsType<ReplyLoginViaGuest>(Assert.Single(Replies).Data);
    }

    [Fact]
    public void A_callback_that_throws_is_logged_and_not_called_again()
    {
        int calls = 0;
        void Throw(Reply reply) => throw new InvalidOperationException($"call {++calls}");

        ZorvAuth.Instance.LoginViaGuest(Throw);
        Answer("{'result':true,'_callbackId':'ID'}");
        Answer("{'result':true,'_callbackId':'ID'}");
        // This call fails on its own, without an answer from the device, and so makes the second
        // throw. The first came from the first answer; the second answer found no callback left.
        ZorvAuth.Instance.LoginViaAppleGameCenter(Throw);

        Assert.Equal(2, calls);
        Assert.Equal(2, LogLines.Count(line => line.Contains("callback failed")));
    }

    [Fact]
    public void Before_initialisation_a_call_fails_inside_the_call()
    {
        // The empty last argument makes Initialize fail and leaves the SDK uninitialised, so the
        // next call gets its error at once.
        Assert.False(ZorvMobileSdk.Instance.Initialize("app", "key", ""));
        ZorvAuth.Instance.GetAuthnToken("app", Replies.Add);

        Assert.Equal((205, 100101), (TheError().Domain, TheError().Code));
        Assert.Equal(AuthProviderCode.NotDefined, ZorvAuth.Instance.GetLastLoggedInAuthProviderCode());
        Assert.Empty(Calls);
    }

    [Fact]
    public void All_invalid_parameters_are_reported_together()
    {
        // 5 lies outside 1 to 4 and the key is empty, so both are named in one message. The null
        // extra data is allowed.
        ZorvPaymentV2.Instance.Purchase("", 5, null, Replies.Add);
        Assert.Equal(
            "ArgumentException :  The 'goodsKey' argument cannot be empty string , The 'goodsType' argument cannot be out of range (1, ..., 4) ",
            TheError().Message);
    }

    [Theory]
    [InlineData(typeof(MissingMethodException), 100100)]
    [InlineData(typeof(InvalidParameterException), 100107)]
    [InlineData(typeof(NotSetServerUrlException), 100118)]
    [InlineData(typeof(InvalidLoginException), 100201)]
    public void An_exception_of_the_device_becomes_a_failed_reply(Type exception, int code)
    {
        // Each type is built with the message "why", which must reach the reply unchanged. The
        // type decides the code, while the domain belongs to LogoutAll.
        DeviceResult = _ => throw (Exception)Activator.CreateInstance(exception, "why")!;
        ZorvAuth.Instance.LogoutAll(Replies.Add);
        Assert.Equal((270, code, "why"), (TheError().Domain, TheError().Code, TheError().Message));
    }

    [Fact]
    public void After_ten_thousand_calls_the_registry_holds_only_the_pending_one()
    {
        // The registry is shared, so the test measures its growth and not its size.
        int before = ApiManager.PendingCount;
        // Five calls in each of 2000 rounds make the ten thousand. Only LogoutAll gets an answer;
        // the other four must leave nothing pending by themselves.
        for (int i = 0; i < 2000; i++)
        {
            ZorvLogger.Instance.SendStartLog(null, null, null);
            ZorvAuth.Instance.GetLastLoggedInAuthProviderCode();
            ZorvAuth.Instance.GetAuthnToken("", _ => { });
            ZorvAuth.Instance.LoginViaAppleGameCenter(null);
            ZorvAuth.Instance.LogoutAll(_ => { });
            Answer("{'result':true,'_callbackId':'ID'}");
        }
        ZorvAuth.Instance.LogoutAll(Replies.Add);

        Assert.Equal(before + 1, ApiManager.PendingCount);
    }

    [Fact]
    public void Only_the_instance_resets_the_initialisation()
    {
        var instance = ZorvMobileSdk.Instance;
        // A second component that goes away must not take the state of the first with it.
        new SceneObject("Second").Add<ZorvMobileSdk>().Dispose();
        Assert.Same(instance, ZorvMobileSdk.Instance);
        Assert.True(instance.IsInitialized);

        instance.Dispose();
        Assert.False(ZorvMobileSdk.Instance.IsInitialized);
    }

    [Fact]
    public void One_token_login_answer_serves_all_who_wait()
    {
        ZorvAuth.Instance.TokenLogin("one", Replies.Add);
        ZorvAuth.Instance.TokenLogin("two", Replies.Add);
        // These answers carry no callback ID. The first serves both waiting logins, and the second
        // finds nobody left.
        Answer("{'result':true,'data':{'user_id':'u'}}");
        Answer("{'result':true}");

        Assert.Equal(["u", "u"], Replies.Select(reply => ((ReplyTokenLogin)reply.Data!).UserId));
    }

    [Fact]
    public void Delayed_replies_all_arrive_in_order()
    {
        Reply[] sent = [new(), new()];
        Utils2.AsyncInvoke(Replies.Add, sent[0]);
        Frame(2);
        // Queued while the first reply is still waiting, so both delays overlap and must keep
        // their order.
        Utils2.AsyncInvoke(Replies.Add, sent[1]);
        Assert.Empty(Replies);

        Frame(20);
        Assert.Equal(sent, Replies);
    }

    [Fact]
    public void The_older_request_helper_reports_invalid_parameters_once()
    {
        var request = new SdkParams(Replies.Add, typeof(ReplyCommon), ErrorDomain.LOGIN);
        request.Set("a", null, Required.Y);
        // An empty text is reported even though it isn't marked as required, while the null of "c"
        // passes.
        request.Set("b", "");
        request.Set("c", null);

        Assert.False(request.Verify());
        // Verify has already reported to the callback, so an answer to the same request must not
        // bring a second reply.
        SdkParams.ExecuteCallback($$"""{"result":true,"_callbackId":"{{request.CallbackId}}"}""");
        Assert.Equal(" 'a'  cannot be null , 'b'  cannot be empty ", Assert.Single(Replies).Error!.Message);
    }
}
