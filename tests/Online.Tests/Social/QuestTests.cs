/*
 * Checks quests, level unlocks, daily challenges, contests, boosts and reminders from the player's
 * side, against a local server. A test first changes the stored player with Arrange or Win, then
 * moves the clock with Pass, and then compares the client managers with expected numbers. The two
 * private helpers do the shared arranging: RaiseTo opens features that depend on level, and Win
 * reports battles and waits for the resulting push. Dates matter, because the expected values rest
 * on day, week and event borders that Pass crosses.
 */
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Managers;
using Brask.Sarvik.Managers;
using Brask.Server;
using Brask.Tests.Month;
using static Brask.Events.GameEventsConstants;

namespace Brask.Tests.Social;

public sealed class QuestTests() : MonthTest(PlayerPreset.AfterTutorial)
{
    private static int Badges(NotificationType type) => NotificationsManager.Instance.GetNotificationsCountForType(type);

    [Fact]
    public void A_daily_quest_is_pushed_claimed_once_and_comes_again_the_next_day()
    {
        var quest = Achievements.GetAchievementById("daily_battles");
        Assert.Equal("ID_ERROR_ACHIEVEMENT_NOT_COMPLETED", Refused(done => Achievements.ClaimAchievements([quest], done)).message);
        Win("campaign", 5);
        Assert.Equal((true, 1), (quest.Completed, Badges(NotificationType.DAILY_ACH)));
        // Taken before the refused double claim, so the later check for 500 more coins also shows
        // that the refusal paid nothing.
        int coins = Stat.SoftCurrency;
        bool? claimedAtEvent = null;
        // Records the flag at the moment of the event: listeners must already see the quest as
        // claimed.
        GameEventsManager.Instance.RegisterListener(ON_ACHIEVEMENT_CLAIMED, () => claimedAtEvent = quest.Claimed);

        // Naming one quest twice refuses the whole request. The single claim after it still
        // succeeds, so the first of the pair was not claimed on the way.
        Assert.Equal("ID_ERROR_REWARD_ALREADY_CLAIMED", Refused(done => Achievements.ClaimAchievements([quest, quest], done)).message);
        Call(done => Achievements.ClaimAchievements([quest], done));
        Assert.Equal((coins + 500, true, 0), (Stat.SoftCurrency, claimedAtEvent, Badges(NotificationType.DAILY_ACH)));

        // From Sunday to Monday: the week begins anew too.
        Pass(TimeSpan.FromDays(1));
        Win("campaign", 6);
        // Read before GetAchievements is called, so the badge comes from the push and not from a
        // fetch.
        Assert.Equal(1, Badges(NotificationType.DAILY_ACH));
        Call(done => Achievements.GetAchievements(done));
        // Only the 6 wins since Monday count. Had the week not begun anew, this would be 5 + 6 =
        // 11.
        Assert.Equal(6, Achievements.GetAchievementById("weekly_battles").Progress);
        Assert.Equal(new DateTime(2030, 3, 18), Achievements.GetQuestByType(QuestType.WEEKLY)!.ExpiresAt);
    }

    [Fact]
    public void Levels_unlock_their_achievements_on_both_sides()
    {
        Arrange(player => RaiseTo(player, 7));

        Assert.True(Achievements.IsAchievementUnlocked("player_level_7") && Stored(player => player.UnlockedAchievements.Contains("player_level_7")));
        // Progress is the level itself: at level 7 the next achievement stands at 7 and stays
        // locked.
        Assert.Equal((7, false), (Achievements.GetAchievementById("player_level_8").Progress, Achievements.IsAchievementUnlocked("player_level_8")));
    }

    [Fact]
    public void A_missed_day_is_bought_back_and_completes_the_streak()
    {
        Call(Challenges.GetUserDailyChallengeEvent);
        Assert.Empty(Challenges.dailyChallengeEvents!);
        Arrange(player => RaiseTo(player, 4));
        Arrange(player => player.Grant("hc", 10));
        Call(Challenges.GetUserDailyChallengeEvent);
        string id = Challenges.dailyChallengeEvents!.Single().Id;
        // The first step of two days leaves out day 2. The five steps make six days, so with the
        // start as day 1 the claims fall on days 3 to 7.
        foreach (int days in new[] { 2, 1, 1, 1, 1 })
        {
            Pass(TimeSpan.FromDays(days));
            Assert.False(Challenges.HasEventBeenCompletedToday(id));
            Call(done => Challenges.ClaimAll(id, done));
            Assert.True(Challenges.HasEventBeenCompletedToday(id));
        }
        // Listening and the balance both start just before the purchase, so neither contains
        // anything from the daily claims above.
        var (restored, premium) = (Heard(ON_DAY_RESTORED), Stat.TotalPremiumCurrency);

        Call(done => Challenges.ClaimExpiredDailyChallenge(id, 2, done));

        // The missed day costs 10 and 30 come back with the completed streak, a net gain of 20.
        Assert.Equal(premium - 10 + 30, Stat.TotalPremiumCurrency);
        // Day 2 is refused now because it has just been bought back. Days 0 and 8 are refused with
        // the same message.
        Assert.All([0, 2, 8], day => Assert.Equal("ID_ERROR_DAY_NOT_MISSED", Refused(done => Challenges.ClaimExpiredDailyChallenge(id, day, done)).message));
        Assert.Equal([2], restored);
        // Together with the six days above this makes fourteen since the start, so the next fetch
        // must bring a different event.
        Pass(TimeSpan.FromDays(8));
        Call(Challenges.GetUserDailyChallengeEvent);
        Assert.NotEqual("fourteen_evenings", Challenges.userDailyChallengeEvent!.Events.Values.Single().GId);
    }

