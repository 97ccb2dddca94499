using System.Threading.RateLimiting;

namespace Brask.Server;

/// <summary>What a handler works with: the time, the content, the stored state and all players, inside one transaction.</summary>
public partial class ServerCall
{
    internal ServerCall(Transaction transaction) => Transaction = transaction;

    /// <summary>UTC. It stands still during the call and never goes back.</summary>
    public DateTime Now => Transaction.Now;

    /// <summary>Seconds since 1970-01-01 UTC, as most records hold their times.</summary>
    public double NowSeconds => (Now - DateTime.UnixEpoch).TotalSeconds;

    public DocumentStore Store => Transaction.Store;
    public TokenStore Tokens => Transaction.Tokens;
    public ServerContent Content => Transaction.Dispatcher.Content;
    public GamedataWrapper Tables => Content.Tables;

    /// <summary>For drops, odds and ids; tests seed it. Never for tokens.</summary>
    public Random Random => Transaction.Dispatcher.Random;

    /// <summary>The base address at which clients reach the server, without a trailing slash.</summary>
    public string Address => Transaction.Dispatcher.Address;

    internal Transaction Transaction { get; }
    internal string Language => Transaction.Dispatcher.Options.Language;
    internal SlowLanes SlowLanes => Transaction.Dispatcher.SlowLanes;
    internal bool IsPublic => Transaction.Dispatcher.Options.IsPublic;
    internal PlayerPreset NewPlayers => Transaction.Dispatcher.Options.NewPlayers;
    internal IReadOnlyList<ServerFeature> Features => Transaction.Dispatcher.Features;

    /// <returns>The stored time, but at most this far ahead.</returns>
    public DateTime Limit(DateTime stored, TimeSpan ahead = default) => stored > Now + ahead ? Now + ahead : stored;

    /// <inheritdoc cref="Limit(DateTime, TimeSpan)"/>
    public double Limit(double storedSeconds, TimeSpan ahead = default) => Math.Min(storedSeconds, NowSeconds + ahead.TotalSeconds);

    public string? Header(string name) => RequestTexts.Check(Transaction.Request?.Headers.GetValueOrDefault(name));

    /// <summary>A new id for a player, hero, battle or message. It stays unique when a seeded server is restarted.</summary>
    public string NewId() => $"{++Store.Shared<IdCounter>().Last:x8}{Random.NextInt64():x16}";

    public Player? FindPlayer(string? id)
    {
        if (id == null || Store.Find<User>(id) == null)
            return null;
        if (!Transaction.Players.TryGetValue(id, out var player))
            Transaction.Players[id] = player = new(this, id);
        return player;
    }

    /// <exception cref="Refusal">There is no such player.</exception>
    public Player GetPlayer(string id) => FindPlayer(id) ?? throw new Refusal("ID_USER_NOT_FOUND", Refusal.NotFoundCode);

    /// <summary>Real and made-up players, oldest first. One whose records are damaged is left out, or nobody could search.</summary>
    public IEnumerable<PlayerSummary> Summaries() => Transaction.Dispatcher.Players.All.Select(summary => FindChanged(summary.Id) ?? summary);

    /// <returns>Null for nobody, and for a player whose records are damaged.</returns>
    public PlayerSummary? FindSummary(string id) => FindChanged(id) ?? Transaction.Dispatcher.Players.Find(id);

    /// <summary>All clans but damaged ones.</summary>
    internal IEnumerable<ClanSummary> ClanSummaries()
    {
        // This transaction may have changed, founded or ended some.
        var loaded = Store.LoadedKeys<Guild>();
        return Transaction.Dispatcher.Clans.All.Where(clan => !loaded.Contains(clan.Id)).Concat(loaded.Select(id => Clan.Summarize(Store, id)).OfType<ClanSummary>());
    }

    /// <summary>
    /// Runs work that takes long, such as hashing, without making other requests wait. The handler is left for it and starts anew,
    /// so nothing before this may outlive a refusal.
    /// </summary>
    /// <param name="prepare">
    /// Reads and draws what the work needs. Only the first run of the handler calls it: the next one would draw other random numbers,
    /// and meet what others have changed meanwhile.
    /// </param>
    /// <param name="work">Uses nothing but its argument, or other requests would change it meanwhile.</param>
    internal TResult RunSlowly<TInput, TResult>(ConcurrencyLimiter lane, Func<TInput> prepare, Func<TInput, TResult> work) where TResult : notnull
    {
        if (Transaction.Request is { SlowResults: var results } && Transaction.SlowResultsTaken < results.Count)
            return (TResult)results[Transaction.SlowResultsTaken++];
        var input = prepare();
        return Transaction.Request == null ? work(input) : throw new SlowWork(Transaction.Caller?.Id ?? "", lane, () => work(input));
    }

    /// <summary>To be called before a request makes a new player.</summary>
    /// <exception cref="Refusal">There are too many new ones just now.</exception>
    internal void AdmitNewPlayer() => Transaction.Dispatcher.NewPlayers?.Admit();

    /// <summary>Writes a line for the host. What a client sent can't begin another one.</summary>
    public void Log(string message) => Transaction.Dispatcher.Options.Log?.Invoke(Names.OnOneLine(message));

    /// <returns>Null for a player whom this transaction hasn't read, and so hasn't changed.</returns>
    private PlayerSummary? FindChanged(string id) => Transaction.Players.TryGetValue(id, out var player) ? PlayerSummary.Of(player) : null;

    private sealed class IdCounter
    {
        public long Last { get; set; }
    }
}
