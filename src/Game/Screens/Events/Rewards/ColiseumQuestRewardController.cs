/*
 * Shows a contest's or season's rewards as a milestone list, a ranked list or both. Init stores
 * the config, removes the old lists and has SetTopBarTabs decide which tabs are needed. LoadTab
 * builds the list for a tab id from that same config, and TabClicked updates the title and the
 * notification in the top bar. The ids are shared by all these steps: 0 stands for milestones and
 * RANKED_TAB for ranks.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>The rewards of a contest or an arena season: one list for its milestones and one for its ranks, switched in the top bar.</summary>
public sealed class ColiseumQuestRewardController : TopBarTabLists
{
    public enum EventType
    {
        Quest = 0,
        Coliseum = 1,
    }

    public sealed class Config : WindowConfig
    {
        public string EventId = "";
        public QuestEvent.QuestTime QuestTime;
        /// <summary>
        /// Null here and in RankedRewards makes LoadTab build no list; an empty list does not.
        /// </summary>
        public List<MilestoneRewardsData>? Milestones;
        public List<LeaderboardRewardsData>? RankedRewards;

        /// <summary>The earned points for each milestone.</summary>
        public List<int>? MilestonePoints;
        public int CurrentMilestoneIndex;
        public bool IsCurrent = true;

        /// <summary>Shown in the top bar beside the ranked rewards; empty for none.</summary>
        public string RankedNotificationText = "";
        public Action? RankedNotificationClick;

        /// <summary>What the player lacks to be ranked. Unless it is set, the top bar says nothing about it.</summary>
        public int PointsNeeded = int.MinValue;

        /// <summary>What a player needs to be ranked.</summary>
        public int MinimumPoints;
        /// <summary>
        /// Chooses the icon beside the minimum points: the points icon for Coliseum, the star for
        /// Quest.
        /// </summary>
        public EventType Event;
        public string ScrollViewCellPrefab = Const.QUEST_REWARD_CELL_PREFAB;

        /// <summary>The rewards of a contest's milestones. Its ranked rewards are for the caller to add.</summary>
        public static Config Of(QuestListCell.Config contest) => new()
        {
            EventId = contest.Quest.ID,
            QuestTime = contest.QuestTime,
            Milestones = contest.Milestones,
            MilestonePoints = contest.MilestonePoints,
            CurrentMilestoneIndex = contest.CurrentMilestoneIndex,
        };

        /// <summary>All rewards of an arena season.</summary>
        public static Config Of(Coliseum coliseum)
        {
            // Looks up the player's points for this season, taking 0 when there is no progress,
            // and works out the earned points and the current milestone from them.
            var milestones = MilestoneProgress.Find(coliseum);
            // PointsNeeded and the notification text keep their defaults, so the top bar shows no
            // notification unless the caller sets one.
            return new()
            {
                Milestones = milestones.Rows,
                RankedRewards = ServiceLocator.Require<IGamedataProvider>().Gamedata!.ColiseumPayouts.FindMultipleByPK(coliseum.GameDataId),
                MilestonePoints = milestones.Points,
                CurrentMilestoneIndex = milestones.CurrentIndex,
            };
        }

        /// <summary>
        /// Drops the delegate, so the config no longer keeps its target alive.
        /// </summary>
        public override void ClearCallback() => RankedNotificationClick = null;
    }

    /// <summary>
    /// Has to match the position of the ranked tab in SetTopBarTabs, where it comes second.
    /// </summary>
    private const int RANKED_TAB = 1;

    [Stored] private Transform RewardListContainer = null!;

    /// <summary>
    /// Until Init has run, both reward lists in here are null, so LoadTab returns null.
    /// </summary>
    private Config config = new();

    public void Init(Config config)
    {
        this.config = config;
        // The old lists were built from the previous config, so they go before the new one is
        // shown.
        RemoveRewardList();
        SelectedTab = 0;
        SetTopBarTabs(firstLoad: true);
    }

    public override void SetTopBarTabs(bool firstLoad)
    {
        // Null and empty both count as having no rewards.
        bool hasMilestones = config.Milestones is { Count: > 0 }, hasRanked = config.RankedRewards is { Count: > 0 };
        // Needed even though no tabs are shown then, because LoadTab picks the kind of list by the
        // id; with 0 it would build the milestone list.
        if (hasRanked && !hasMilestones)
            SelectedTab = RANKED_TAB;
        ShowNotification(SelectedTab);
        // Tabs are named only when there are two lists to switch between.
        if (hasMilestones && hasRanked)
            SetTabs(firstLoad, (QuestRewardListWidget.MILESTONES, "ID_TOPBAR_TAB_MILESTONES"), (QuestRewardListWidget.RANKED, "ID_TOPBAR_TAB_RANKED"));
        else
            SetTabs(firstLoad);
    }

    /// <param name="tabName">Empty for a list without a tab.</param>
    public override void TabClicked(int tabId, string tabName)
    {
        // A list without a tab leaves the title as it was.
        if (tabName != "")
            Title = LocalizeText("ID_HEADER_QUEST_LIST_TAB_" + tabName.ToUpperInvariant());
        ShowNotification(tabId);
        base.TabClicked(tabId, tabName);
    }

    public void RemoveRewardList() => RemoveLists();

    protected override Component? LoadTab(int tabId)
    {
        if (config.Milestones == null && config.RankedRewards == null)
            return null;
        var list = UIPrefabsManager.LoadInto<QuestRewardListWidget>(RewardListContainer, Const.QUEST_REWARD_LIST_PREFAB);
        // The widget gets both reward lists whichever tab it serves; ListType tells it which to
        // show.
        list?.Init(new()
        {
            EventId = config.EventId,
            ListType = tabId == RANKED_TAB ? QuestRewardListWidget.RANKED : QuestRewardListWidget.MILESTONES,
            QuestTime = config.QuestTime,
            Milestones = config.Milestones,
            RankedRewards = config.RankedRewards,
            MilestonePoints = config.MilestonePoints,
            CurrentMilestoneIndex = config.CurrentMilestoneIndex,
            IsCurrent = config.IsCurrent,
            ScrollViewCell = config.ScrollViewCellPrefab,
        });
        return list;
    }

    private void ShowNotification(int tabId)
    {
        if (TopBar?.GetWidgetInstance<TopBarNotificationWidget>(WidgetType.Notification) is not { } notification)
            return;
        // int.MinValue marks the points as unset, since 0 and other negative numbers already mean
        // that the player is ranked. The points show on both tabs, the text only on the ranked
        // one.
        bool hasPoints = config.PointsNeeded != int.MinValue, hasText = tabId == RANKED_TAB && config.RankedNotificationText != "";
        notification.SafeSetActive(hasPoints || hasText);
        if (hasPoints)
        {
            string icon = config.Event == EventType.Coliseum ? Const.INLINE_ICON_POINTS : Const.INLINE_ICON_STAR;
            // With 30 points lacking the player counts as unranked; with 0 or -20 as ranked.
            notification.ShowRanking(config.PointsNeeded < 1, config.MinimumPoints, icon);
        }
        else if (hasText)
        {
            notification.Init(config.RankedNotificationClick, config.RankedNotificationText);
        }
    }
}
