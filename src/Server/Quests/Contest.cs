using Brask.Client.SocketPush;
using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>One season of a contest. Points are kept for each player; a clan has the sum of its present members'.</summary>
internal sealed class Contest(ServerCall call, Season season)
{
    // At level 40, a visit in which all keys go into hard levels brings 120 points.
    private const int PointsPerVisitAndLevel = 3;

    public Season Season => season;

    public QuestEventInfoData Row { get; } = call.Tables.QuestEventInfo.FindByPK(season.RowId)!;

    public bool IsForClans => Row.EventType == QuestEventInfoData.GUILD;

    public bool HasStarted => season.Start <= call.NowSeconds;

    public Ranking Players => field ??= new(call, season, madeUp => new(MadeUpVisits.SumPoints(madeUp, season, PointsPerVisitAndLevel)), Row.MinimumPoints);

    public static List<Contest> Running(ServerCall call) => SeasonCalendar.Running(call, SeasonCalendar.Contest).ConvertAll(season => new Contest(call, season));

    /// <returns>The latest season of each contest, and the next one of those that have ended.</returns>
    public static List<Contest> Listed(ServerCall call) =>
    [
        .. SeasonCalendar.Latest(call, SeasonCalendar.Contest).Zip(SeasonCalendar.Latest(call, SeasonCalendar.Contest, offset: 1))
            .SelectMany(pair => pair.First.IsRunning(call) ? [pair.First] : new[] { pair.First, pair.Second })
            .Select(season => new Contest(call, season)),
    ];

    /// <returns>What the activity is worth by the best rule that it meets.</returns>
    public int GetPoints(PlayerActivity activity) => activity.Amount * call.Tables.QuestEventSetup.Items
        .Where(setup => setup.EventId == season.RowId)
        .Select(setup => call.Tables.QuestEventHooks.FindByPK(setup.HookID) is { } hook && hook.Type == activity.Type && activity.Matches(hook.Type, JObject.Parse(hook.Condition))
            ? (setup.PointOverride > 0 ? setup.PointOverride : hook.Points)
            : 0)
        .DefaultIfEmpty().Max();

    public void AddPoints(Player player, int points)
    {
        var clan = IsForClans ? Clan.Of(player) : null;
        if (IsForClans && clan == null)
            return;
        Players.SetScore(player, Players.GetPoints(player.Id) + points);
        (clan?.Members ?? [player]).ForEach(SendMilestones);
    }

    /// <returns>The points that count for the player's milestones: his own, or his clan's.</returns>
    public int GetScore(Player player) => IsForClans ? (Clan.Of(player) is { } clan ? GetScore(clan) : 0) : Players.GetPoints(player.Id);

    public int GetScore(Clan clan) => clan.Guild.Users.Keys.Sum(Players.GetPoints);

    /// <returns>0 for a player or clan that is not ranked.</returns>
    public int GetRank(Player player) =>
        (IsForClans ? GetClanStandings().Find(standing => standing.PlayerId == player.Stat.GuildId) : Players.FindStanding(player))?.Rank ?? 0;

    /// <returns>Best first. Each holds a clan's id in place of a player's.</returns>
    public List<Standing> GetClanStandings()
    {
        var ranked = GetClansWithPoints().FindAll(clan => clan.Points >= Row.GuildMinimumPoints);
        return [.. ranked.Select((clan, index) => new Standing(clan.Id, clan.Points, 0, index + 1, (int)Math.Ceiling((index + 1) * 100.0 / ranked.Count)))];
    }

    public List<MilestoneRewardsData> GetMilestonesUpTo(int points) =>
        call.Tables.QuestEventMilestones.FindMultipleByPK(season.RowId).FindAll(milestone => milestone.MilestonePoints <= points);

    /// <summary>Sends a gift for each milestone that the player or his clan has reached. Changing the clan brings none twice.</summary>
    public void SendMilestones(Player player)
    {
        if (player.IsMadeUp)
            return;
        var sent = call.Store.GetOrAdd<SentMilestones>($"{player.Id}/{season.Id}");
        var reached = GetMilestonesUpTo(GetScore(player)).FindAll(milestone => sent.Add(milestone.EventID));
        if (reached.Count == 0)
            return;
        reached.ForEach(milestone => SendGift(player, milestone));
        var milestonesInfo = reached.ConvertAll(milestone => new { eventId = season.Id, milestoneId = milestone.EventID });
        call.Push(player.Id, SocketPushMessageType.PushContestEventUpdate, new { updateType = "MILESTONE_REACHED", milestonesInfo });
    }

    /// <summary>Mails the ranked rewards. Those of a clan go to each member who has earned the contest's minimum.</summary>
    public void Pay()
    {
        var bands = call.Tables.QuestEventPayouts.FindMultipleByPK(season.RowId);
        if (!IsForClans)
        {
            Players.Pay(Row.NameLocId, "ID_MAIL_CONTEST_RESULT", standing => standing.GetPayout(bands));
            return;
        }
        GetClansWithPoints().SelectMany(clan => Clan.Get(call, clan.Id).Members).ToList().ForEach(SendMilestones);
        foreach (var standing in GetClanStandings())
        {
            var payload = new GiftMessagePayload { Season = season.Id, GuildRank = standing.Rank, MsgArgs = [$"ORD_{standing.Rank}", Row.NameLocId] };
            var earners = Clan.Get(call, standing.PlayerId).Members.Where(member => Players.GetPoints(member.Id) >= Row.MinimumPoints);
            foreach (var (place, member) in earners.OrderByDescending(member => Players.GetPoints(member.Id)).Index())
            {
                member.SendGift(Row.NameLocId, "ID_MAIL_FROM_HERALD", "ID_MAIL_CLAN_CONTEST_RESULT", standing.GetPayout(bands), payload);
                member.State<ClanContestCounts>().Add(wasBest: place == 0);
            }
        }
    }

    /// <returns>Best first.</returns>
    private List<(string Id, int Points)> GetClansWithPoints() =>
    [
        .. call.Summaries().Where(player => player.ClanId != "").GroupBy(player => player.ClanId)
            .Select(members => (Id: members.Key, Points: members.Sum(player => Players.GetPoints(player.Id))))
            .Where(clan => clan.Points > 0 && call.Store.FindWhole<Guild>(clan.Id) != null)
            .OrderByDescending(clan => clan.Points).ThenBy(clan => clan.Id, StringComparer.Ordinal),
    ];

    private void SendGift(Player player, MilestoneRewardsData milestone)
    {
        var payload = new GiftMessagePayload
        {
            EventId = season.Id,
            Milestone = milestone.MilestonePoints,
            MsgArgs = [FormattableString.Invariant($"{milestone.MilestonePoints}"), Row.NameLocId],
        };
        var rewards = Player.JoinRewards(milestone.RewardItems, milestone.RewardTalismans);
        // The id of the badge that the push makes, so that claiming the gift removes it.
        player.SendGift(Row.NameLocId, "ID_MAIL_FROM_HERALD", "ID_MAIL_CONTEST_MILESTONE", rewards, payload).UID = season.Id + milestone.EventID;
    }

    private sealed class SentMilestones : HashSet<string>;
}
