/*
 * Fights the battles and follows the rankings from visit to visit. Fight notes each result and
 * counts the sieges. ReadLetters strikes a season from the boards once its letter has come, and
 * FollowRankings then compares the boards that are left with those running now. The letters must
 * therefore be read first, or a season that ended properly would be reported as one without a
 * reward.
 */
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Simulation;
using static Brask.Sarvik.CombatMode;

namespace Brask.Tests.Valley;

// Battles, rankings, and the letters that they bring.
public sealed partial class ValleyLifeTests
{
    /// <summary>The last look at each running ranking, by its season.</summary>
    private readonly Dictionary<string, Board> boards = [];

    private int sieges, siegesWon;

    protected override CompleteBattleResult Fight(CombatModeConfig config)
    {
        // The opponent is looked up before the battle, so the diary shows the might he had at its
        // start. Without an opponent the level's ID names the place.
        string place = FindOpponent(config) is { } opponent ? $"against {opponent.Nickname} with {opponent.PartyInfo.Sum(hero => hero.Might)}" : config.LevelDataID;
        var result = base.Fight(config);
        bool isWon = result.MatchResult == SimSystem.ResultTypes.WIN;
        if (config.CombatModeType == CombatModeTypes.SIEGE)
            (sieges, siegesWon) = (sieges + 1, siegesWon + (isWon ? 1 : 0));
        diary.Write($"{(isWon ? "won" : "LOST")} {config.CombatModeType} {place}");
        return result;
    }

    private static UserInfo? FindOpponent(CombatModeConfig config) => config.CombatModeType == CombatModeTypes.SIEGE
        ? Sieges.Siege!.OpponentInfo
        : Coliseums.UserColiseum.GetOpponentUserInfo(config.ColiseumInput?.ColiseumId ?? "", config.ColiseumInput?.OpponentId ?? "");

    /// <summary>Each ranking brings a letter when it ends.</summary>
    private void ReadLetters()
    {
        var mail = Get<GiftsNewsManager>();
        Call<GetGiftsAndNewsResponse>(mail.GetGiftsAndNews);
        foreach (var letter in mail.MailGifts)
        {
            // A letter that names no season looks for the key "" and so leaves the boards of named
            // seasons alone.
            boards.Remove(letter.Payload?.Season ?? "");
            diary.Write($"letter: {Texts.Localize(letter.Subject)}: {letter.Message} {string.Join(", ", letter.Items.Select(item => $"{item.Quantity} {item.Key}"))}");
        }
    }

    private void FollowRankings()
    {
        var running = ReadBoards();
        // The list is a copy, because the loop removes from the dictionary that it is drawn from.
        foreach (var (season, board) in boards.Where(seen => !running.Exists(board => board.Season == seen.Key)).ToList())
        {
            boards.Remove(season);
            // A rank of 0 means that he took no part, so no reward is due.
            if (board.OwnRank > 0)
                AddFault($"{season} has ended, and its reward never came.");
        }
        foreach (var board in running)
        {
            var before = boards.GetValueOrDefault(board.Season);
            // On the first look there is no earlier board, and all the others count as moved.
            // Later, a newcomer counts as soon as his score is not 0.
            int movers = board.Scores.Count(entry => entry.Key != PlayerId && before?.Scores.GetValueOrDefault(entry.Key) != entry.Value);
            diary.Write($"{board.Season}: place {board.OwnRank} with {board.OwnScore}, the first has {board.Scores.Values.DefaultIfEmpty().Max():0}, {movers} of the others have moved");
            // Visits before and after midnight lie only minutes apart, so an unchanged board is a
            // fault only after more than 12 hours. Without an earlier board the comparison is
            // false.
            if (movers == 0 && Now - before?.Time > TimeSpan.FromHours(12))
                AddFault($"{board.Season} stands still.");
            boards[board.Season] = board;
        }
    }

    private List<Board> ReadBoards()
    {
        var siege = Await(Get<SiegeService>().GetLeaderBoards(null))!.CurrentLeaderBoardPayload;
        // This local list hides the field of the same name; the field changes only in the two
        // methods above.
        var boards = new List<Board> { new(siege.SeasonId, siege.UserEntry!.Rank, siege.UserEntry.Score, siege.LeaderBoard.ToDictionary(row => row.UserId, row => (double)row.Score)) };

        // These two calls fill the properties of Tower that are read below, so they must come
        // first.
        Call(Tower.GetActivePOD);
        Call(Tower.GetLeaderboards);
        // Of equal floors, fewer seconds rank higher.
        var climbers = Tower.PODLeaderboardEntries!.ToDictionary(row => row.ID, row => row.Score - (row.Timestamp / 100_000));
        // The seconds are a small deduction from the floor: 12 floors in 300 seconds give 12 -
        // 0.003 = 11.997. A faster climb to the same floor thus counts as a move too.
        boards.Add(new(Tower.CurrentPitOfDespair!.ID, Tower.UserPODLeaderboardEntry?.Rank ?? 0, Tower.UserPODLeaderboardEntry?.Score ?? 0, climbers));

        foreach (var coliseum in Call<List<Coliseum>>(Coliseums.GetAllColiseums).FindAll(listed => Coliseums.IsColiseumAvailable(listed.Id)))
        {
            var board = Call<GetColiseumLeaderboardResponse>(done => Coliseums.GetLeaderboard(coliseum.Id, done));
            boards.Add(new(coliseum.Id, board.UserEntry?.Rank ?? 0, board.UserEntry?.Score ?? 0, board.Entries.ToDictionary(row => row.UserId, row => (double)row.Score)));
        }

        var contests = Call<GetContestEventResponse>(Get<QuestEventsManager>().GetAllQuestEventsWithoutCache).QuestEvents.FindAll(contest => contest.GetQuestTime(Now.ToUnixTimeSeconds()) == QuestEvent.QuestTime.Active);
        foreach (var contest in contests)
        {
            foreach (var board in Call<ContestLeaderboardResponse>(done => Get<QuestEventsManager>().GetAllQuestLeaderboardsWithoutCache(contest.ID, done)).UserContestEventLeaderboards)
                boards.Add(new(board.ID, board.Rank, board.Score, board.Leaderboards.ToDictionary(row => row.UserId, row => (double)row.Score)));
        }
        return boards;
    }

    /// <param name="OwnRank">0 for a player without one.</param>
    /// <param name="Scores">By player.</param>
    private sealed record Board(string Season, int OwnRank, int OwnScore, Dictionary<string, double> Scores)
    {
        /// <summary>
        /// Set when the board is read, so that the next look can tell how old it is.
        /// </summary>
        public DateTimeOffset Time { get; } = Now;
    }
}
