namespace Brask.Server;

/// <summary>A player's open levels of the campaign and the timed dungeons.</summary>
public sealed class CampaignProgress(Player player)
{
    public List<Campaign> Campaigns => player.State<OpenCampaigns>();

    /// <returns>Null for a level that is not open.</returns>
    public CampaignLevel? Find(ChapterLevelData level) => FindCampaign(level)?.ActiveLevelMap.GetValueOrDefault(level.ID);

    /// <summary>Opens the level, and with it its chapter at that difficulty.</summary>
    public Campaign Open(ChapterLevelData level)
    {
        if (FindCampaign(level) is not { } campaign)
            Campaigns.Add(campaign = new() { CId = CampaignIds.For(level), d_id = level.DungeonID });
        campaign.ActiveLevelMap.TryAdd(level.ID, CreateRecord(level));
        return campaign;
    }

    /// <returns>The campaigns of the levels that follow.</returns>
    public List<Campaign> OpenNext(ChapterLevelData level) =>
        [.. level.NextLevelID.Select(player.Call.Tables.ChapterLevels.FindByPK).OfType<ChapterLevelData>().Select(Open)];

    /// <summary>For prepared players: counts the level as won without granting anything.</summary>
    public void MarkWon(ChapterLevelData level, int stars = GameStatsData.MAX_STAR_OBJECTIVES)
    {
        var record = Open(level).ActiveLevelMap[level.ID];
        record.HasBeenPlayed = true;
        foreach (var objective in level.StarObjectives.Take(stars))
            record.Stars[objective.Key] = true;
        OpenNext(level);
    }

    internal static CampaignLevel CreateRecord(ChapterLevelData level) =>
        new() { Lid = level.ID, Stars = level.StarObjectives.DistinctBy(objective => objective.Key).ToDictionary(objective => objective.Key, _ => false) };

    private Campaign? FindCampaign(ChapterLevelData level) => Campaigns.Find(campaign => campaign.CId == CampaignIds.For(level));

    private sealed class OpenCampaigns : List<Campaign>;
}
