/*
 * Tests the contests of players and clans: their list and tabs, their rewards, their rankings, and
 * what happens when a contest ends or the player changes clans. Most tests start with
 * OpenContests, which picks a tab, and some go on with OpenFirstContest. Contests, Names and
 * Marked read the cells on screen at each call, so they can be polled with Until after a tap or a
 * jump in time. Changes that don't come from the player's own taps are made through the managers
 * or through a second client on the same server.
 */
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Brask.Server.Tests;
using Engine;
using static Brask.Sarvik.UI.SarvikFeatureNavigation;

namespace Brask.Tests.Events;

public sealed class ContestTests : HubTest
{
    /// <summary>
    /// Keeps the order of the cells, which some tests compare. A cell without a contest would throw
    /// here.
    /// </summary>
    private static List<string> Contests => [.. Scenes.All<QuestListCell>().Select(cell => cell.Contest!.Quest.GamedataID)];

    /// <summary>
    /// A row without a name label gives null, so the list keeps one entry for each row.
    /// </summary>
    private static List<string?> Names => [.. Scenes.All<QuestLeaderboardListCell>().Select(row => row.Object.FindDescendant("_NameText")?.Get<Label>()?.Text)];

    /// <summary>The tabs with a badge.</summary>
    private static List<string> Marked =>
        [.. Find<QuestTabController>()!.GetInChildren<ButtonBaseToggleGroup>()!.Object.Children.Where(tab => tab.FindDescendant("Badge") is { Active: true }).Select(tab => tab.GetInChildren<Label>()!.Text)];

    [Fact]
    public void The_reward_of_a_milestone_is_claimed_from_the_list()
    {
        OpenContests();
        Assert.Equal(["Solo", "Clan", "Past"], Marked);
        int coins = Stat.SoftCurrency;

        // Opens the list of rewards only; the coins come with the second tap, on ID_QUEST_TAKE.
        Tap("ID_QUEST_TAKE_REWARD");
        UntilFront<QuestRewardListController>();
        Tap("ID_QUEST_TAKE");

        Until(() => Shows("Reached"));
        Assert.Equal(coins + 1500, Stat.SoftCurrency);
        PressKey(Key.Escape);
        UntilFront<QuestListWindowController>();
        Assert.DoesNotContain(Scenes.All<Label>(), label => label.TextKey == "ID_QUEST_TAKE_REWARD");
        // The only reward of the solo tab is taken, so its badge goes while the other two stay.
        Assert.Equal(["Clan", "Past"], Marked);
    }

    [Fact]
    public void A_reward_that_is_gone_is_not_said_to_be_claimed()
    {
        OpenContests();
        Tap("ID_QUEST_TAKE_REWARD");
        UntilFront<QuestRewardListController>();
        UntilIdle();
        // Other milestones may already read Reached, so the number is compared and not the mere
        // presence of the text.
        int before = CountReached();
        // Takes the gift away while its button is still shown. The button must then disappear
        // without another milestone turning to Reached.
        Get<GiftsNewsManager>().QuestGifts.Clear();
        Tap("ID_QUEST_TAKE");
        Until(() => !Scenes.All<Label>().Exists(label => label.TextKey == "ID_QUEST_TAKE"));
        Assert.Equal(before, CountReached());

        static int CountReached() => Scenes.All<Label>().Count(label => label.Text == "Reached");
    }

    [Fact]
    public void A_clans_contest_that_ended_unseen_gives_way_to_the_next()
    {
        var contests = Call<GetContestEventResponse>(Get<QuestEventsManager>().GetAllQuestEventsWithoutCache).QuestEvents;
        var running = contests.Find(contest => contest.GamedataID == "clan_kettle")!;
        OpenContests();
        // End and the current time are both in seconds, so this lands one minute after the end:
        // with 1000 seconds left it passes 1060.
        Pass(TimeSpan.FromSeconds(running.End - Get<ITimeProvider>().GetUTCTime() + 60));
        UntilIdle();
        Tap("ID_QUEST_TAB_CLAN");
        // The pattern asks for exactly one cell, so the ended contest must be gone and not merely
        // joined by the next.
        Until(() => Scenes.All<QuestListCell>() is [{ Contest: { } next }] && next.Quest.ID != running.ID);
    }

    [Fact]
    public void A_contest_between_clans_ranks_them_and_the_members()
    {
        OpenContests("ID_QUEST_TAB_CLAN");
        OpenFirstContest();
        Tap("ID_TABS_SIEGELEADERBOARDS");
        Until(() => Names.Contains("Keeper"));
        // A name that could not be resolved would appear as a raw id of 24 hex digits.
        Assert.All(Names, name => Assert.DoesNotMatch("^[0-9a-f]{24}$", name));

        // The first view lists members such as Keeper; this one lists clans, so a tap on its row
        // opens the clan's popup.
        Tap("Ranking");
        Until(() => Names.Contains("Closed on Mondays"));
        Tap(Scenes.All<QuestLeaderboardListCell>()[0].Get<Button>()!);
        UntilFront<GuildInfoPopupController>();
    }

    [Fact]
    public void A_contest_that_ends_while_it_is_open_moves_to_the_past_ones()
    {
        OpenContests();
        Assert.Equal(["lamp_race", "spring_sweep"], Contests);
        OpenFirstContest();

        // Three days end lamp_race but not spring_sweep. The list behind the contest must then put
        // the active one first, and lamp_race leads the past ones.
        Pass(TimeSpan.FromDays(3));
        Until(() => Shows("Ended"));
        PressKey(Key.Escape);
        UntilFront<QuestListWindowController>();

        Until(() => Contests is ["spring_sweep", "lamp_race"]);
        Assert.Equal(QuestEvent.QuestTime.Active, Scenes.All<QuestListCell>()[0].Contest!.QuestTime);
        Tap("ID_TOPBAR_TAB_PREVIOUS");
        Until(() => Contests is ["lamp_race", ..]);
    }

