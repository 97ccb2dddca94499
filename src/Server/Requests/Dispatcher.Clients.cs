using System.Collections.Concurrent;

namespace Brask.Server;

// Whose turn it is, and how much each client may send.
internal sealed partial class Dispatcher
{
    private const int MaxSignedIn = 10_000;

    /// <summary>In characters: more than most battles' results have. Reading them takes a few milliseconds.</summary>
    private const int MaxQuickLength = 1 << 19;

    /// <summary>Everybody waits while a request runs, and reading megabytes takes longer than most. So the longest have a queue of their own for it.</summary>
    private readonly RequestQueue reading = new();
    private readonly RequestQueue running = new();

    /// <summary>Players by the tokens of their sessions.</summary>
    private readonly ConcurrentDictionary<string, string> signedIn = [];

    public ClientMemory ClientMemory { get; }

    /// <summary>Runs a request when its turn comes. Until then it isn't read, since as a tree of tokens it takes fifty times its length.</summary>
    /// <param name="length">In characters.</param>
    /// <param name="run">Takes the request from where it is read. What is wrong with it is thrown there.</param>
    /// <exception cref="OperationCanceledException">The client was cut before.</exception>
    public async Task QueueAsync<T>(ClientMemory.Share client, int length, Lazy<T> request, Action run)
    {
        if (length > MaxQuickLength)
            await reading.Run(client.PlayerId, () => _ = request.Value, client.CutOff).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        await running.Run(client.PlayerId, run, client.CutOff);
    }

    /// <summary>Only who is signed in brings a replay. He then waits for his own turn, also with his first request over this connection.</summary>
    /// <returns>The longest body or socket message for this path.</returns>
    public int FindMaxBytes(string path, string? sessionToken, ClientMemory.Share client)
    {
        if (Routes.Find(path) is not { BringsReplay: true } || Run(call => call.Tokens.FindSubject(TokenPurpose.Session, sessionToken)) is not { } playerId)
            return Options.MaxRequestBytes;
        client.PlayerId = playerId;
        return Options.MaxReplayBytes;
    }

    /// <returns>The player's id; null for a token that hasn't been used yet.</returns>
    public string? FindSignedIn(string? sessionToken) => sessionToken == null ? null : signedIn.GetValueOrDefault(sessionToken);

    private void RememberSignedIn(string sessionToken, Player player)
    {
        if (signedIn.Count >= MaxSignedIn)
            signedIn.Clear();
        signedIn[sessionToken] = player.Id;
    }
}
