/*
 * Tests the ways into the server (by name, guest token, password or link code) and what is refused
 * without a valid proof. The tests talk through a TestClient, whose Headers carry a token from one
 * request to the next, and judge the error or the parts of the answer. Time moves only when a test
 * advances Clock. A restart is StopServer followed by another sign-in on the same DataFolder.
 */
using Brask.Client;
using Brask.Client.Model;

namespace Brask.Server.Tests;

public class SignInTests : ServerTest
{
    [Fact]
    public async Task A_first_sign_in_makes_a_player_who_is_still_there_after_a_restart()
    {
        // The player has to outlive StopServer, so the data goes to a folder that the next server
        // reads again.
        Options = Options with { DataFolder = TempFolder };
        var client = await ConnectAsync();
        var first = await client.SignInAsync("a");
        var setUp = (await client.RequestAsync("/user/set-up-client")).Result<SetUpClientResponse>();

        Assert.Equal("a", first.Part<User>("user").Zorvex!.Id);
        Assert.Equal(Clock.GetUtcNow().ToUnixTimeMilliseconds(), first.Part<long>("ts"));
        Assert.True(Guid.TryParse(first.Part<string>("res_id"), out _));
        var heroes = setUp.UserMercenaries!.Mercenaries!;
        Assert.Equal(heroes.Count, first.Part<UserStat>("stat").MercInfo!.Count);
        // Compares the order too: the first party must hold the first three heroes of the list.
        Assert.Equal(heroes.Take(3).Select(hero => hero.ID), setUp.UserParties!.Parties[0].MercenaryIds);
        // Both calls of Single check as well: exactly one hero is marked as equipped to the
        // castle, and the castle holds exactly one.
        Assert.Equal(heroes.Single(hero => hero.CastleEquipped).ID, setUp.UserCastle!.MercenaryIds.Values.Single());
        Assert.Equal(heroes[0].EquippedTalismans[0], setUp.Talismans!.Single(talisman => talisman.EquippedOn == heroes[0].ID).Id);
        Assert.All(first.Part<UserStat>("stat").PartyInfo, member => Assert.True(member.Might > 0));

        StopServer();
        // The session token must not stand readable in the stored files, though the player is
        // found again from them by the next sign-in.
        Assert.DoesNotContain(Directory.GetFiles(TempFolder), file => File.ReadAllText(file).Contains(client.Headers["brask-token"]));
        Assert.Equal(client.PlayerId, (await SignInAsync("a")).PlayerId);
        Assert.NotEqual(client.PlayerId, (await SignInAsync("b")).PlayerId);
    }

    [Theory]
    [InlineData("/user/login/zorvex")]
    [InlineData("/user/login/token")]
    [InlineData("/user/login")]
    [InlineData("/user/login/facebook")]
    [InlineData("/user/login/gamecenter")]
    [InlineData("/user/login/play")]
    public async Task A_sign_in_without_a_valid_proof_is_refused_fatally(string path)
    {
        var client = await ConnectAsync();
        // One made-up value in both headers, and an account that nobody registered in the body,
        // let the same request serve all the paths.
        client.Headers["authntoken"] = client.Headers["brask-token"] = "made up";

        var error = (await client.RequestAsync(path, new { email = "a@b", password = "c" })).Error!;

        Assert.Equal((401, true), (error.statusCode, error.fatal));
    }

    [Fact]
    public async Task A_request_needs_a_session_token_and_no_other_token_will_do()
    {
        var client = await ConnectAsync();
        Assert.Equal(401, (await client.RequestAsync("/user/stat")).Error!.statusCode);

        // A guest token is a real token, but of the wrong kind. It gets 420, which a client can
        // tell from the 401 for no token at all.
        client.Headers["brask-token"] = (await client.RequestAsync("/user/guest")).Result<GuestTokenResponse>().token;
        Assert.Equal(420, (await client.RequestAsync("/user/stat")).Error!.statusCode);
    }

    [Fact]
    public async Task Guest_token_and_password_find_their_players_again()
    {
        var client = await ConnectAsync();
        // Without the guest token in the header there is no player to find, hence 404 and not a
        // new guest.
        Assert.Equal(404, (await client.RequestAsync("/user/login/guest")).Error!.statusCode);
        client.Headers["brask-guest-token"] = (await client.RequestAsync("/user/guest")).Result<GuestTokenResponse>().token;
        Assert.True((await client.RequestAsync("/user/login/guest")).Part<User>("user").Guest);

        var registered = (await client.RequestAsync("/user/register", new { email = "pat@example.org", password = "one" })).Result<User>();
        Assert.Null(registered.Password);
        // Differs from the first address only in its capitals, so it must count as the same
        // account. The next line makes sure that the refused attempt did not change the password
        // to "two".
        Assert.NotNull((await client.RequestAsync("/user/register", new { email = "PAT@example.org", password = "two" })).Error);
        Assert.NotNull((await client.RequestAsync("/user/login", new { email = "pat@example.org", password = "two" })).Error);
        Assert.Equal(registered.Id, (await client.RequestAsync("/user/login", new { email = "pat@example.org", password = "one" })).Part<User>("user").Id);
    }

    [Fact]
    public async Task A_link_code_works_once_and_not_after_it_expired()
    {
        var (old, fresh, third) = (await SignInAsync("old"), await SignInAsync("fresh"), await SignInAsync("third"));
        var expired = await GetCode();
        // Advances by exactly expiresIn, so a code must be invalid at the very moment its time is
        // up, not just later.
        Clock.Advance(TimeSpan.FromSeconds(expired.expiresIn));
        Assert.False(await Use(fresh, expired));

        var code = await GetCode();
        Assert.True(await Use(fresh, code));
        Assert.False(await Use(third, code));
        // Using the code has moved the sign-in "fresh" over to the old player, so it no longer
        // leads to the player it made at first.
        Assert.Equal(old.PlayerId, (await SignInAsync("fresh")).PlayerId);

        async Task<GetLinkAccountResponse> GetCode() => (await old.RequestAsync("/user/getLinkAccountCode")).Result<GetLinkAccountResponse>();

        static async Task<bool> Use(TestClient client, GetLinkAccountResponse code) =>
            (await client.RequestAsync("/user/consumeLinkAccountCode", new { access_code = code.accessCode })).Result<bool>();
    }

    [Fact]
    public async Task Player_presets_are_as_far_as_their_names_say()
    {
        var veteran = await SetUp(PlayerPreset.Veteran);
        var afterTutorial = await SetUp(PlayerPreset.AfterTutorial);

        Assert.Equal((500, 500), (veteran.UserMercenaries!.Mercenaries!.Count, veteran.Talismans!.Count));
        Assert.Contains("fte_feature_clans", veteran.UserSettings!.FTE!);
        // The last entry is compared, so the tutorial must be done up to this step and not beyond
        // it.
        Assert.Equal("fte_hub_05", afterTutorial.UserSettings!.FTE![^1]);

        async Task<SetUpClientResponse> SetUp(PlayerPreset preset) =>
            (await (await SignInAsync(preset.ToString(), preset)).RequestAsync("/user/set-up-client")).Result<SetUpClientResponse>();
    }
}
