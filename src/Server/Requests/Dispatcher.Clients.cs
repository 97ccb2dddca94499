namespace Brask.Server;

// Whose turn it is, and how much each client may send.
internal sealed partial class Dispatcher
{
    /// <summary>In characters: more than most battles' results have. Reading them takes a few milliseconds.</summary>
    private const int MaxQuickLength = 1 << 19;

    /// <summary>Everybody waits while a request runs, and reading megabytes takes longer than most. So the longest have a queue of their own for it.</summary>
    private readonly RequestQueue reading = new();
    private readonly RequestQueue running = new();

    public ClientMemory ClientMemory { get; }
    public KnownClients KnownClients { get; } = new();

    /// <summary>Runs a request when its turn comes. Until then it isn't read, since as a tree of tokens it takes fifty times its length.</summary>
    /// <param name="message">As it was sent.</param>
    /// <param name="run">Takes the request from where it is read. What is wrong with it is thrown there.</param>
    /// <exception cref="OperationCanceledException">The client was cut before.</exception>
    public async Task QueueAsync<T>(ClientMemory.Share client, string message, Lazy<T> request, Action run)
    {
        if (message.Length > MaxQuickLength)
            await reading.Run(client.PlayerId, () => _ = request.Value, client.CutOff).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        string? sender = client.PlayerId ?? KnownClients.FindSender(message);
        if (sender == null)
            await running.Run(null, RunUnlessKnown, client.CutOff, message.Length);
        if (sender != null)
            await running.Run(sender, run, client.CutOff);

        // Another request may have told meanwhile who he is. With thousands of them he would hold up all others who aren't known.
        void RunUnlessKnown()
        {
            sender = KnownClients.FindSender(message);
            if (sender == null)
                run();
        }
    }

    /// <summary>Only who is signed in brings a replay. He then waits for his own turn, also with his first request over this connection.</summary>
    /// <returns>The longest body or socket message for this path.</returns>
    public int FindMaxBytes(string path, string? sessionToken, ClientMemory.Share client)
    {
        if (Routes.Find(path) is not { BringsReplay: true } || FindPlayer(sessionToken) is not { } playerId)
            return Options.MaxRequestBytes;
        client.PlayerId = playerId;
        return Options.MaxReplayBytes;
    }

    /// <summary>Asks the database only for a token that isn't known: whoever asks waits outside the queue, and all requests with him.</summary>
    private string? FindPlayer(string? sessionToken) => string.IsNullOrEmpty(sessionToken)
        ? null
        : KnownClients.Find(TokenPurpose.Session, sessionToken) ?? Run(call => call.Tokens.FindSubject(TokenPurpose.Session, sessionToken));
}
