/*
 * Connects requests and activities to Contest objects, which are built anew for each call and do
 * the scoring, ranking and paying. An activity goes through OnActivity to the running contests,
 * where AddPoints also sends the milestone gifts that the new score reaches. BeforeRequest pays
 * the seasons that Ranking.TakeUnpaid hands over, and AddToMailbox moves gifts that have lost
 * their screen to the mail. Both routes pick their contests through Find; one that has not started
 * is listed as an event but gets no score or rank.
 */
using System.Globalization;

namespace Brask.Server;

/// <summary>Lists the contests and their leaderboards, counts points, and pays when a season ends.</summary>
public sealed class ContestsFeature : ServerFeature
{
    /// <summary>
    /// Needed for activities to count and for the milestone check at the mailbox. The contest lists
    /// and leaderboards are answered without it.
    /// </summary>
    private const string Unlock = "Quests";
    private const int VeteranPoints = 150;

    /// <summary>After the clans: the veteran's points count for his.</summary>
    public override int Order => 2;

    public override void MapRoutes(Routes routes)
    {
        routes.Add("/contest-event/GetContestEvents", List, storeAnswer: false);
        routes.Add("/contest-event/GetContestEventsLeaderboard", GetLeaderboards, storeAnswer: false);
    }

    public override void SetUpPlayer(Player player, PlayerPreset preset)
    {
        if (preset != PlayerPreset.Veteran)
            return;
        // Listed also holds the next season of a contest that has ended, and HasStarted leaves
        // that one out. In a clan contest AddPoints does nothing for a player without a clan.
        foreach (var contest in Contest.Listed(player.Call).Where(contest => contest.HasStarted))
            contest.AddPoints(player, VeteranPoints);
    }

    public override void BeforeRequest(PlayerCall call) => Ranking.TakeUnpaid(call, SeasonCalendar.Contest).ForEach(season => new Contest(call, season).Pay());

    public override void OnActivity(Player player, PlayerActivity activity)
    {
        if (player.IsMadeUp || !player.HasFeature(Unlock))
            return;
        foreach (var contest in Contest.Running(player.Call))
        {
            // AddPoints sends the milestones itself. Joining a clan may bring no points and yet
            // change the sum that counts for the player, so the milestones which his new clan has
            // already reached are sent here.
            if (contest.GetPoints(activity) is > 0 and var points)
                contest.AddPoints(player, points);
            else if (activity.Type == PlayerActivity.JoinGuild)
                contest.SendMilestones(player);
        }
    }

    /// <summary>
    /// A gift that no screen offers any more moves to the mail: its contest is no longer listed,
    /// or the player has left the clan that had reached the milestone, or the clan has lost the members whose points it took.
    /// </summary>
    public override void AddToMailbox(PlayerCall call, GetGiftsAndNewsResponse mailbox)
    {
        var listed = Contest.Listed(call);
        // The made-up members of his clan may have reached one while he was away.
        if (call.Player.HasFeature(Unlock))
            listed.FindAll(contest => contest.HasStarted).ForEach(contest => contest.SendMilestones(call.Player));
        foreach (var gift in call.Player.Gifts)
        {
            // The prefix recognises a contest's gift even when its season is no longer listed. It
            // stays as it is only while that very season is listed and the score still reaches the
            // milestone. If a clan at 120 points reached the milestone of 100 and then loses a
            // member who had 30, the score is 90 and the gift moves. Its EventId is then empty,
            // which matches no prefix, so later calls pass it over.
            if (gift.Payload is { EventId: var id } && listed.Exists(contest => id.StartsWith(contest.Season.RowId + "_", StringComparison.Ordinal))
                && !listed.Exists(contest => contest.Season.Id == id && contest.GetScore(call.Player) >= gift.Payload.Milestone))
            {
                (gift.Payload.EventId, gift.Type) = ("", "MAIL");
            }
        }
    }

    public override void AddToProfile(Player player, UserInfo profile)
    {
        if (profile.UserGameStats is not { } stats)
            return;
        // Contest.Pay raises these counts when it rewards the members of a ranked clan.
        var counts = player.State<ClanContestCounts>();
        (stats.ClanWarsCount, stats.ClanWarsMvpCount) = (counts.Played, counts.Best);
    }

    /// <summary>
    /// Null asks for all listed contests, an empty list for none. An id that isn't listed is passed
    /// over without a refusal.
    /// </summary>
    private static List<Contest> Find(ServerCall call, List<string>? ids) => Contest.Listed(call).FindAll(contest => ids?.Contains(contest.Season.Id) ?? true);

