namespace Brask.Server;

/// <summary>What all calls and players inside one database transaction share.</summary>
internal sealed class Transaction(Dispatcher dispatcher, Database database, DateTime now, Request? request)
{
    public Dispatcher Dispatcher => dispatcher;
    public DateTime Now => now;
    public Request? Request => request;
    public DocumentStore Store { get; } = new(database, dispatcher.ReportDamage);
    public TokenStore Tokens { get; } = new(database, dispatcher.KnownClients, now);
    public Dictionary<string, Player> Players { get; } = [];
    public Answer Answer { get; } = new();

    /// <summary>How many of the request's slow results the handler has taken.</summary>
    public int SlowResultsTaken { get; set; }

    /// <summary>The player whose records go into the envelope.</summary>
    public Player? Caller { get; set; }

    /// <summary>Pushes and the like. They run after the commit and the answer, and never after a refusal.</summary>
    public List<Action> AfterCommit { get; } = [];

    public void Save()
    {
        Store.Save();
        if (Store.HasChanges)
        {
            Store.Put("", new LastChange(Now, (Store.FindWhole<LastChange>("")?.Number ?? 0) + 1));
            Store.Save<LastChange>("");
        }
        foreach (var player in Players.Values.Where(player => player.HasStaleSummaries).ToList())
        {
            player.UpdateSummaries();
            Store.Save<UserStat>(player.Id);
        }
        if (Caller is { Id: var id })
            Answer.Parts |= GetChanges(id) | Dispatcher.UnsentChanges.GetValueOrDefault(id);
        var summaries = Players.Values.Where(player => GetChanges(player.Id) != 0 || Store.WasChanged<Castle>(player.Id)).Select(PlayerSummary.Of).ToList();
        AfterCommit.Add(() => summaries.ForEach(Dispatcher.Players.Put));
        var clans = Clan.FindChanged(Store).ConvertAll(id => (Id: id, Summary: Clan.Summarize(Store, id)));
        AfterCommit.Add(() => clans.ForEach(clan => Dispatcher.Clans.Put(clan.Id, clan.Summary)));
        var others = Players.Values.Where(player => player != Caller && GetChanges(player.Id) != 0 && !player.IsMadeUp).ToList();
        AfterCommit.Add(() => RememberForNextAnswer(others));
    }

    private EnvelopeParts GetChanges(string playerId) =>
        (Store.WasChanged<User>(playerId) ? EnvelopeParts.User : 0)
        | (Store.WasChanged<UserStat>(playerId) ? EnvelopeParts.Stat : 0)
        | (Store.WasChanged<Inventory>(playerId) ? EnvelopeParts.Inventory : 0);

    /// <summary>Nothing else tells a player what others have done to him, such as besieging his castle.</summary>
    private void RememberForNextAnswer(List<Player> changed)
    {
        if (Caller != null)
            Dispatcher.UnsentChanges.Remove(Caller.Id);
        foreach (var player in changed)
            Dispatcher.UnsentChanges[player.Id] = Dispatcher.UnsentChanges.GetValueOrDefault(player.Id) | GetChanges(player.Id);
    }
}