    [Fact]
    public void What_was_earned_and_not_claimed_comes_by_post()
    {
        Arrange(player => RaiseTo(player, 4));
        Call(Challenges.GetUserDailyChallengeEvent);
        Win("campaign", 5);
        // Thirteen days and then one more carry the clock over the end of the fourteen days. The
        // wait between them lets pending pushes arrive before the last step.
        Pass(TimeSpan.FromDays(13));
        UntilPushed();
        Pass(TimeSpan.FromDays(1));

        var letters = Call<GetGiftsAndNewsResponse>(Get<GiftsNewsManager>().GetGiftsAndNews).Gifts!;

        // Flattens each letter to one string, such as "Tasks: 500 sc, 5 hc", so that subject,
        // amounts and their order are compared at once. Other letters may lie beside the two
        // expected ones.
        var rewards = letters.Select(letter => $"{letter.Subject}: {string.Join(", ", letter.Items.Select(item => $"{item.Quantity} {item.Key}"))}").ToList();
        Assert.Contains("Fourteen Evenings: 300 sc, 50 hc", rewards);
        Assert.Contains("Tasks: 500 sc, 5 hc", rewards);
    }

    [Fact]
    public void A_contest_counts_points_gives_milestones_and_pays_at_its_end()
    {
        Arrange(player => RaiseTo(player, 6));
        var (contests, mailbox) = (Get<QuestEventsManager>(), Get<GiftsNewsManager>());
        Win("towerdungeon", 18);
        Assert.Equal(2, Badges(NotificationType.QUEST));

        var listed = Call<GetContestEventResponse>(contests.GetAllQuestEventsWithoutCache);
        // The contests must fall into three different time states as seen from the present moment.
        Assert.Equal(3, listed.QuestEvents.DistinctBy(contest => contest.GetQuestTime(RecordContext.Current.Now)).Count());
        var standing = listed.EventStandings.Single(standing => standing.Score > 0);
        var board = Call<ContestLeaderboardResponse>(done => contests.GetAllQuestLeaderboardsWithoutCache(standing.ID, done)).UserContestEventLeaderboards.Single();
        // A win is worth 10 points here, so 18 wins give 180. Rank counts from 1 and the board
        // from 0, hence the subtraction.
        Assert.Equal((180, PlayerId), (standing.Score, board.Leaderboards[standing.Rank - 1].UserId));

        Call<GetGiftsAndNewsResponse>(mailbox.GetGiftsAndNews);
        Assert.NotNull(Call<ClaimGiftResponse>(done => QuestEventsManager.ClaimQuestGift(standing.ID, 60, done)));
        // A second claim of the same milestone ends with null instead of a gift, and the badge has
        // gone down only once, from 2 to 1.
        Assert.Null(Call<ClaimGiftResponse>(done => QuestEventsManager.ClaimQuestGift(standing.ID, 60, done)));
        Assert.Equal((true, 1), (QuestEventsManager.HasReward(standing.ID, QuestEventsManager.AnyMilestone), Badges(NotificationType.QUEST)));

        Pass(TimeSpan.FromDays(11));
        Call<GetGiftsAndNewsResponse>(mailbox.GetGiftsAndNews);
        // The others have played on.
        Assert.Single(mailbox.MailGifts, gift => gift.Payload?.UserRank > standing.Rank && gift.Payload.Season == standing.ID);
        // The milestone at 60 was claimed by hand. The one at 180 was left open, so it must arrive
        // by mail once the contest is over.
        Assert.Single(mailbox.MailGifts, gift => gift.Payload?.Milestone == 180);
    }

