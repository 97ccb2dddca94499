namespace Brask.Server;

/// <summary>The scores of one season. More points rank higher; of equal points, fewer seconds.</summary>
public sealed class Ranking
{
    private const int MaxRows = 100;

    private readonly ServerCall call;
    private readonly Season season;
    private readonly SeasonScores stored;
    private readonly Func<Player, Score> getMadeUpScore;
    private readonly int minPoints;

    /// <param name="getMadeUpScore">A made-up player's score at this moment, or at the end if the season is over.</param>
    /// <param name="minPoints">With fewer a player is not ranked.</param>
    internal Ranking(ServerCall call, Season season, Func<Player, Score> getMadeUpScore, int minPoints = 0)
    {
        (this.call, this.season, this.getMadeUpScore, this.minPoints) = (call, season, getMadeUpScore, minPoints);
        stored = call.Store.GetOrAdd<SeasonScores>(season.Id);
    }

    /// <summary>None if they are stored. Earlier versions stored a season's final ones when it began, and the sieges keep theirs.</summary>
    private Dictionary<string, Score> MadeUpScores => field ??= call.MadeUpPlayers() is var players && players.Exists(player => stored.ContainsKey(player.Id))
        ? []
        : players.ToDictionary(player => player.Id, getMadeUpScore);

    public bool Has(Player player) => stored.ContainsKey(player.Id) || player.IsMadeUp;

    public int GetPoints(string playerId) => (stored.GetValueOrDefault(playerId) ?? MadeUpScores.GetValueOrDefault(playerId))?.Points ?? 0;

    /// <summary>A running season with a real player in it is paid when it ends.</summary>
    public void SetScore(Player player, int points, int seconds = 0)
    {
        stored[player.Id] = new(points, seconds);
        var unpaid = call.Store.Shared<UnpaidSeasons>();
        if (!player.IsMadeUp && season.IsRunning(call) && !unpaid.Contains(season))
            unpaid.Add(season);
    }

    /// <returns>All standings, the best first.</returns>
    public List<Standing> GetStandings()
    {
        var ranked = stored.Concat(MadeUpScores).Where(entry => entry.Value.Points >= minPoints)
            .OrderByDescending(entry => entry.Value.Points).ThenBy(entry => entry.Value.Seconds).ToList();
        return
        [
            .. ranked.Select((entry, index) =>
                new Standing(entry.Key, entry.Value.Points, entry.Value.Seconds, index + 1, (int)Math.Ceiling((index + 1) * 100.0 / ranked.Count))),
        ];
    }

    public Standing? FindStanding(Player player) => GetStandings().Find(standing => standing.PlayerId == player.Id);

    public List<Standing> GetTop() => [.. GetStandings().Take(MaxRows)];

    public List<UserLeaderboardEntry> GetEntries() =>
        call.Store.ReadOnly(() => GetTop().Select(standing => ToEntry(call.GetPlayer(standing.PlayerId), standing.Points, standing.Rank)));

    /// <returns>With rank 0 for a player who is not ranked.</returns>
    public UserLeaderboardEntry GetEntry(Player player) => ToEntry(player, GetPoints(player.Id), FindStanding(player)?.Rank ?? 0);

    /// <returns>The seasons of this kind that have ended and are due to be paid. Each is returned only once.</returns>
    internal static List<Season> TakeUnpaid(ServerCall call, string kind)
    {
        var unpaid = call.Store.Shared<UnpaidSeasons>();
        var ended = unpaid.FindAll(season => season.Kind == kind && season.End <= call.NowSeconds);
        unpaid.RemoveAll(ended.Contains);
        return ended;
    }

    /// <summary>Mails each ranked player his rewards. The message gets the rank as {0} and the season's name as {1}.</summary>
    /// <param name="name">A text id.</param>
    internal void Pay(string name, string message, Func<Standing, List<GamedataKeyValueStringInteger>> getRewards)
    {
        foreach (var standing in GetStandings())
        {
            var payload = new GiftMessagePayload { Season = season.Id, UserRank = standing.Rank, MsgArgs = [$"ORD_{standing.Rank}", name] };
            if (getRewards(standing) is [_, ..] rewards)
                call.GetPlayer(standing.PlayerId).SendGift(name, "ID_MAIL_FROM_HERALD", message, rewards, payload);
        }
    }

    private static UserLeaderboardEntry ToEntry(Player player, int points, int rank) => new()
    {
        UserId = player.Id,
        Score = points,
        Rank = rank,
        UserName = player.User.Nickname ?? "",
        GuildName = player.Stat.GuildName,
        CastleName = player.Castle.CastleName,
    };

    internal sealed record Score(int Points, int Seconds = 0);

    private sealed class SeasonScores : Dictionary<string, Score>;

    private sealed class UnpaidSeasons : List<Season>;
}
