/*
 * Checks the publisher's accounts, sessions, tokens and payments, and what the game makes of them.
 * Requests to the publisher go over HTTP through Post, and SignInAtPublisher yields the session
 * that the others must carry and the account id that links to a player. The game is entered either
 * with a token from the publisher or through the base class with that account id. Tests that need
 * a player prepare him for the account first.
 */
using System.Net.WebSockets;
using Brask.Client;
using Newtonsoft.Json.Linq;

namespace Brask.Server.Tests;

public sealed class PublisherTests : ServerTest
{
    private const string Pouch = "sarvik.rose_pouch";

    /// <summary>
    /// A token is good after nine minutes and refused after eleven. The last row fails without any
    /// delay, because its token was issued for another app.
    /// </summary>
    [Theory]
    [InlineData(PublisherApps.GameServer, 9, true)]
    [InlineData(PublisherApps.GameServer, 11, false)]
    [InlineData("another app", 0, false)]
    public async Task Only_a_fresh_token_for_the_game_signs_in(string targetAppId, int minutesLater, bool accepted)
    {
        var client = await ConnectAsync();
        var (session, _) = await SignInAtPublisher(client, "guest");
        client.Headers["authntoken"] = (string)(await Post(client, "authn-token", new { session, targetAppId })).Result<JObject>()["authn_token"]!;

        Clock.Advance(TimeSpan.FromMinutes(minutesLater));
        Assert.Equal(accepted, (await client.RequestAsync("/user/login/zorvex")).Error == null);
    }

    [Theory]
    [InlineData("authn-token")]
    [InlineData("transfer")]
    [InlineData("pay")]
    [InlineData("finish")]
    [InlineData("restore")]
    public async Task A_session_that_has_ended_is_refused(string path)
    {
        var client = await ConnectAsync();
        var (session, _) = await SignInAtPublisher(client, "guest");
        await Post(client, "sign-out", new { session });

        // One body holds the fields for all the paths, so that the ended session is the reason for
        // the refusal and not a missing field.
        var body = new { session, targetAppId = "app", target = Identity("google"), targetGameAccountId = "id", goodsKey = Pouch, paymentId = Guid.NewGuid() };
        Assert.Equal(100201, (await Post(client, path, body)).Error?.statusCode);
    }

    /// <summary>
    /// The first two rows have a known provider with a short or missing secret, the third has a
    /// secret of 32 characters but an unknown provider.
    /// </summary>
    [Theory]
    [InlineData("guest", "short")]
    [InlineData("guest", null)]
    [InlineData("pigeon", "0123456789abcdef0123456789abcdef")]
    public async Task A_weak_or_unknown_identity_is_refused(string provider, string? secret) =>
        Assert.Equal(Refusal.BadRequestCode, (await Post(await ConnectAsync(), "sign-in", new { provider, secret })).Error?.statusCode);

    [Fact]
    public async Task A_transfer_never_replaces_an_account_that_has_a_player()
    {
        var client = await ConnectAsync();
        var (_, taken) = await SignInAtPublisher(client, "google");
        // Gives the account a player without signing in to the game; this is what protects it from
        // being replaced.
        Server.PreparePlayer(taken, PlayerPreset.New);
        var (session, _) = await SignInAtPublisher(client, "guest");

        Assert.NotNull((await Post(client, "transfer", new { session, target = Identity("google"), targetGameAccountId = taken })).Error);
        // The refusal alone is not enough: the identity must also still lead to its old account.
        Assert.Equal(taken, (await SignInAtPublisher(client, "google")).AccountId);
    }

    [Fact]
    public async Task A_new_identity_ends_every_session_that_the_old_one_has_opened()
    {
        var client = await ConnectAsync();
        var (session, account) = await SignInAtPublisher(client, "guest");
        // A second client that is in the game with the same account, but has no part in the
        // renewal.
        var stranger = await SignInAsync(account);
        string chatToken = (string)(await stranger.RequestAsync("/chat/MessagingToken")).Envelope["result"]!["token"]!;
        // The old secret must equal the one that Identity sends, or there would be nothing to
        // renew.
        await Post(client, "renew", new { provider = "guest", secret = new string('7', 64), next = new string('8', 64) });

        // The renewal must reach the publisher's session, the game's sign-in over HTTP, the chat
        // token issued before, and the open socket, which is closed.
        Assert.Equal(100201, (await Post(client, "authn-token", new { session, targetAppId = PublisherApps.GameServer })).Error?.statusCode);
        Assert.Equal(ClientErrorCodes.TOKEN_EXPIRE_STATUS_CODE, (await stranger.HttpAsync("/user/heartbeat", "{}")).Error?.statusCode);
        await client.JoinAsync("/chat");
        Assert.Equal(Refusal.NotSignedInCode, (int?)(await client.EmitAsync("/chat", "POST/user/AuthUser", new { token = chatToken }))["err"]?["statusCode"]);
        await Assert.ThrowsAsync<WebSocketException>(() => stranger.RequestAsync("/user/splash"));
    }

    [Fact]
    public async Task A_payment_sent_twice_is_granted_once_and_only_to_its_payer()
    {
        var device = await ConnectAsync();
        var (session, account) = await SignInAtPublisher(device, "guest");
        var payment = new { session, goodsKey = Pouch, paymentId = Guid.NewGuid() };
        // Both requests carry the same paymentId, as when a device repeats a payment whose answer
        // got lost.
        await Post(device, "pay", payment);
        await Post(device, "pay", payment);

        var payer = await SignInAsync(account);
        // Taking an order also removes it from the ungranted ones, so the order of these checks
        // matters: first the other player finds nothing, then the payer finds one order, then
        // none.
        Assert.Empty(WithPlayer(await SignInAsync("somebody else"), PaidOrders.TakeUngranted));
        Assert.Equal(Pouch, Assert.Single(WithPlayer(payer, PaidOrders.TakeUngranted)).GoodsKey);
        Assert.Empty(WithPlayer(payer, PaidOrders.TakeUngranted));
    }

    [Fact]
    public async Task The_legal_pages_are_hosted() =>
        Assert.Contains("id=\"privacy\"", await (await ConnectAsync()).Http.GetStringAsync($"{Server.Address}/content/legal/de.html"));

    /// <summary>
    /// The secret is the same at each call, so signing in again with the same provider leads to the
    /// same account.
    /// </summary>
    private static object Identity(string provider) => new { provider, secret = new string('7', 64) };

    private static Task<TestAnswer> Post(TestClient client, string path, object body) => client.HttpAsync("/zorv/" + path, ServerJson.Write(body));

    private static async Task<(string Session, string AccountId)> SignInAtPublisher(TestClient client, string provider)
    {
        var result = (await Post(client, "sign-in", Identity(provider))).Result<JObject>();
        return ((string)result["session"]!, (string)result["account"]!["game_account_id"]!);
    }
}
