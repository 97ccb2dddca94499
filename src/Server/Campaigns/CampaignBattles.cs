/*
 * Runs the battles of one game mode, the campaign or the timed dungeons, as the constructor is
 * told. Start refuses a level that the player hasn't opened and notes in the OpenBattle what the
 * end of the battle needs; Complete or Abandon reads it from there. Costs and rewards are left to
 * LevelRules, open levels and their records to CampaignProgress.
 */
namespace Brask.Server;

/// <summary>The levels of the campaign or of the timed dungeons.</summary>
internal sealed class CampaignBattles(string gameMode) : IBattleRules
{
    public const string TimedMode = "timedungeon";

    public StartBattleResponsePayload Start(Player player, BattleRequest request, OpenBattle battle)
    {
        var level = LevelRules.GetLevel(player.Call, gameMode, request.Level);
        var progress = new CampaignProgress(player);
        var record = progress.Find(level);
        Refusal.Unless(record != null, "ID_ERROR_LEVEL_NOT_OPEN");
        if (gameMode == TimedMode)
        {
            player.RequireFeature("DailyDungeon");
            // A dungeon season's RowId is the chapter of its levels. The season is kept in the
            // battle so that Complete can tell whether it has ended meanwhile.
            battle.Season = SeasonCalendar.Running(player.Call, SeasonCalendar.Dungeon).Find(dungeon => dungeon.RowId == level.ChapterID);
            Refusal.Unless(battle.Season != null, "ID_ERROR_SEASON_NOT_RUNNING");
            Refusal.Unless(!record.HasBeenPlayed, "ID_CAMPAIGN_ALREADY_COMPLETED_CALLOUT");
        }
        // Entry is paid in here, so the refusals above have to come first.
        var answer = new LevelRules(player, level).Start(request, battle);
        answer.UpdatedCampaign = progress.Open(level);
        return answer;
    }

    public void Abandon(Player player, OpenBattle battle) => LevelRules.Refund(player, battle);

    public CompleteBattleResponsePayload Complete(Player player, OpenBattle battle, BattleReport report, List<ProductDrop> rewards)
    {
        var level = player.Call.Tables.ChapterLevels.FindByPK(battle.LevelId) ?? throw Refusal.NotFound();
        var progress = new CampaignProgress(player);
        var campaign = progress.Open(level);
        var record = campaign.ActiveLevelMap[level.ID];
        // Has to be read before LevelRules.Complete, which sets HasBeenPlayed on a win. In a
        // dungeon a first win is possible once a season, as ReopenDungeons clears the mark.
        bool wasPlayed = record.HasBeenPlayed;
        bool isFirstWin = report.Won && !wasPlayed;
        rewards.AddRange(new LevelRules(player, level).Complete(battle, report, record, isFirstWin));
        // A dungeon that was begun before midnight doesn't take the new day's turn.
        if (battle.Season?.IsRunning(player.Call) == false)
            record.HasBeenPlayed = wasPlayed;
        player.State<BattleCounts>().Campaign++;
        // A loss opens nothing. A level that follows may belong to the same campaign, which
        // Distinct then lists only once.
        var opened = report.Won ? progress.OpenNext(level) : [];
        return new CompleteCampaignResponsePayload { UpdatedCampaigns = [.. opened.Prepend(campaign).Distinct()], FirstTimeComplete = isFirstWin };
    }
}
