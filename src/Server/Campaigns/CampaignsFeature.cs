/*
 * Lists the player's campaigns and the timed dungeons, and handles raids, which grant a level's
 * win several times without a battle. CampaignProgress holds the open levels: sign-in opens those
 * that no other leads to, and a win opens the next. BeforeRequest clears the played marks of
 * dungeons whose season has changed, so that the handlers work with the current ones.
 */
namespace Brask.Server;

/// <summary>The player's campaigns, raids, and the calendar of the timed dungeons.</summary>
public sealed class CampaignsFeature : ServerFeature
{
    private const string TutorialChapter = "tutorial";

    public override void MapRoutes(Routes routes)
    {
        routes.Add("/campaign/getCampaigns", (PlayerCall call) => new GetCampaignsResponse { Campaigns = new CampaignProgress(call.Player).Campaigns }, storeAnswer: false);
        routes.Add("/battle/Raid", Raid);
        routes.Add("/timed-dungeon/GetTimedDungeons", (PlayerCall call) => Describe(SeasonCalendar.Running(call, SeasonCalendar.Dungeon)), storeAnswer: false);
        routes.Add("/timed-dungeon/GetUpcomingTimedDungeons", (PlayerCall call) => Describe(SeasonCalendar.Latest(call, SeasonCalendar.Dungeon, offset: 1)));
    }

    public override void SetUpPlayer(Player player, PlayerPreset preset)
    {
        var progress = new CampaignProgress(player);
        var levels = GetLevels(player.Call);
        if (preset == PlayerPreset.AfterTutorial)
            levels.FindAll(level => level.ChapterID == TutorialChapter).ForEach(level => progress.MarkWon(level));
        // Each level marked as won also opens its followers, so the last ones end up open but not
        // won. Beyond normal difficulty the stars vary with the level's number: level 6 gets one,
        // level 7 two and level 8 three.
        if (preset != PlayerPreset.Veteran)
            return;
        // Some stars are missing and the very last level of each mode is still to win.
        foreach (var level in levels.Where(level => level.NextLevelID.Count > 0))
            progress.MarkWon(level, stars: level.Difficulty == "normal" ? 3 : 1 + (level.Level % 3));
        // MarkWon doesn't count battles, so the number is set here.
        player.State<BattleCounts>().Campaign = 412;
    }

    public override void BeforeRequest(PlayerCall call) => new CampaignProgress(call.Player).ReopenDungeons();

    public override void AddToSetUp(PlayerCall call, SetUpClientResponse setUp) => setUp.Campaigns = new CampaignProgress(call.Player).Campaigns;

    /// <summary>Opens the levels that follow no other, also those that new game data has brought.</summary>
    public override void OnSignIn(Player player)
    {
        // Open leaves existing records alone, so signing in again loses no stars.
        var levels = GetLevels(player.Call);
        var progress = new CampaignProgress(player);
        foreach (var first in levels.ExceptBy(levels.SelectMany(level => level.NextLevelID), level => level.ID))
            progress.Open(first);
    }

    /// <summary>
    /// The tower's levels are in the same table, and would otherwise be opened as campaigns.
    /// </summary>
    private static List<ChapterLevelData> GetLevels(ServerCall call) => call.Tables.ChapterLevels.Items.FindAll(level => level.GameMode != TowerRun.GameMode);

    private static RaidResponse Raid(PlayerCall call, RaidPayload payload)
    {
        var (player, times) = (call.Player, payload.Iteration);
        // With the mode fixed, a timed dungeon's level is not found and can't be raided.
        var level = LevelRules.GetLevel(call, "campaign", payload.Level);
        var record = new CampaignProgress(player).Find(level);
        Refusal.Unless(!level.NoRaid && record?.HasAllStars() == true, "ID_ERROR_RAID_NEEDS_STARS");
        // A limit of zero still allows a single raid: Math.Max(1, 0) is 1, so one is accepted and
        // two are refused.
        if (times < 1 || times > Math.Max(1, level.RaidLimit))
            throw Refusal.BadRequest();
        var rules = new LevelRules(player, level);
        rules.PayEntry(times);
        player.Pay(level.RaidCost, times);
        // Each round rolls anew, so three raids can bring three different heroes. First-win
        // rewards and stars are left out, since those come from LevelRules.Complete.
        List<ProductDrop> rewards = [.. Enumerable.Range(0, times).SelectMany(_ => rules.GrantWin().Concat(player.GrantBoosted(level.RaidReward)))];
        player.AddXp(level.RewardXp * times);
        rules.Report(won: true, times);
        return new() { Rewards = call.ClientWillAdd(rewards) };
    }

    /// <summary>
    /// Season times are Unix seconds. StartDay is the weekday in UTC, counted from Sunday as 0: a
    /// start at 86400 is Friday, 2 January 1970, and gives 5.
    /// </summary>
    private static GetTimedDungeonsResponse Describe(List<Season> dungeons) => new()
    {
        TimedDungeons = dungeons.ConvertAll(dungeon => new TimedDungeon
        {
            ShortID = dungeon.Id,
            GID = dungeon.RowId,
            StartTime = (int)dungeon.Start,
            EndTime = (int)dungeon.End,
            StartDay = (int)DateTime.UnixEpoch.AddSeconds(dungeon.Start).DayOfWeek,
            Duration = (int)(dungeon.End - dungeon.Start),
            AdjustedStartTime = dungeon.Start,
            AdjustedEndTime = dungeon.End,
        }),
    };
}