    [Fact]
    public void Joining_a_clan_opens_its_contests()
    {
        // Leaves through the manager before the window opens, so the clan tab starts with the
        // widget for players without a clan.
        Call(Get<GuildManager>().LeaveGuild);
        OpenContests("ID_QUEST_TAB_CLAN");
        Assert.Single(Scenes.All<QuestNoClanWidget>());
        Assert.Empty(Contests);

        // Single makes the test fail here if the tag finds no clan or more than one.
        var clan = Call<List<Guild>>(done => Get<GuildManager>().SearchGuild(new() { Tag = "NLAMP" }, done)).Single();
        Call<GuildInfo>(done => Get<GuildManager>().JoinGuild(clan.Id, "", done));
        // The join went past the window, so the window is told to load again.
        Find<QuestListWindowController>()!.Reload();

        Until(() => Contests is ["clan_kettle"]);
        Assert.Empty(Scenes.All<QuestNoClanWidget>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_reward_that_waits_in_a_clans_contest_comes_by_mail_when_the_player_is_out_of_the_clan(bool isSentAway)
    {
        Arrange(player => player.Report(PlayerActivity.CompleteBattle, new { mode = "towerdungeon", won = true }, 60));
        OpenContests("ID_QUEST_TAB_CLAN");
        Until(() => Shows("Reward waiting"));
        PressKey(Key.Escape);
        UntilFront<HubUIController>();
        UntilIdle();
        // Noted once the hub is idle, because the wait below compares with exact differences.
        var (letters, contests, coins) = (CountBadges(NotificationType.MAIL), CountBadges(NotificationType.QUEST), Stat.SoftCurrency);

        if (isSentAway)
            SendPlayerAway();
        else
            LeaveClan();
        // Both counts are compared as one pair: the letter must have arrived and the contest's
        // badge must be gone at the same moment.
        Until(() => (CountBadges(NotificationType.MAIL), CountBadges(NotificationType.QUEST)) == (letters + 1, contests - 1));

        Open<MailboxController>(Const.MAILBOX_SCREEN_PREFAB, UILayer.POPUP);
        Until(() => Shows("One Kettle for All"));
        Tap("One Kettle for All");
        UntilFront<MailMessageController>();
        Assert.True(Shows("One Kettle for All: this was waiting"));
        Tap("ID_MAIL_TAKE");
        Until(() => Shows("Taken"));
        // The letter pays the 1500 that was waiting in the contest, counted from the balance
        // before the player left.
        Assert.Equal(coins + 1500, Stat.SoftCurrency);

        // The next clan is as far, but a milestone pays only once.
        Call<GuildInfo>(done => Get<GuildManager>().JoinGuild("NLAMP", "", done));
        OpenContests("ID_QUEST_TAB_CLAN");
        Until(() => Contests is ["clan_kettle"]);
        // Shows that the points would reach the milestone, so the missing reward below isn't due
        // to a lack of progress.
        Assert.True(Scenes.All<QuestListCell>()[0].Contest!.Progress.EarnedPoints >= 600);
        Assert.False(Shows("Reward waiting"));

        static int CountBadges(NotificationType type) => NotificationsManager.Instance.GetNotificationsCountForType(type);
    }

    [Fact]
    public void A_contest_without_milestones_shows_its_points_alone()
    {
        var cell = Place<QuestListCell>(Const.QUEST_LIST_CELL_PREFAB);
        cell.Init(new() { Quest = new() { GamedataID = "lamp_race" }, MilestonePoints = [70] });
        // Must also work on a cell that has no progress widgets, as the last assertion confirms.
        cell.PlayMilestoneBar();

        Assert.Equal("70 points", Text("MilestoneScore"));
        Assert.Null(cell.GetInChildren<ProgressWidgetsController>());
    }

    private void LeaveClan()
    {
        // Only opens the question; the player is out of the clan after the tap on its button.
        GuildKickLeavePopupController.LeaveClan();
        UntilFront<GuildKickLeavePopupController>();
        Tap("ConfirmButton");
    }

    private void SendPlayerAway()
    {
        using var other = new TestClient(Server);
        // The requests run one after another as a second user. The player is first made a plain
        // member and then sent away, so the server handles the kick with the lower rank in place.
        Await(Task.Run(async () =>
        {
            await other.ConnectAsync();
            await other.SignInAsync("other");
            await other.RequestAsync("/guild/SetRank", new { targetUserId = PlayerId, rank = GuildUserStatus.MEMBER });
            return await other.RequestAsync("/guild/KickUser", new { targetId = PlayerId });
        }));
    }

    private void OpenFirstContest()
    {
        Tap(Scenes.All<QuestListCell>()[0].Get<Button>()!);
        UntilFront<QuestInfoWindowController>();
        // The window can be in front before its main tab exists, and callers tap the tabs straight
        // away.
        Until(() => Scenes.All<QuestInfoMainTab>().Count > 0);
    }

    /// <summary>
    /// The tab is chosen by its text key. The list widget has to exist before the tap, and the
    /// frames after it let the new tab fill before a caller reads the cells.
    /// </summary>
    private void OpenContests(string tab = "ID_QUEST_TAB_SOLO")
    {
        GoToFeature(Feature.Quests);
        UntilFront<QuestListWindowController>();
        Until(() => Scenes.All<QuestListWidget>().Count > 0);
        Tap(tab);
        Frame(5);
    }
}
