/*
 * Tests that a request changes players once and as a whole, even if it is cut off, doubled,
 * delayed or resent after a restart. SignInBuyerAsync installs a route that takes a price and
 * answers with the balance, so each extra run would show in the coins. The third argument of
 * RequestAsync is the request's id: the same id from the same player must bring back the first
 * answer, known by its res_id. The other tests cover pushes, named events, scheduled work and the
 * inventory sent along with an answer.
 */
using System.Net.WebSockets;
using Brask.Client.Model;
using Brask.Client.SocketPush;

namespace Brask.Server.Tests;

public class TransactionTests : ServerTest
{
    private const string Buy = "/test/buy";

    [Fact]
    public async Task A_request_resent_after_a_cut_and_a_restart_is_run_once_and_brings_the_current_statistics()
    {
        Options = Options with { DataFolder = TempFolder };
        var before = await SignInBuyerAsync();
        int coins = WithPlayer(before, player => player.Balance(ItemKeys.Soft));
        // Cuts the connection at the answer: the 100 coins are already paid, but the client cannot
        // know it and has to ask again.
        Server.Faults.Next(Buy, FaultStage.Answer, Fault.Cut);
        await Assert.ThrowsAsync<WebSocketException>(() => before.RequestAsync(Buy, new { price = 100 }, "first"));

        StopServer();
        // The restarted server needs the test route once more, so this signs in through
        // SignInBuyerAsync again.
        var client = await SignInBuyerAsync();
        await client.RequestAsync(Buy, new { price = 10 }, "second");
        var resent = await client.HttpAsync(Buy, """{"price": 100}""", "first");

        // The result is the stored one from the first run, before the second purchase. The
        // statistics are made anew and include both payments, 100 and 10.
        Assert.Equal(coins - 100, resent.Result<int>());
        Assert.Equal(coins - 110, resent.Part<UserStat>("stat").SoftCurrency);
    }

    [Fact]
    public async Task Doubled_swallowed_and_late_requests_change_the_player_once_each()
    {
        var client = await SignInBuyerAsync();
        int coins = WithPlayer(client, player => player.Balance(ItemKeys.Soft));
        var release = new TaskCompletionSource();
        // The faults meet the next three requests in this order: the first is delayed, the second
        // lost, the third arrives twice.
        Server.Faults.Next(Buy, FaultStage.Request, Fault.DelayUntil(release.Task));
        Server.Faults.Next(Buy, FaultStage.Request, Fault.Swallow);
        Server.Faults.Next(Buy, FaultStage.Request, Fault.Double);

        int late = await client.SendRequestAsync(Buy, new { price = 1 }, "same");
        await client.SendRequestAsync(Buy, new { price = 10 });
        var doubled = await client.RequestAsync(Buy, new { price = 1 }, "same");
        release.SetResult();

        Assert.Equal(doubled.Part<string>("res_id"), (await client.ReceiveAnswerAsync(late)).Part<string>("res_id"));
        // Three arrivals with the id "same" cost 1 coin in all. The lost request's 10 coins must
        // not be missing either.
        Assert.Equal(coins - 1, WithPlayer(client, player => player.Balance(ItemKeys.Soft)));
    }

    [Fact]
    public async Task A_request_id_never_fetches_another_players_answer()
    {
        var (first, second) = (await SignInBuyerAsync(), await SignInAsync("second"));

        var answer = await first.RequestAsync(Buy, new { price = 1 }, "same");

        // Both players start with the same coins. After paying 2, the second has one less than the
        // first, who paid 1. The first player's stored answer would give an equal number instead.
        Assert.Equal(answer.Result<int>() - 1, (await second.RequestAsync(Buy, new { price = 2 }, "same")).Result<int>());
    }

    [Fact]
    public async Task A_player_who_asks_without_end_keeps_only_his_latest_answers()
    {
        var (client, other) = (await SignInBuyerAsync(), await SignInAsync("other"));
        var first = await client.RequestAsync(Buy, new { price = 0 }, "0");
        var others = await other.RequestAsync(Buy, new { price = 0 }, "0");
        var second = await client.RequestAsync(Buy, new { price = 0 }, "1");

        // With the id "1" from above, these make 500 answers newer than "0". So "1" must still be
        // stored, while "0" is forgotten and runs anew with another res_id. The other player's "0"
        // is untouched by this.
        for (int id = 2; id <= 500; id++)
            await client.SendRequestAsync(Buy, new { price = 0 }, $"{id}");

        Assert.Equal(Id(second), Id(await client.RequestAsync(Buy, new { price = 0 }, "1")));
        Assert.NotEqual(Id(first), Id(await client.RequestAsync(Buy, new { price = 0 }, "0")));
        Assert.Equal(Id(others), Id(await other.RequestAsync(Buy, new { price = 0 }, "0")));

        static string Id(TestAnswer answer) => answer.Part<string>("res_id");
    }

