namespace Brask.Server;

/// <summary>The summaries of all clans, as they were committed last.</summary>
internal sealed class ClanDirectory
{
    private readonly SortedDictionary<string, ClanSummary> summaries = new(StringComparer.Ordinal);

    /// <summary>The clans at which a player has open requests, by his id.</summary>
    private readonly Dictionary<string, HashSet<string>> asked = [];

    public IEnumerable<ClanSummary> All => summaries.Values;

    public void Load(DocumentStore store)
    {
        foreach (string id in store.All<Guild>().ConvertAll(clan => clan.Id))
            Put(id, Clan.Summarize(store, id));
    }

    public IEnumerable<string> FindAsked(string playerId) => asked.GetValueOrDefault(playerId) ?? [];

    /// <param name="summary">Null for a clan that no longer exists.</param>
    public void Put(string id, ClanSummary? summary)
    {
        if (summaries.Remove(id, out var earlier))
        {
            foreach (string player in earlier.AskedBy)
            {
                if (asked[player].Remove(id) && asked[player].Count == 0)
                    asked.Remove(player);
            }
        }
        if (summary == null)
            return;
        summaries[id] = summary;
        foreach (string player in summary.AskedBy)
            (asked.TryGetValue(player, out var clans) ? clans : asked[player] = []).Add(id);
    }
}
