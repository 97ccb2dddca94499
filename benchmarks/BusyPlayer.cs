/*
 * Plays one returning player against a running server, to put load on it and time its answers.
 * PlayAsync repeats rounds of signing in, searching, fighting and chatting until it is cancelled,
 * and signs in anew when a round fails. TimeAsync files each answer's time under its kind, and
 * TakeTimes merges and empties the notes of several players. The notes have no lock, so TakeTimes
 * belongs between the runs, not beside them.
 */
using System.Diagnostics;
using Newtonsoft.Json.Linq;

namespace Brask.Benchmarks;

/// <summary>A veteran who signs in again and again, searches for castles, fights short battles and chats, and notes how long each of it takes.</summary>
internal sealed class BusyPlayer(string address, string secret) : IDisposable
{
    // Longer than the first level needs at the least.
    private static readonly TimeSpan battleTime = TimeSpan.FromSeconds(4);
    /// <summary>
    /// Built once and shared by all players, so that making 5000 commands doesn't add to the load
    /// of each round. Tick 10 has x 70 and y 30.
    /// </summary>
    private static readonly object replay = new { serializedCommands = Enumerable.Range(0, 5000).Select(tick => new { tick, x = tick * 7, y = tick * 3 }) };

    private readonly Dictionary<string, List<double>> milliseconds = [];
    private readonly List<string> failures = [];
    private SocketClient? client;
    private JToken? party, channel;
    /// <summary>
    /// Set after the first accepted party, so that later arrivals don't hand it in again.
    /// </summary>
    private bool isSearching;

    /// <summary>Signs in and joins the chat. The first time comes before anybody else makes new players.</summary>
    public async Task ArriveAsync(CancellationToken cancel)
    {
        // Each arrival opens a new connection, so the one before is closed first.
        client?.Dispose();
        client = await TimeAsync("sign-in", SignInAsync);
        // Asked for once and kept, since every battle and the search need the same party.
        party ??= (await client.RequestAsync("/user-parties/get", new { }, cancel)).SelectTokens("$..mercenaries").First();
        await client.JoinAsync(SocketClient.ChatNamespace, cancel);
        // The chat has its own sign-in: the token from the main connection must be accepted there
        // before a channel can be joined.
        var token = (await client.RequestAsync("/chat/MessagingToken", new { }, cancel))["token"];
        await client.ChatAsync("POST/user/AuthUser", new { token }, cancel);
        channel = (await client.ChatAsync("POST/user/JoinRandomGlobalChannel", new { }, cancel))["channelId"];
        if (!isSearching)
            await client.RequestAsync("/siege/set-party-and-get-opponent", new { party, attackTalents = Array.Empty<string>() }, cancel);
        isSearching = true;

        // Connecting and signing in are timed as one, as a player waits for both.
        async Task<SocketClient> SignInAsync()
        {
            var connected = await SocketClient.ConnectAsync(address, session: null, cancel);
            await connected.SignInAsync(secret, cancel);
            return connected;
        }
    }

    /// <summary>Plays until it is cancelled. A player whose connection breaks comes back.</summary>
    public async Task PlayAsync(CancellationToken cancel)
    {
        while (!cancel.IsCancellationRequested)
        {
            try
            {
                // A cancellation within the round ends the play quietly. Any other exception, also
                // a cancellation that the caller didn't ask for, is noted as a failure.
                await PlayRoundAsync(cancel);
            }
            catch (OperationCanceledException) when (cancel.IsCancellationRequested)
            {
                return;
            }
            catch (Exception failure)
            {
                failures.Add(failure.Message);
                await TryAsync(() => ArriveAsync(cancel));
            }
        }
    }

    public void Dispose() => client?.Dispose();

    /// <returns>For each kind of request since the last call the mean, the 99th percentile and the longest time, and what went wrong.</returns>
    public static string TakeTimes(BusyPlayer[] players)
    {
        var kinds = players.SelectMany(player => player.milliseconds).GroupBy(entry => entry.Key, entry => entry.Value).Select(kind =>
        {
            // Sorted, since the 99th percentile and the longest are read by place: of 250 times
            // these are indices 247 and 249.
            double[] times = [.. kind.SelectMany(times => times).Order()];
            return $"{kind.Key} {times.Average():F0} ms, p99 {times[times.Length * 99 / 100]:F0}, longest {times[^1]:F0} ({times.Length})";
        });
        string[] failures = [.. players.SelectMany(player => player.failures)];
        string taken = $"{string.Join("   ", kinds)}   {failures.Length} failures {string.Join(" | ", failures.Distinct().Take(5))}";
        foreach (var player in players)
        {
            player.milliseconds.Clear();
            player.failures.Clear();
        }
        return taken;
    }

    private static async Task TryAsync(Func<Task> action)
    {
        try
        {
            await action();
        }
        catch (Exception)
        {
            // Keeps a player from trying again without pause while the server can't be reached.
            // The exception isn't noted; PlayAsync simply goes on to its next round.
            await Task.Delay(1000);
        }
    }

    private async Task PlayRoundAsync(CancellationToken cancel)
    {
        await ArriveAsync(cancel);
        await TimeAsync("search", () => client!.RequestAsync("/siege/get-next-opponent", new { }, cancel));
        var level = new { chapter = "tutorial", difficulty = "normal", level = 1 };
        var battle = await TimeAsync("start", () => client!.RequestAsync("/battle/start", new { battleType = "CAMPAIGN", payload = new { party, level } }, cancel));
        // Waits outside TimeAsync, so the battle's length isn't in any of the times.
        await Task.Delay(battleTime, cancel);
        // The id comes from the answer to the start, so a result can only follow its own battle.
        var result = new { battleId = battle["battleId"], result = 1, replayData = replay };
        await TimeAsync("result", () => client!.RequestAsync("/battle/complete", new { battleType = "CAMPAIGN", payload = result }, cancel));
        await TimeAsync("chat", () => client!.ChatAsync("POST/user/PostMessage", new { channelId = channel, message = "Still here?" }, cancel));
    }

    private async Task<T> TimeAsync<T>(string kind, Func<Task<T>> request)
    {
        // A request that throws never reaches the list, so the times are those of answered
        // requests only.
        long start = Stopwatch.GetTimestamp();
        var answer = await request();
        if (!milliseconds.TryGetValue(kind, out var times))
            milliseconds[kind] = times = [];
        times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        return answer;
    }
}
