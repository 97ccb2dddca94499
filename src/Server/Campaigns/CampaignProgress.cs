namespace Brask.Server;

/// <summary>A player's open levels of the campaign and the timed dungeons.</summary>
public sealed class CampaignProgress(Player player)
{
    public List<Campaign> Campaigns => player.State<OpenCampaigns>();

    /// <summary>Lets a dungeon's levels be played again in each of its seasons. Their stars stay.</summary>
    public void ReopenDungeons()
    {
        var played = player.State<DungeonSeasons>();
        foreach (var season in SeasonCalendar.Running(player.Call, SeasonCalendar.Dungeon).Where(season => played.GetValueOrDefault(season.RowId) != season.Id))
        {
            played[season.RowId] = season.Id;
            foreach (var level in player.Call.Tables.ChapterLevels.Items.Where(level => level.ChapterID == season.RowId))
                Find(level)?.HasBeenPlayed = false;
        }
    }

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

    /// <summary>For prepared players: counts the level as won without granting anything. A dungeon's is still to play today.</summary>
    public void MarkWon(ChapterLevelData level, int stars = GameStatsData.MAX_STAR_OBJECTIVES)
    {
        var record = Open(level).ActiveLevelMap[level.ID];
        record.HasBeenPlayed = level.GameMode != CampaignBattles.TimedMode;
        foreach (var objective in level.StarObjectives.Take(stars))
            record.Stars[objective.Key] = true;
        OpenNext(level);
    }

    internal static CampaignLevel CreateRecord(ChapterLevelData level) =>
        new() { Lid = level.ID, Stars = level.StarObjectives.DistinctBy(objective => objective.Key).ToDictionary(objective => objective.Key, _ => false) };

    private Campaign? FindCampaign(ChapterLevelData level) => Campaigns.Find(campaign => campaign.CId == CampaignIds.For(level));

    private sealed class OpenCampaigns : List<Campaign>;

    /// <summary>The season of each dungeon that the records tell of.</summary>
    private sealed class DungeonSeasons : Dictionary<string, string>;
}
