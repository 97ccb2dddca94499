/*
 * Checks that RequestQueue runs every request and shares the server's time fairly among players,
 * where null stands for someone who isn't signed in. Most tests hold the queue up with one request
 * that waits for an event, line up others behind it and then set the event, so that all of them
 * compete from the same moment. The actions write to plain lists and counters without a lock,
 * which works only because the queue runs one action at a time.
 */
namespace Brask.Server.Tests;

public class RequestQueueTests
{
    /// <summary>A single one that is lost would hold up all others for ever.</summary>
    [Fact]
    public async Task Requests_that_come_all_at_once_are_all_run()
    {
        var queue = new RequestQueue();
        for (int player = 0; player < 20_000; player++)
        {
            string id = $"{player}";
            int count = 0;
            // Four tasks send 20 requests each at the same time. The counter has no lock, so a
            // total below 80 would show a lost request as well as two that ran at once.
            var requests = Enumerable.Range(0, 4).Select(_ => Task.Run(() => Task.WhenAll(Enumerable.Range(0, 20).Select(_ => queue.Run(id, () => count++)))));
            // A lost request would otherwise let the test hang instead of fail.
            await Task.WhenAll(requests).WaitAsync(TimeSpan.FromSeconds(30));
            Assert.Equal(80, count);
        }
    }

    [Fact]
    public async Task What_follows_a_players_request_holds_up_nobody()
    {
        var queue = new RequestQueue();
        using ManualResetEventSlim isAwaited = new(), isAnswered = new();
        var busy = GoOnAsync(queue.Run("busy", isAwaited.Wait));
        var friend = queue.Run("friend", () => { });
        isAwaited.Set();

        // The event that frees the first caller is set only after this, so the friend's request
        // has to finish while that caller still blocks.
        Assert.Same(friend, await Task.WhenAny(friend, Task.Delay(TimeSpan.FromSeconds(10))));
        isAnswered.Set();
        await busy;

        async Task GoOnAsync(Task request)
        {
            // What follows may run directly on the thread that completes the request, and there it
            // blocks. The queue must therefore not depend on that thread to go on.
            await request.ConfigureAwait(false);
            isAnswered.Wait();
        }
    }

    [Fact]
    public async Task Of_those_who_are_not_signed_in_whoever_sends_much_waits_for_the_others()
    {
        var queue = new RequestQueue();
        using ManualResetEventSlim isFree = new();
        List<string> order = [];
        var busy = queue.Run("player", isFree.Wait);
        // All share the sender null. The short request is added last, yet its small length has to
        // bring it ahead of all the long ones.
        Task[] requests =
        [
            .. Enumerable.Range(0, 20).Select(_ => queue.Run(null, () => order.Add("long"), length: 60_000)),
            queue.Run(null, () => order.Add("short"), length: 300),
        ];
        isFree.Set();
        await Task.WhenAll([busy, .. requests]);

        Assert.Equal("short", order[0]);
    }

    /// <summary>Whoever has played alone until then has used more of the server's time than all the others.</summary>
    [Fact]
    public async Task A_friend_does_not_wait_for_accounts_that_a_stranger_has_collected_since_nor_for_an_older_one_that_asks_for_much()
    {
        var queue = new RequestQueue();
        // The first stranger has used about 300 milliseconds and the friend 20, so the friend
        // comes before him. The 500 accounts below are new and have used nothing, and still must
        // not all go first.
        await Task.WhenAll(Enumerable.Range(0, 6).Select(_ => queue.Run("0 stranger", () => Thread.Sleep(50))));
        await queue.Run("1 friend", () => Thread.Sleep(20));
        using ManualResetEventSlim isFree = new();
        List<string> order = [];
        var busy = queue.Run("2 stranger", isFree.Wait);
        Task[] requests =
        [
            .. Enumerable.Range(0, 500).Select(_ => queue.Run("0 stranger", () => order.Add("stranger"))),
            .. Enumerable.Range(0, 500).Select(i => queue.Run($"2 stranger {i}", () => order.Add("stranger"))),
            queue.Run("1 friend", () => order.Add("friend")),
        ];
        isFree.Set();
        await Task.WhenAll([busy, .. requests]);

        // Of 1001 waiting requests the friend's was added last, and at most five may run before
        // it.
        Assert.InRange(order.IndexOf("friend"), 0, 5);
    }

