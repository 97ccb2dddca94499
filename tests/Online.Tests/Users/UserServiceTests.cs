/*
 * Puts the client's user service and profile cache through requests in the session that OnlineTest
 * provides, and checks the answers. Call and Await hand back an answer, while Refused expects the
 * request to fail. The cache tests rest on profileRequests, which a hook set in the constructor
 * raises for each profile request, so they can tell a cached answer from a fetched one. Pass moves
 * time on so that cached profiles expire.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Server;

namespace Brask.Tests.Online;

public sealed class UserServiceTests : OnlineTest
{
    private int profileRequests;

    public UserServiceTests() => Connection.Client!.Middleware.BeforeRequest(request => profileRequests += request.Path == "/user/UserInfo" ? 1 : 0);

    private static UserService Service => Get<UserService>();

    private static UserInfoCacheManager Cache => Get<UserInfoCacheManager>();

    [Fact]
    public void A_new_nickname_is_announced_and_can_be_found()
    {
        var announced = Heard(GameEventsConstants.USER_NICKNAME_UPDATED);
        Call(done => Service.SetNickname("Ingeborg", done));

        Assert.Single(announced);
        Assert.Equal("Ingeborg", User.GetDisplayName(Connection.UserManager.User!.Nickname));
        Assert.Equal(PlayerId, Call<UserProfileResponse>(done => Service.GetUserProfile(PlayerId, done)).UserInfo!.Id);

        // The search is made from a second account, so the nickname must be found by someone other
        // than its owner.
        Session.AccountId = "another";
        SignIn();
        Assert.Single(Call<SearchUserResponse>(done => Service.SearchUser(new() { NickName = "Ingeborg" }, done)).Users);
    }

    [Fact]
    public void The_server_understands_the_remaining_requests()
    {
        Assert.True(Await(Service.AccountExists(Session.AccountId)));
        Assert.False(Await(Service.AccountExists("nobody")));
        Assert.NotEmpty(Call<CheckLoginRewardResponse>(Service.CheckLoginRewards).Drops!);
        Assert.NotEmpty(Call<GetLinkAccountResponse>(Service.GetLinkAccountCode).accessCode);
        Assert.NotNull(Call<RenderProfileResponse>(done => Service.GetServerProfile(new(), done)).RenderProfile);
        Assert.NotEmpty(Call<List<RenderProfile>>(Get<UserSettingsService>().GetAllRenderingProfiles));
        Assert.True(Await(Service.SetUserAttribution("organic"))!.result);
        Call(Service.GetPvpInfo);
    }

    [Fact]
    public void An_unknown_email_is_registered_and_then_signs_in()
    {
        Assert.Equal("pat@example.org", Call<User>(done => Service.LoginOrRegister("pat@example.org", "a long password", done)).Email);
        Assert.Equal("pat", Service.SuggestNickname());
        // The address is known by now, so the same call is a login, and the different password
        // makes it fail.
        Refused<User>(done => Service.LoginOrRegister("pat@example.org", "another password", done));
    }

    [Fact]
    public void Lookups_of_one_profile_share_a_request_until_it_expires()
    {
        List<UserInfo?> answers = [];
        void LookUp() => Cache.Get(PlayerId, (_, profile) => answers.Add(profile));

        // The second lookup starts before the first is answered and joins its request. At 45
        // seconds the profile is still cached, giving 3 answers from 1 request; at 45 + 25 = 70
        // seconds it has expired and a second request goes out.
        LookUp();
        LookUp();
        Until(() => answers.Count == 2);
        Pass(TimeSpan.FromSeconds(45));
        LookUp();
        Assert.Equal((3, 1), (answers.Count, profileRequests));
        Assert.NotNull(Assert.Single(answers.Distinct()));

        Pass(TimeSpan.FromSeconds(25));
        LookUp();
        Until(() => profileRequests == 2 && answers.Count == 4);
    }

    [Fact]
    public void A_list_lookup_fetches_only_what_is_missing()
    {
        string other = Server.PreparePlayer("other", PlayerPreset.New);
        Call<UserInfo>(done => Cache.Get(PlayerId, done.Invoke));
        List<UserInfo> LookUp(params List<string> ids) => Call<List<UserInfo>>(done => Cache.Get(ids, new CacheManager<UserInfo>.GetsHandler(done)));

        // The own profile is cached already, so one more request brings the other. The repeated id
        // and the unknown one add nothing to the result.
        Assert.Equal([PlayerId, other], LookUp(other, PlayerId, other, "unknown").Select(profile => profile.Id));
        // The tuple is evaluated from left to right, so the count is read after the second lookup
        // and shows that it sent nothing.
        Assert.Equal((2, 2), (LookUp(other, PlayerId).Count, profileRequests));
    }

    [Fact]
    public void A_fetch_that_throws_releases_its_key()
    {
        var service = Service;
        // Without the service the fetch throws. If its key stayed marked as pending, the lookup
        // after the service returns would wait for an answer that cannot come.
        ServiceLocator.Unregister(service);
        Refused<UserInfo>(done => Cache.Get(PlayerId, done.Invoke));

        ServiceLocator.Register(service);
        Assert.NotNull(Call<UserInfo>(done => Cache.Get(PlayerId, done.Invoke)));
    }
}
