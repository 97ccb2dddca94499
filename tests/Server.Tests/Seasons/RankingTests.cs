/*
 * Follows the rankings of contest, coliseum, tower and siege through whole seasons by moving the
 * test clock. GetStandings reads the ranking that belongs to a season's kind, and AdvanceTo jumps
 * to a season's start or end. The tests compare standings taken at different times: they may
 * change while a season runs and must stay fixed after its end, also across a restart. Rewards are
 * read from the player's gifts.
 */
namespace Brask.Server.Tests;

/// <summary>The rankings in which made-up players take part.</summary>
public sealed class RankingTests : ServerTest
{
    private static readonly TimeSpan day = TimeSpan.FromDays(1);

    /// <summary>
    /// Without a folder the data would not outlast the restart in the middle of a test.
    /// </summary>
    public RankingTests() => Options = Options with { DataFolder = TempFolder };

    [Theory]
    [InlineData(SeasonCalendar.Contest)]
    [InlineData(SeasonCalendar.Coliseum)]
    [InlineData(SeasonCalendar.Tower)]
    public void Made_up_players_move_up_day_by_day_never_fall_and_score_differently_in_each_season(string kind)
    {
        var season = Server.Run(call => SeasonCalendar.Latest(call, kind, offset: 1)[0]);
        AdvanceTo(season.Start);
        var before = GetStandings(season);
        int moves = 0;
        // Goes through the season in steps of half a day.
        for (; Clock.GetUtcNow().ToUnixTimeSeconds() < season.End; Clock.Advance(day / 2))
        {
            var now = GetStandings(season);
            // Points may only grow; if they stay equal, the seconds may not increase. A player who
            // vanished from the ranking would fail the lookup.
            foreach (var (id, standing) in before)
                Assert.True(now[id].Points > standing.Points || (now[id].Points == standing.Points && now[id].Seconds <= standing.Seconds));
            // A smaller rank is a better one, so this counts those who have climbed since the last
            // step.
            moves += now.Count(entry => before.TryGetValue(entry.Key, out var earlier) && earlier.Rank > entry.Value.Rank);
            before = now;
        }
        Assert.InRange(moves, 5, 100);

        var final = GetStandings(season);
        StopServer();
        // Starts the server anew, so equal standings cannot come from its memory.
        Assert.Equal(final, GetStandings(season));
        var next = Server.Run(call => SeasonCalendar.Latest(call, kind, offset: 1)[0]);
        AdvanceTo(next.End);
        Assert.Equal(final, GetStandings(season));
        // Compares points and seconds alone, so that other player ids are not enough to make the
        // seasons differ.
        Assert.NotEqual(final.Values.Select(standing => (standing.Points, standing.Seconds)), GetStandings(next).Values.Select(standing => (standing.Points, standing.Seconds)));
    }

    [Theory]
    [InlineData(SeasonCalendar.Contest)]
    [InlineData(SeasonCalendar.Coliseum)]
    [InlineData(SeasonCalendar.Tower)]
    [InlineData(SeasonCalendar.Siege)]
    public async Task A_season_is_paid_by_the_ranks_of_its_end_however_late(string kind)
    {
        var client = await SignInAsync(preset: PlayerPreset.Veteran);
        var season = Server.Run(call => SeasonCalendar.Running(call, kind)[0]);
        AdvanceTo(season.End);
        // The rank is noted at the very end, before the delay, as the measure for the payment.
        int rank = GetStandings(season)[client.PlayerId].Rank;

        Clock.Advance(20 * day);
        // The player does nothing in the twenty days; asking for his gifts must bring the reward.
        // Single below also rules out a second payment.
        await client.RequestAsync("/gifts");

        Assert.Equal(rank, WithPlayer(client, player => player.Gifts).Single(gift => gift.Payload?.Season == season.Id).Payload!.UserRank);
        Assert.Equal(rank, GetStandings(season)[client.PlayerId].Rank);
    }

    [Fact]
    public async Task Whoever_besieges_others_moves_in_the_siege_ranking_and_the_ended_one_stays()
    {
        var client = await SignInAsync();
        var season = Server.Run(call => SiegeLeague.GetSeason(call));
        var first = await LookAsync();
        Clock.Advance(day);
        Assert.NotEqual(first, await LookAsync());

        AdvanceTo(season.End);
        var final = await LookAsync();
        Clock.Advance(5 * day);
        Assert.Equal(final, await LookAsync());

        // Asks for the leaderboards before reading, and keeps to the season found at the start
        // even after it has ended.
        async Task<Dictionary<string, Standing>> LookAsync()
        {
            await client.RequestAsync("/siege/getLeaderBoards");
            return GetStandings(season);
        }
    }

    /// <summary>
    /// One second before the end, and twenty days after it.
    /// </summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(20 * 86_400)]
    public async Task A_milestone_that_a_clans_made_up_members_reach_is_paid_during_the_contest_and_after_it(long secondsAfterEnd)
    {
        var client = await SignInAsync(preset: PlayerPreset.Veteran);
        var season = Server.Run(call => Contest.Running(call).Find(contest => contest.IsForClans)!.Season);
        // The 700 points reach the milestone of 600 alone. The 1,100 still missing to 1800 must
        // come from the made-up members.
        Server.Run(call => new Contest(call, season).AddPoints(call.GetPlayer(client.PlayerId), 700));
        Assert.Equal([600], GetPaid());

        AdvanceTo(season.End + secondsAfterEnd);
        await client.RequestAsync("/gifts");
        Assert.Equal([600, 1800], GetPaid());

        // Duplicates are kept, so a milestone that was paid twice would show up twice in the list.
        IEnumerable<int> GetPaid() => WithPlayer(client, player => player.Gifts)
            .Where(gift => gift.UID.StartsWith(season.Id, StringComparison.Ordinal)).Select(gift => gift.Payload!.Milestone).Order();
    }

    /// <summary>
    /// The time must not lie in the past, or the clock would go backwards.
    /// </summary>
    private void AdvanceTo(long time) => Clock.Advance(DateTimeOffset.FromUnixTimeSeconds(time) - Clock.GetUtcNow());

    /// <summary>
    /// Kinds without a case of their own are read as siege seasons.
    /// </summary>
    private Dictionary<string, Standing> GetStandings(Season season) => Server.Run(call => (season.Kind switch
    {
        SeasonCalendar.Contest => new Contest(call, season).Players,
        SeasonCalendar.Coliseum => ColiseumEntry.GetRanking(call, season),
        SeasonCalendar.Tower => TowerRun.GetRanking(call, season),
        _ => SiegeLeague.GetRanking(call, season),
    }).GetStandings().ToDictionary(standing => standing.PlayerId));
}
