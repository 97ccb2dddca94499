/*
 * Draws one contest in a scrolling list from a Config that the list prepares. Init stores the
 * config in Contest and then runs the setters, which read it back, so most of them need Init to
 * have run first. The picture comes from a stream path or a local icon, and the time text follows
 * the phase recorded in the config. Clicks hand the same config on to the detail window or turn it
 * into one for the rewards window. The claim button is checked again when a quest gift is claimed.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Pellam.UI.News;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A contest: its picture, its time and how far the player is.</summary>
public sealed class QuestListCell : ScrollViewCell
{
    public sealed record Config
    {
        /// <summary>Called when the contest begins or ends.</summary>
        public Action? TimerCallback;
        public required QuestEvent Quest;
        public QuestEvent.QuestTime QuestTime;

        /// <summary>The progress of the player, or in a clan contest of his clan; null before it begins.</summary>
        public UserQuestEvent? UserQuest;
        /// <summary>
        /// When its score is 0 or more, the list takes the points from here rather than from
        /// UserQuest.
        /// </summary>
        public EventStanding? UserStanding;
        public List<MilestoneRewardsData> Milestones = [];
        public List<LeaderboardRewardsData> RankedRewards = [];

        /// <summary>The earned points for each milestone.</summary>
        public List<int> MilestonePoints = [];
        public int CurrentMilestoneIndex;

        /// <summary>
        /// Built anew on each read from the three fields above, so it follows changes to them. Keep
        /// it in a local when several values are needed.
        /// </summary>
        public MilestoneProgress Progress => new(Milestones, MilestonePoints, CurrentMilestoneIndex);

        /// <summary>
        /// Needs a contest with game data. The window's FilterQuests drops contests without a row
        /// before they get here.
        /// </summary>
        public QuestEventInfoData Row => Quest.GetGameData()!;

        /// <summary>What the player lacks to be ranked; 0 or less once he is.</summary>
        public int PointsNeeded => Row.MinimumPoints - Progress.EarnedPoints;

        /// <summary>
        /// Records the phase at the moment of the call; it doesn't move on by itself. It has to run
        /// before Init, because SetTimeText picks the countdown by it.
        /// </summary>
        public void UpdateTime() => QuestTime = Quest.GetQuestTime(ServiceLocator.Require<ITimeProvider>().GetUTCTime());
    }

    private const string DEFAULT_ICON = Const.QUESTS_ICONS_DIR + "icon_quest_default";

    [Stored] private UIImage? Picture = null;
    [Stored] private SceneObject? Spinner = null;
    [Stored] private Label? NameText = null;
    [Stored] private Label? DescriptionText = null;
    [Stored] private SceneObject? SoloBackground = null;
    [Stored] private SceneObject? ClanBackground = null;
    [Stored] private Label? MilestoneName = null;
    [Stored] private Label? MilestoneScore = null;
    [Stored] private ProgressWidgetsController? MilestoneBar = null;
    [Stored] private QuestInfoRewardsWidget? Rewards = null;
    [Stored] private TimerWidgetController? TimerWidget = null;
    [Stored] private ButtonBaseController? ClaimButton = null;

    /// <summary>
    /// Null until Init has run, which is why the handlers check it.
    /// </summary>
    public Config? Contest { get; private set; }

    public void Init(Config config)
    {
        // Set ahead of the calls below, since SetBackground, SetMilestone and SetRewards read it
        // without a null check.
        Contest = config;
        var row = config.Row;
        // A stream path takes precedence over the local picture.
        if (row.StreamImagePath == "")
            SetImageLocal(row.ImagePath);
        else
            SetImageFromUrl(row.StreamImagePath);
        NameText.SafeSetText(LocalizeText(row.NameLocId));
        DescriptionText.SafeSetText(LocalizeText(row.DescriptionLocId));
        SetBackground();
        SetTimeText();
        SetMilestone();
        SetRewards();
        SetClaimState();
    }

    /// <summary>
    /// The path is relative to the quest icons folder, whereas DEFAULT_ICON already includes that
    /// folder.
    /// </summary>
    public void SetImageLocal(string iconPath) => NewsHelper.ShowLocalImage(Picture, Const.QUESTS_ICONS_DIR + iconPath, Spinner, DEFAULT_ICON);

    public void SetImageFromUrl(string imgPath) => NewsHelper.LoadImage(Picture, imgPath, Spinner, DEFAULT_ICON);

    /// <summary>Lists of past contests hold both kinds.</summary>
    public void SetBackground()
    {
        SoloBackground.SafeSetActive(Contest!.Row.EventType == QuestEventInfoData.USER);
        ClanBackground.SafeSetActive(Contest.Row.EventType == QuestEventInfoData.GUILD);
    }

    /// <summary>
    /// The phase decides which end of the contest counts: an ended one shows the time since End, an
    /// upcoming one counts down to Start and a running one to End. Only the two countdowns get the
    /// callback, as an ended contest has no further phase to enter.
    /// </summary>
    public void SetTimeText()
    {
        if (Contest is not { } shown)
            return;
        if (shown.QuestTime == QuestEvent.QuestTime.Previous)
            TimerWidget?.ShowTimeSince(shown.Quest.End, LocalizeText("ID_QUEST_CELL_PREVIOUS_TIME_TEXT_FORMAT"));
        else if (shown.QuestTime == QuestEvent.QuestTime.Upcoming)
            TimerWidget?.Init(shown.Quest.Start, shown.TimerCallback, LocalizeText("ID_QUEST_CELL_UPCOMING_TIME_TEXT_FORMAT"));
        else
            TimerWidget?.Init(shown.Quest.End, shown.TimerCallback, LocalizeText("ID_QUEST_CELL_ACTIVE_TIME_TEXT_FORMAT"));
    }

    /// <summary>
    /// Hands over a new config each time, which matters because the widget's Init changes the flags
    /// in the one it gets. With ShowBoth off, ranked rewards appear only when there is no milestone
    /// to preview or the last one is ahead.
    /// </summary>
    public void SetRewards() => Rewards?.Init(new()
    {
        Milestones = Contest!.Milestones,
        RankedRewards = Contest.RankedRewards,
        MilestonePoints = Contest.MilestonePoints,
        HasMilestoneRewards = Contest.Milestones.Count > 0,
        HasRankedRewards = Contest.RankedRewards.Count > 0,
        ShowBoth = false,
    });

    /// <summary>The bar fills from the start.</summary>
    public void PlayMilestoneBar()
    {
        // Without a current milestone there is nothing to fill, so the bar stays as it is.
        if (MilestoneBar is not { } bar || Contest?.Progress is not { Current: not null } progress)
            return;
        bar.Set(0, "");
        // Beyond the last milestone the fraction exceeds 1, so 150 points of 100 would give 1.5;
        // the cap ends the animation at a full bar.
        bar.Animate(Math.Min(1, progress.Fraction), timeOverride: 0.6f);
    }

    public void SetMilestoneBar(float progress) => MilestoneBar?.Set(progress, "");

    [Handler]
    public void OnClickCell()
    {
        if (Contest is not { } shown)
            return;
        // Reporting is optional: without an analytics service the window still opens.
        ServiceLocator.Get<IAnalyticsManager>()?.ReportEvent(new ButtonPressed_AnalyticEvent(shown.Row.EventType + "_EVENT_DETAILS", shown.Quest.GamedataID));
        WindowsManager.Open<QuestInfoWindowController>(Const.QUEST_INFO_PREFAB, UILayer.POPUP)?.Init(new() { Contest = shown });
    }

    [Handler]
    public void OnClickClaimRewards()
    {
        if (Contest is { } shown)
            WindowsManager.Open<QuestRewardListController>(Const.QUEST_REWARDS_PREFAB, UILayer.POPUP)?.Init(ColiseumQuestRewardController.Config.Of(shown));
    }

    /// <summary>
    /// Lets the claim button change after a claim without the list being built again.
    /// </summary>
    protected override void OnCreate() => Listen(GameEventsConstants.ON_QUEST_GIFT_CLAIMED, SetClaimState);

    /// <summary>A contest without milestones has only points.</summary>
    private void SetMilestone()
    {
        var progress = Contest!.Progress;
        bool hasMilestones = progress.Current != null;
        // The index counts from 0 and the text from 1, so index 2 is shown as milestone 3.
        MilestoneName.SafeSetText(hasMilestones ? LocalizeText("ID_REWARDS_MILESTONE", progress.CurrentIndex + 1) : "");
        MilestoneScore.SafeSetText(progress.ScoreText);
        MilestoneBar.SafeSetActive(hasMilestones);
        if (hasMilestones)
            SetMilestoneBar(progress.Fraction);
    }

    /// <summary>
    /// The null check is needed because the claim event can reach a cell before Init has given it a
    /// contest.
    /// </summary>
    private void SetClaimState() =>
        ClaimButton.SafeSetActive(Contest != null && QuestEventsManager.HasReward(Contest.Quest.ID, QuestEventsManager.AnyMilestone));
}