    [Fact]
    public void A_clan_contest_sums_the_members_points_and_pays_those_who_took_part()
    {
        Arrange(player => RaiseTo(player, 6));
        UntilChatReady();
        var clan = Call<List<Guild>>(done => Clans.SearchGuild(new() { Tag = "NLAMP" }, done)).Single();
        Call<GuildInfo>(done => Clans.JoinGuild(clan.Id, "", done));
        Win("towerdungeon", 240);

        var progress = Call<GetContestEventResponse>(Get<QuestEventsManager>().GetAllQuestEventsWithoutCache).GuildQuestEvent.Events.Single();
        var board = Call<ContestLeaderboardResponse>(done => Get<QuestEventsManager>().GetAllQuestLeaderboardsWithoutCache(progress.ID, done)).GuildContestEventLeaderboards.Single();
        // The clan was read before joining, so its member count lacks the player and needs the
        // added 1.
        Assert.Equal((1, clan.TotalUsers + 1), (progress.GetUserRank(PlayerId), progress.Users.Count));
        // The clan's score must equal the sum of its members' points, not only those of the
        // player.
        Assert.Equal((1, clan.Id, progress.Users.Sum(user => user.Points)), (board.Rank, board.Leaderboards[0].GuildId, board.Score));

        Pass(TimeSpan.FromDays(4));
        var gifts = Call<GetGiftsAndNewsResponse>(Get<GiftsNewsManager>().GetGiftsAndNews).Gifts!;
        // Two gifts belong to this contest, and just one gift carries the clan's first rank.
        Assert.Equal((2, 1), (gifts.Count(gift => gift.Payload?.EventId == progress.ID), gifts.Count(gift => gift.Payload?.GuildRank == 1)));
    }

    [Fact]
    public void A_contest_is_fetched_once_a_minute_and_an_unknown_one_is_no_error()
    {
        var contests = Get<QuestEventsManager>();
        string id = Call<GetContestEventResponse>(contests.GetAllQuestEventsWithoutCache).QuestEvents[^1].ID;
        // Adapts the cache's callback to the one that Call waits for, and returns the contest
        // itself so that object identity can be compared.
        QuestEvent? Cached(string key) => Call<QuestEvent>(done => contests.Cache.Get(key, (error, contest) => done(error, contest)));

        var first = Cached(id)!;
        Assert.Equal(id, first.ID);
        Assert.Same(first, Cached(id));
        // Just over a minute, enough for the entry to expire, so the next read must give a new
        // object.
        Pass(TimeSpan.FromSeconds(71));
        Assert.NotSame(first, Cached(id));
        Assert.Null(Cached("unknown"));
    }

    [Fact]
    public void Boosts_are_listed_and_refreshed_when_the_first_ends()
    {
        Pass(TimeSpan.FromDays(6));
        Arrange(player => player.Grant("item_boost_coins"));
        var (modifiers, refreshes) = (Get<ModifiersManager>(), Heard(ON_GLOBAL_MODIFIERS_UPDATED));
        Call(modifiers.GetModifiers);
        // The order is part of the check: the general event comes before the player's own boost.
        Assert.Equal([typeof(ModifierEvent), typeof(UserModifier)], modifiers.Modifiers.Select(modifier => modifier.GetType()));

        Pass(TimeSpan.FromMinutes(61));
        Call(modifiers.GetModifiers);

        // Two calls of GetModifiers and one ended boost must raise the event once, not once per
        // call.
        Assert.Single(refreshes);
        Assert.Contains("50%", RecordContext.Current.Localize(Assert.Single(modifiers.Modifiers).Description));
    }

    [Fact]
    public void Reminders_are_scheduled_for_what_lies_ahead_and_only_with_a_push_token()
    {
        Arrange(player => player.Pay(ItemKeys.PveEnergy, 2));
        var (reminders, scheduled) = (Get<VimoNotificationManager>(), Get<LocalNotificationService>().Scheduled);
        // The player has no push token yet, so this call must leave the list empty although energy
        // is already missing.
        reminders.ScheduleAllLocalNotifications();
        Assert.Empty(scheduled);

        Get<UserManager>().User!.PushToken = "token";
        reminders.ScheduleAllLocalNotifications();
        // Scheduling twice must replace the reminders and not add to them: the one due in 172,800
        // seconds, two days, is still there once.
        reminders.ScheduleAllLocalNotifications();

        Assert.Equal(Stat.PVE.TimeLeft, scheduled[0].DelaySeconds, tolerance: 1);
        // Only PvE energy was spent, so there is no PvP refill to remind of.
        Assert.DoesNotContain(scheduled, reminder => reminder.Text == RecordContext.Current.Localize("ID_PUSH_PVP_ENERGY"));
        Assert.Single(scheduled, reminder => reminder.DelaySeconds == 172_800);
    }

    /// <summary>
    /// Adds experience in steps of 10 until the level is reached. A player who is already there is
    /// left unchanged.
    /// </summary>
    private static void RaiseTo(Player player, int level)
    {
        while (player.Stat.Level < level)
            player.AddXp(10);
    }

    /// <summary>
    /// Reports the battles directly on the stored player, without playing them, then waits for the
    /// push so that badges and progress on the client are current when it returns.
    /// </summary>
    private void Win(string mode, int times)
    {
        Stored(player =>
        {
            player.Report(PlayerActivity.CompleteBattle, new { mode, won = true }, times);
            return true;
        });
        UntilPushed();
    }
}