    [Theory]
    [InlineData("done", null)]
    [InlineData("refused", 403)]
    [InlineData("crashed", 500)]
    public async Task Changes_to_another_player_and_pushes_to_him_count_only_with_the_commit(string outcome, int? statusCode)
    {
        var (giver, taker) = (await SignInAsync("giver"), await SignInAsync("taker"));
        // The gift and the push are both made before the exception, so a refusal or crash has to
        // undo the one and hold back the other.
        Server.Routes.Replace("/test/give", (PlayerCall call, string targetId) =>
        {
            call.GetPlayer(targetId).Grant(ItemKeys.SoulDust, 7);
            call.Push(targetId, SocketPushMessageType.PushVideoAdPodMercRefresh, new { mercId = "m" });
            if (outcome != "done")
                throw outcome == "refused" ? Refusal.NotAllowed() : new InvalidOperationException();
        });

        var answer = await giver.RequestAsync("/test/give", new { target_id = taker.PlayerId });

        Assert.Equal(statusCode, answer.Error?.statusCode);
        Assert.Equal(statusCode == null ? 7 : 0, (await taker.RequestAsync("/user/heartbeat")).Part<UserStat>("stat").SoulDust);
        string[] pushes = statusCode == null ? ["""["push",{"payload":{"mercId":"m","type":103}}]"""] : [];
        Assert.Equal(pushes, (await taker.TakeEventsAsync()).Select(frame => ServerJson.Write(frame.Data)));
        Assert.Empty(await giver.TakeEventsAsync());
        // RemoveAll counts the recorded errors and clears them in one step. Only the crash is
        // recorded as an error; a refusal is an ordinary answer.
        Assert.Equal(outcome == "crashed" ? 1 : 0, Errors.RemoveAll(_ => true));
    }

    [Fact]
    public async Task A_named_event_comes_again_at_the_next_heartbeat_unless_it_was_acknowledged()
    {
        var client = await SignInAsync();
        Server.Run(call =>
        {
            call.SendEvent(client.PlayerId, "seen", new { });
            call.SendEvent(client.PlayerId, "missed", new { });
        });
        var events = await client.TakeEventsAsync();

        // The id to acknowledge comes with the event as its second argument. Only "seen" is
        // acknowledged; the two heartbeats together must bring "missed" exactly once more.
        await client.RequestAsync("/user/ack", new { _msg_id_ = (string?)events[0].Arguments[1]["_msg_id_"] });
        await client.RequestAsync("/user/heartbeat");
        await client.RequestAsync("/user/heartbeat");

        Assert.Equal(events[1].Data, Assert.Single(await client.TakeEventsAsync()).Data);
    }

    [Fact]
    public async Task Scheduled_work_runs_when_the_servers_clock_reaches_it()
    {
        var client = await SignInAsync();
        // The work gets a call of its own when it runs and looks the player up by id then, instead
        // of keeping the player from now.
        Server.Run(call => call.Schedule(TimeSpan.FromMinutes(2), later => later.GetPlayer(client.PlayerId).Grant(ItemKeys.SoulDust)));

        Clock.Advance(TimeSpan.FromMinutes(1));
        Assert.Equal(0, WithPlayer(client, player => player.Stat.SoulDust));
        // Reaches the two minutes exactly, which must already be enough.
        Clock.Advance(TimeSpan.FromMinutes(1));
        Assert.Equal(1, WithPlayer(client, player => player.Stat.SoulDust));
    }

    [Fact]
    public async Task The_envelopes_inventory_leaves_out_what_the_client_adds_from_the_drops()
    {
        var client = await SignInAsync();
        var held = WithPlayer(client, player => (Oil: player.Balance("item_lamp_oil"), Keys: player.Balance(ItemKeys.PodKeys)));
        Server.Routes.Replace("/test/claim", (PlayerCall call) =>
            call.ClientWillAdd([.. call.Player.Grant("item_lamp_oil", 3), .. call.Player.Grant(ItemKeys.PodKeys, 2)]));

        var items = (await client.RequestAsync("/test/claim")).Part<Inventory>("inventory").Recipes.ToDictionary(item => item.ID, item => item.Quantity);

        // Both grants are announced to ClientWillAdd, yet only the oil is shown without its 3 new
        // pieces. The keys already include the 2 granted.
        Assert.Equal((held.Oil, held.Keys + 2), (items["item_lamp_oil"], items[ItemKeys.PodKeys]));
    }

    /// <summary>
    /// Installs the route before signing in and uses the default name, so calling it again after a
    /// restart leads to the same player.
    /// </summary>
    private Task<TestClient> SignInBuyerAsync()
    {
        Server.Routes.Replace(Buy, (PlayerCall call, int price) =>
        {
            // Paid before the balance is read, so the answer already includes this purchase.
            call.Player.Pay(ItemKeys.Soft, price);
            return call.Player.Balance(ItemKeys.Soft);
        });
        return SignInAsync();
    }
}
