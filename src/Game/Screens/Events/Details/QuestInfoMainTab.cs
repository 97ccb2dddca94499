/*
 * Fills a contest's main page from the window's config in three parts: points and ranks, the
 * contest's cell, and the objectives. SetLeaderboards is separate because QuestInfoController
 * shows the page before the rankings are there and calls it again afterwards. The cell's timer
 * leads to UpdateTime, which rebuilds what depends on the contest's time.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The overview of a contest: its picture, the player's points and ranks, and what earns points.</summary>
public sealed class QuestInfoMainTab : QuestInfoTab
{
    [Stored] private QuestListCell? QuestCell = null;
    [Stored] private QuestObjectiveListWidget? ObjectiveList = null;
    [Stored] private QuestInfoLeaderboardsWidget? LeaderboardsWidget = null;

    /// <summary>Tells the place among all only once it can't change any more.</summary>
    [Stored] private bool FinalRankOnly = false;

    private QuestInfoWindowController.Config config = null!;

    protected override void Show(QuestInfoWindowController.Config config)
    {
        this.config = config;
        SetLeaderboards();
        SetQuestCell();
        SetObjectiveList();
    }

    public void SetLeaderboards()
    {
        LeaderboardsWidget.SafeSetActive(config.HasRankings);
        var (contest, type) = (config.Contest, config.Contest.Row.EventType);
        bool isGlobal = contest.Quest.EventType == QuestEvent.Type.Global, isClan = type == QuestEventInfoData.GUILD;
        // With FinalRankOnly set, a global contest shows this rank only once its time is Previous;
        // without it, at any time.
        bool hasGlobalRank = isGlobal && !(FinalRankOnly && contest.QuestTime != QuestEvent.QuestTime.Previous);
        // Only a global contest between players takes the score from the leaderboard. The others
        // use the points of UserQuest, and whatever is missing counts as 0.
        int points = isGlobal && !isClan ? config.UserLeaderboard?.Score ?? 0 : contest.UserQuest?.Points ?? 0;
        LeaderboardsWidget?.Init(new()
        {
            TotalPoints = Math.Max(0, points),
            GlobalRank = hasGlobalRank ? DescribeRank(isClan ? config.GuildLeaderboard?.Rank : config.UserLeaderboard?.Rank) : "",
            GuildRank = isGlobal && isClan ? DescribeRank(contest.UserQuest?.GetUserRank(ServiceLocator.Require<IUserProvider>().User?.Id ?? "")) : "",
        });
    }

    /// <summary>
    /// A comparison with null is false, so null, 0 and negative ranks all read as not ranked.
    /// </summary>
    private string DescribeRank(int? rank) => rank >= 1 ? $"{rank}" : LocalizeText("ID_QUEST_LEADERBOARD_INFO_USER_NOT_RANKED");

    private void SetQuestCell()
    {
        // The with expression makes a copy, so the shared contest keeps its ranked rewards for the
        // other pages and windows.
        QuestCell?.Init(config.Contest with { RankedRewards = [], TimerCallback = UpdateTime });
        QuestCell?.PlayMilestoneBar();
    }

    /// <summary>The contest has begun or ended.</summary>
    private void UpdateTime()
    {
        var shown = config.Contest.QuestTime;
        config.Contest.UpdateTime();
        // The timer may fire without a change of QuestTime; then nothing is rebuilt.
        if (config.Contest.QuestTime == shown)
            return;
        // The single page starts over, which also loads the rankings anew and comes back here
        // through Show. In a window with tabs only the cell is renewed.
        if (_parent is QuestInfoController page)
            page.Init(config);
        else
            SetQuestCell();
    }

    private void SetObjectiveList() => ObjectiveList?.Init(new()
    {
        Quest = config.Contest.Quest,
        QuestObjectives = Gamedata.QuestEventSetup.FindMultipleByPK(config.Contest.Quest.GamedataID),
    });
}
