using System.Net.WebSockets;
using Brask.Client;
using static Brask.Simulation.SimSystem;

namespace Brask.Server.Tests;

/// <summary>A server on the internet also meets strangers.</summary>
public class StrangerTests : ServerTest
{
    private const string SetUp = "/user/set-up-client";

    public StrangerTests() => Options = Options with { IsPublic = true };

    [Fact]
    public async Task New_players_come_one_after_the_other_and_known_ones_at_once()
    {
        var friend = await SignInAsync("friend");
        var client = await ConnectAsync();
        var identity = new { provider = "guest", secret = new string('7', 64) };
        Assert.Null((await client.RequestAsync("/zorv/sign-in", identity)).Error);

        var refusals = new List<ResponseError?>();
        for (int i = 0; i < 40; i++)
            refusals.Add((await client.RequestAsync("/user/guest")).Error);

        var refusal = refusals[^1]!;
        Assert.Equal((true, 2), (refusal.retriable, refusal.retryDelaySeconds));
        // Every two seconds, one more has a place.
        Assert.InRange(refusals.FindIndex(error => error != null), 19, 30);
        Assert.Equal(refusal.message, (await client.RequestAsync("/zorv/sign-in", identity with { secret = new string('8', 64) })).Error?.message);
        Assert.Null((await client.RequestAsync("/zorv/sign-in", identity)).Error);
        Assert.Null((await friend.SignInAsync("friend")).Error);
    }

    [Fact]
    public async Task A_win_is_taken_only_after_the_time_that_it_needs()
    {
        var client = await SignInAsync(preset: PlayerPreset.Veteran);
        async Task<string> StartAsync() => (string)(await client.RequestAsync("/battle/start", new
        {
            battleType = "CAMPAIGN",
            payload = new { party = WithPlayer(client, player => player.MainParty.ConvertAll(hero => hero.ID)), level = new { chapter = "ch1", difficulty = "normal", level = 1 } },
        })).Envelope["result"]!["battleId"]!;
        async Task<ResponseError?> CompleteAsync(string battleId, ResultTypes result) =>
            (await client.RequestAsync("/battle/complete", new { battleType = "CAMPAIGN", payload = new { battleId, result } })).Error;

        Assert.Null(await CompleteAsync(await StartAsync(), ResultTypes.LOSS));
        string battle = await StartAsync();
        Clock.Advance(TimeSpan.FromSeconds(1));
        var refusal = (await CompleteAsync(battle, ResultTypes.WIN))!;
        Clock.Advance(TimeSpan.FromSeconds(refusal.retryDelaySeconds));

        Assert.True(refusal is { retriable: true, retryDelaySeconds: > 0 });
        Assert.Null(await CompleteAsync(battle, ResultTypes.WIN));
    }

    [Fact]
    public async Task Wrong_passwords_let_others_go_on()
    {
        var client = await ConnectAsync();
        object account = new { email = "a@example.org", password = "right" };
        Assert.Null((await client.RequestAsync("/user/register", account)).Error);

        var guesses = Enumerable.Range(0, 30).Select(_ => client.HttpAsync("/user/login", """{"email":"a@example.org","password":"wrong"}""")).ToList();
        await client.RequestAsync("/user/splash");
        Assert.Contains(guesses, guess => !guess.IsCompleted);

        var codes = (await Task.WhenAll(guesses)).Select(answer => answer.Error!.statusCode).ToHashSet();
        Assert.Equal([Refusal.NotSignedInCode, Refusal.TryLaterCode], codes.Order());
        Assert.Null((await client.RequestAsync("/user/login", account)).Error);
    }

    [Fact]
    public async Task Of_many_clients_that_never_read_the_greediest_is_dropped()
    {
        Options = Options with { MaxClientMemory = 1 << 20 };
        var reader = await SignInAsync("reader", PlayerPreset.Veteran);
        var sleeper = await SignInAsync("sleeper", PlayerPreset.Veteran);

        for (int i = 0; Server.Run(call => call.IsOnline(sleeper.PlayerId)); i++)
        {
            Assert.True(i < 5000);
            try
            {
                await sleeper.SendRequestAsync(SetUp);
            }
            catch (WebSocketException)
            {
                // It has been dropped.
            }
            Assert.Null((await reader.RequestAsync(SetUp)).Error);
        }
    }
}