    private static GetContestEventResponse List(PlayerCall call, List<string>? eventIds)
    {
        var contests = Find(call, eventIds);
        // Progress and standings are built from the started contests only, while the events
        // include those still to come.
        var (started, player) = (contests.FindAll(contest => contest.HasStarted), call.Player);
        var clan = Clan.Of(player);
        return new()
        {
            QuestEvents = contests.ConvertAll(ToEvent),
            UserQuestEvent = new() { Events = started.ConvertAll(contest => GetProgress(contest, [player.Id])) },
            GuildQuestEvent = new() { Events = clan == null ? [] : [.. started.Where(contest => contest.IsForClans).Select(contest => GetProgress(contest, clan.Guild.Users.Keys))] },
            EventStandings = started.ConvertAll(contest => ToStanding(contest, player)),
        };
    }

    private static QuestEvent ToEvent(Contest contest) =>
        new() { ID = contest.Season.Id, GamedataID = contest.Row.Id, Start = contest.Season.Start, End = contest.Season.End, EventType = QuestEvent.Type.Global };

    /// <summary>
    /// In a clan contest the rank and score are the clan's, unlike the player's own points in
    /// UserQuestEvent. Both are 0 for a player without a clan, and the rank is 0 also below the
    /// contest's minimum.
    /// </summary>
    private static EventStanding ToStanding(Contest contest, Player player) => new()
    {
        ID = contest.Season.Id,
        GameDataID = contest.Row.Id,
        Rank = contest.GetRank(player),
        Score = contest.GetScore(player),
        StartAt = contest.Season.Start,
        EndAt = contest.Season.End,
    };

    /// <summary>The ranks are those among the given players.</summary>
    private static UserQuestEvent GetProgress(Contest contest, ICollection<string> playerIds)
    {
        // Milestones follow from the sum, so each user gets the same list. Members with 70 and 50
        // points give a total of 120, ranks 1 and 2, and for both the milestones up to 120. Equal
        // points still get different ranks, in the order of the given ids.
        int total = playerIds.Sum(contest.Players.GetPoints);
        var milestones = contest.GetMilestonesUpTo(total).ConvertAll(milestone => milestone.EventID);
        var users = playerIds.OrderByDescending(contest.Players.GetPoints)
            .Select((id, index) => new UserQuestEventInfo { ID = id, Points = contest.Players.GetPoints(id), Rank = index + 1, Milestones = milestones });
        return new() { ID = contest.Season.Id, Points = total, Users = [.. users] };
    }

    private static ContestLeaderboardResponse GetLeaderboards(PlayerCall call, List<string>? eventIds)
    {
        // Clan contests appear in both lists of the answer: among the users with the player's own
        // points and rank, and among the clans with those of his clan.
        var (contests, player) = (Find(call, eventIds).FindAll(contest => contest.HasStarted), call.Player);
        return new()
        {
            UserContestEventLeaderboards = contests.ConvertAll(contest => new UserContestEventLeaderboard
            {
                ID = contest.Season.Id,
                Score = contest.Players.GetPoints(player.Id),
                Rank = contest.Players.FindStanding(player)?.Rank ?? 0,
                Leaderboards = contest.Players.GetEntries(),
            }),
            GuildContestEventLeaderboards = contests.FindAll(contest => contest.IsForClans).ConvertAll(contest => new GuildContestEventLeaderboard
            {
                ID = contest.Season.Id,
                Score = contest.GetScore(player),
                Rank = contest.GetRank(player),
                Leaderboards = contest.GetClanStandings().ConvertAll(standing => ToEntry(Clan.Get(call, standing.PlayerId), standing)),
            }),
        };
    }

    /// <summary>
    /// The standing comes from GetClanStandings, so its PlayerId is the id of a clan. That method
    /// drops clans whose guild is not in the store, so the clan looked up for this entry exists.
    /// </summary>
    private static GuildLeaderboardEntry ToEntry(Clan clan, Standing standing) => new()
    {
        GuildId = clan.Id,
        Rank = standing.Rank,
        Score = standing.Points,
        GuildIcon = clan.Guild.Icon,
        GuildName = clan.Guild.Name,
        MaxUsers = clan.MaxMembers.ToString(CultureInfo.InvariantCulture),
    };
}