    /// <summary>Twenty requests, one after the other, open the valley.</summary>
    [Fact]
    public async Task A_friend_who_has_joined_after_a_strangers_accounts_does_not_wait_for_all_of_them()
    {
        const int accounts = 40;
        var queue = new RequestQueue();
        int answered = 0;
        bool isOver = false;
        var strangers = Enumerable.Range(0, accounts).Select(AskWithoutEndAsync).ToList();
        // The friend joins only when the 40 accounts have had more than 1200 answers, so they have
        // a long lead in time used.
        Assert.True(SpinWait.SpinUntil(() => answered > 30 * accounts, TimeSpan.FromSeconds(60)));

        int before = answered;
        for (int i = 0; i < 5; i++)
            await queue.Run("2 friend", () => Thread.Sleep(1));
        int waited = answered - before;
        isOver = true;
        await Task.WhenAll(strangers);

        // The friend's five requests together may wait for 40 answers at most, which is one for
        // each account.
        Assert.InRange(waited, 0, accounts);

        async Task AskWithoutEndAsync(int i)
        {
            while (!Volatile.Read(ref isOver))
            {
                await queue.Run($"1 stranger {i}", () =>
                {
                    Thread.Sleep(1);
                    answered++;
                });
            }
        }
    }

    [Fact]
    public async Task A_friend_who_has_played_alone_does_not_wait_for_all_that_a_strangers_accounts_ask_after_a_silence()
    {
        var queue = new RequestQueue();
        // The friend has used about 200 milliseconds alone, and the strangers' accounts start with
        // nothing.
        for (int i = 0; i < 5; i++)
            await queue.Run("2 friend", () => Thread.Sleep(40));
        await queue.Run("2 friend", () => { });
        using ManualResetEventSlim isFree = new();
        List<string> order = [];
        var busy = queue.Run("0 busy", isFree.Wait);
        Task[] requests =
        [
            .. Enumerable.Range(0, 200).Select(i => queue.Run($"1 stranger {i % 20}", () =>
            {
                Thread.Sleep(5);
                order.Add("stranger");
            })),
            queue.Run("2 friend", () => order.Add("friend")),
        ];
        isFree.Set();
        await Task.WhenAll([busy, .. requests]);

        // The 20 accounts ask for ten requests each. The friend's, added last, may wait for half
        // of the 200 but not for all.
        Assert.InRange(order.IndexOf("friend"), 0, 100);
    }

    /// <summary>A stranger's requests hold megabytes each, and he sends the next ones while the dropped ones would still wait.</summary>
    [Fact]
    public async Task A_dropped_request_holds_nothing_while_others_run()
    {
        var queue = new RequestQueue();
        using ManualResetEventSlim isFree = new();
        using var cut = new CancellationTokenSource();
        var busy = queue.Run("player", isFree.Wait);
        var (dropped, body) = Send();
        var next = queue.Run("player", () => { });

        await cut.CancelAsync();
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => dropped);
        GC.Collect();
        // The busy request still blocks the queue, so the dropped one hasn't been reached yet. Its
        // action and the array in it must be free all the same.
        Assert.False(body.IsAlive);
        isFree.Set();
        await Task.WhenAll(busy, next).WaitAsync(TimeSpan.FromSeconds(10));

        (Task, WeakReference) Send()
        {
            // The array is made in a method of its own, so that after the return only the queued
            // action can keep it alive and no variable of the test does.
            byte[] sent = new byte[1000];
            return (queue.Run("player", () => Assert.Fail($"{sent.Length}"), cut.Token), new(sent));
        }
    }
}
