/*
 * Measures how long a sign-in takes while the server has other work. PrepareAsync signs each of
 * the five players in once and forgets those times; ArriveAsync then starts one sign-in after
 * another at a fixed pace, without waiting for the earlier ones. Each attempt, failed or not, puts
 * its time into a shared bag, from which Describe makes the text. Call Describe after ArriveAsync
 * has ended, with at least one attempt in the bag, as an empty one has no average.
 */
using System.Collections.Concurrent;
using System.Diagnostics;

namespace Brask.Benchmarks;

/// <summary>Players who sign in one after the other, however long the others still wait.</summary>
internal sealed class ArrivingFriends
{
    private const int Count = 5;
    private static readonly TimeSpan pause = TimeSpan.FromSeconds(0.25), maxTime = TimeSpan.FromMinutes(1);

    private readonly ConcurrentBag<(double Milliseconds, string? Failure)> signIns = [];
    private readonly string address;
    private readonly string[] secrets;

    private ArrivingFriends(string address, string name) =>
        (this.address, secrets) = (address, [.. Enumerable.Range(0, Count).Select(i => $"{name}{i}".PadRight(64, 'x'))]);

    /// <summary>They have been there before.</summary>
    /// <param name="name">Others are other players.</param>
    public static async Task<ArrivingFriends> PrepareAsync(string address, string name)
    {
        var friends = new ArrivingFriends(address, name);
        foreach (string secret in friends.secrets)
            await friends.SignInAsync(secret);
        friends.signIns.Clear();
        return friends;
    }

    /// <summary>Goes on until it is cancelled, and then waits for those who aren't in yet.</summary>
    public async Task ArriveAsync(CancellationToken cancel)
    {
        List<Task> waiting = [];
        while (!cancel.IsCancellationRequested)
        {
            // The count is read before the task is added, so the players take turns 0 to 4 and
            // then 0 again. Each comes back after about 1.25 s, even if their last attempt still
            // waits.
            waiting.Add(SignInAsync(secrets[waiting.Count % Count]));
            // Not tied to the caller's token, so that a cancellation ends the loop by its
            // condition and WhenAll is still reached.
            await Task.Delay(pause, CancellationToken.None);
        }
        await Task.WhenAll(waiting);
    }

    public string Describe()
    {
        // Sorted, because p90 and longest are read by place: of 20 times, p90 is index 18 and the
        // longest index 19.
        double[] times = [.. signIns.Select(signIn => signIn.Milliseconds).Order()];
        string[] failures = [.. signIns.Select(signIn => signIn.Failure).OfType<string>()];
        return $"sign-in {times.Average():F0} ms, p90 {times[times.Length * 9 / 10]:F0}, longest {times[^1]:F0}, {times.Count(time => time > 2000)} of {times.Length} over 2 s   "
            + $"{failures.Length} failures {string.Join(" | ", failures.Distinct().Take(5))}";
    }

    private async Task SignInAsync(string secret)
    {
        long start = Stopwatch.GetTimestamp();
        string? failure = null;
        using var end = new CancellationTokenSource(maxTime);
        try
        {
            using var client = await SocketClient.ConnectAsync(address, session: null, end.Token);
            await client.SignInAsync(secret, end.Token);
        }
        catch (Exception exception)
        {
            failure = exception.Message;
        }
        signIns.Add((Stopwatch.GetElapsedTime(start).TotalMilliseconds, failure));
    }
}
