using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>The rewards of a contest or an arena season: one list for its milestones and one for its ranks, switched in the top bar.</summary>
public sealed class ColiseumQuestRewardController : UIComponentBase, ITopBarTabManager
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
        public EventType Event;
        public string ScrollViewCellPrefab = Const.QUEST_REWARD_CELL_PREFAB;

        public override void ClearCallback() => RankedNotificationClick = null;
    }

    private const int RANKED_TAB = 1;

    [Stored] private Transform RewardListContainer = null!;
    [Stored] private WidgetType TitleType = WidgetType.Title;

    private readonly Dictionary<int, QuestRewardListWidget> tabs = [];
    private Config config = new();
    private int selectedTab;

    /// <summary>Whether changing the tab also changes the top bar's title. The owner sets it while its screen is in front.</summary>
    public bool SetTitle { get; set; }

    public string Title { get; private set; } = "";

    public OverlayController? TopBar => field = field.Live() ?? ServiceLocator.Get<OverlayController>();

    public void Init(Config config)
    {
        this.config = config;
        RemoveRewardList();
        selectedTab = 0;
        SetTopBarTabs(firstLoad: true);
    }

    /// <param name="firstLoad">Also loads the list. The bar loses its tabs while another screen is in front: then only they are missing.</param>
    public void SetTopBarTabs(bool firstLoad)
    {
        bool hasMilestones = config.Milestones is { Count: > 0 }, hasRanked = config.RankedRewards is { Count: > 0 };
        if (hasRanked && !hasMilestones)
            selectedTab = RANKED_TAB;
        ShowNotification(selectedTab);
        if (TopBar?.GetWidgetInstance<TopBarTabWidgetController>() is not { } strip)
            return;

        bool hasBoth = hasMilestones && hasRanked;
        strip.SafeSetActive(hasBoth);
        var tabs = new TopBarTabWidgetController.Config { Callback = this, DefaultTab = selectedTab, FirstLoad = firstLoad };
        if (hasBoth)
        {
            AddTab(tabs, QuestRewardListWidget.MILESTONES, "ID_TOPBAR_TAB_MILESTONES");
            AddTab(tabs, QuestRewardListWidget.RANKED, "ID_TOPBAR_TAB_RANKED");
        }
        strip.Init(tabs);
    }

    public void TabClicked(int tabId, string tabName)
    {
        if (tabName != "")
        {
            Title = LocalizeText("ID_HEADER_QUEST_LIST_TAB_" + tabName.ToUpperInvariant());
            if (SetTitle)
                ChangeTopBarTitle();
        }
        ShowNotification(tabId);
        tabs.GetValueOrDefault(selectedTab).SafeSetActive(false);
        if (tabs.TryGetValue(tabId, out var list))
            list.SafeSetActive(true);
        else
            LoadList(tabId);
        selectedTab = tabId;
    }

    public void RemoveRewardList()
    {
        foreach (var list in tabs.Values)
            list.Live()?.Object.Destroy();
        tabs.Clear();
    }

    /// <summary>A single list has no title of its own: the bar keeps the screen's.</summary>
    public void ChangeTopBarTitle()
    {
        if (Title != "")
            TopBar?.SetWidgetText(TitleType, Title);
    }

    private void ShowNotification(int tabId)
    {
        if (TopBar?.GetWidgetInstance<TopBarNotificationWidget>(WidgetType.Notification) is not { } notification)
            return;
        bool hasPoints = config.PointsNeeded != int.MinValue, hasText = tabId == RANKED_TAB && config.RankedNotificationText != "";
        notification.SafeSetActive(hasPoints || hasText);
        if (hasPoints)
        {
            string icon = config.Event == EventType.Coliseum ? Const.INLINE_ICON_POINTS : Const.INLINE_ICON_STAR;
            notification.ShowRanking(config.PointsNeeded < 1, config.MinimumPoints, icon);
        }
        else if (hasText)
        {
            notification.Init(config.RankedNotificationClick, config.RankedNotificationText);
        }
    }

    private void AddTab(TopBarTabWidgetController.Config tabs, string name, string label)
    {
        tabs.TabNamesAndPips.Add(name, 0);
        tabs.TabNamesAndTabLocalizedLabel.Add(name, LocalizeText(label));
    }

    private void LoadList(int tabId)
    {
        if ((config.Milestones == null && config.RankedRewards == null)
            || UIPrefabsManager.LoadInto<QuestRewardListWidget>(RewardListContainer, Const.QUEST_REWARD_LIST_PREFAB) is not { } list)
            return;
        tabs[tabId] = list;
        list.Init(new()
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
    }
}
