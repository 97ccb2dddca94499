namespace Brask.Server;

/// <summary>What all calls and players inside one database transaction share.</summary>
internal sealed class Transaction(Dispatcher dispatcher, Database database, DateTime now, Request? request)
{
    public Dispatcher Dispatcher => dispatcher;
    public DateTime Now => now;
    public Request? Request => request;
    public DocumentStore Store { get; } = new(database);
    public TokenStore Tokens { get; } = new(database, now);
    public Dictionary<string, Player> Players { get; } = [];
    public Answer Answer { get; } = new();

    /// <summary>The player whose records go into the envelope.</summary>
    public Player? Caller { get; set; }

    /// <summary>Pushes and the like. They run after the commit and the answer, and never after a refusal.</summary>
    public List<Action> AfterCommit { get; } = [];

    public void Save()
    {
        Store.Save();
        foreach (var player in Players.Values.Where(player => player.HasStaleSummaries).ToList())
        {
            player.UpdateSummaries();
            Store.Save<UserStat>(player.Id);
        }
        if (Caller is { Id: var id })
        {
            Answer.Parts |= (Store.WasChanged<User>(id) ? EnvelopeParts.User : 0)
                | (Store.WasChanged<UserStat>(id) ? EnvelopeParts.Stat : 0)
                | (Store.WasChanged<Inventory>(id) ? EnvelopeParts.Inventory : 0);
        }
    }
}
