namespace Brask.Server;

/// <summary>The summaries of all players, as they were committed last.</summary>
internal sealed class PlayerDirectory
{
    // Ids count upwards, so this is the order in which the players were made.
    private readonly SortedDictionary<string, PlayerSummary> summaries = new(StringComparer.Ordinal);

    public IEnumerable<PlayerSummary> All => summaries.Values;

    public void Load(DocumentStore store)
    {
        foreach (string id in store.Keys<User>())
        {
            if (PlayerSummary.Find(store, id) is { } summary)
                Put(summary);
        }
    }

    public PlayerSummary? Find(string id) => summaries.GetValueOrDefault(id);

    public void Put(PlayerSummary summary) => summaries[summary.Id] = summary;
}
