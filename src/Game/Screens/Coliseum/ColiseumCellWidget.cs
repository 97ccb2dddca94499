/*
 * Draws a coliseum season's card and opens the screens behind its buttons. Init stores the config
 * that everything else reads, then fills picture, name, rules, time and milestone. IsCurrent picks
 * the running or the finished timer and also where the main button leads; together with IsOpen it
 * decides whether the progress bar replaces the restrictions. The widgets are optional, so prefabs
 * may leave some out. When the running season ends, the timer calls back and the config's owner is
 * told.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.UI.News;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A season's card. Before the player has joined it shows the rules, afterwards the progress to the next milestone.</summary>
public sealed class ColiseumCellWidget : UIComponentBase
{
    public sealed class Config
    {
        public Coliseum Coliseum = null!;

        /// <summary>Called when the running season ends.</summary>
        public Action? TimerCallback;

        /// <summary>The season is running.</summary>
        public bool IsCurrent;

        /// <summary>The player has joined it.</summary>
        public bool IsOpen;
        public bool ShowHelpButton = true;
    }

    private const string DEFAULT_ICON = Const.COLISEUM_ICONS_DIR + "icon_coliseum_default";

    [Stored] private UIImage? Image = null;
    [Stored] private SceneObject? Spinner = null;
    [Stored] private Label? NameText = null;
    [Stored] private TimerWidgetController? ActiveTimerWidget = null;
    [Stored] private TimerWidgetController? CompletedTimerWidget = null;
    [Stored] private ColiseumRestrictionWidget? Restrictionwidget = null;
    [Stored] private Label? MilestoneNameText = null;
    [Stored] private Label? MilestoneScoreText = null;
    [Stored] private ProgressWidgetsController? ExperienceBarWidget = null;
    [Stored] private ButtonBaseController? Button = null;
    [Stored] private SceneObject? HelpButton = null;

    private Config config = new();

    /// <summary>
    /// Usable only after Init has given a season with game data; the empty config from the field
    /// above has none.
    /// </summary>
    private ColiseumData Data => config.Coliseum.GetGameData()!;

    public void Init(Config config)
    {
        // Comes first because Data and the methods called below read the field, not the parameter.
        this.config = config;
        HelpButton.SafeSetActive(config.ShowHelpButton);
        ShowPicture();
        NameText.SafeSetText(LocalizeText(Data.LocName));
        Restrictionwidget?.Init(new()
        {
            Restrictions = Gamedata.ColiseumRestrictions.FindByPK(config.Coliseum.GameDataId),
            Bonuses = Gamedata.ColiseumBonus.FindByPK(config.Coliseum.GameDataId),
        });
        ShowTime();
        ShowMilestone(MilestoneProgress.Find(config.Coliseum));
        // A finished season shows its restrictions even to a player who had joined, because the
        // bar needs both flags.
        bool isJoined = config is { IsCurrent: true, IsOpen: true };
        Restrictionwidget.SafeSetActive(!isJoined);
        ExperienceBarWidget.SafeSetActive(isJoined);
        Button?.SetText(LocalizeText(config.IsCurrent ? "ID_COLISEUM_CELL_ENTER_BUTTON" : "ID_COLISEUM_CELL_VIEW_RESULTS_BUTTON"));
    }

    /// <summary>
    /// Also lets the card's owner move the bar without a new Init; the bar's text stays empty.
    /// </summary>
    public void SetMilestoneBar(float progress) => ExperienceBarWidget?.Set(progress, "");

    [Handler]
    public void ClickedButton()
    {
        // A running season leads to its info screen, where IsOpen tells whether the player has
        // joined; a finished one leads straight to the leaderboard.
        if (config.IsCurrent)
        {
            WindowsManager.Open<ColiseumInfoWindowController>(Const.COLISEUM_INFO_SCREEN_PREFAB, UILayer.POPUP)
                ?.Configure(new ColiseumInfoWindowController.Config { Coliseum = config.Coliseum, IsOpen = config.IsOpen });
        }
        else
        {
            WindowsManager.Open<ColiseumLeaderboardWindowController>(Const.COLISEUM_LEADERBOARD_SCREEN_PREFAB, UILayer.POPUP)
                ?.Init(new() { Coliseum = config.Coliseum, IsCurrent = config.IsCurrent });
        }
    }

    [Handler]
    public void ClickedViewRewards()
    {
        // Starts from the season's shared reward settings and adds what depends on this card:
        // whether the season runs, and the notice about the points needed for a ranking, which
        // opens the rules when clicked.
        var rewards = ColiseumQuestRewardController.Config.Of(config.Coliseum);
        rewards.IsCurrent = config.IsCurrent;
        rewards.RankedNotificationText = LocalizeText("ID_COLISEUM_RANKED_NOTIFICATION_INCOMPLETE_TEXT", Const.INLINE_ICON_STAR, Data.MinPoints);
        rewards.RankedNotificationClick = ShowRankedRules;
        WindowsManager.Open<QuestRewardListController>(Const.QUEST_REWARDS_PREFAB, UILayer.POPUP)?.Init(rewards);
    }

    private void ShowPicture()
    {
        // An empty stream path means that the picture ships with the game under the icons
        // directory; otherwise it is loaded from the stream path. Both ways get the same spinner
        // and default icon.
        if (Data.StreamImagePath == "")
            NewsHelper.ShowLocalImage(Image, Const.COLISEUM_ICONS_DIR + Data.ImagePath, Spinner, DEFAULT_ICON);
        else
            NewsHelper.LoadImage(Image, Data.StreamImagePath, Spinner, DEFAULT_ICON);
    }

    private void ShowMilestone(MilestoneProgress milestones)
    {
        // The index counts from 0 and the text from 1, so index 0 reads as milestone 1. The name
        // is hidden when there is no current milestone, while score and bar are still set.
        MilestoneNameText.SafeSetText(LocalizeText("ID_REWARDS_MILESTONE", milestones.CurrentIndex + 1));
        MilestoneNameText.SafeSetActive(milestones.Current != null);
        MilestoneScoreText.SafeSetText(milestones.ScoreText);
        SetMilestoneBar(milestones.Fraction);
    }

    private void ShowRankedRules() => Alert.Show(new()
    {
        Title = LocalizeText("ID_COLISEUM_RANKED_NOTIFICATION_HEADER", LocalizeText(Data.LocName)),
        Message = LocalizeText("ID_COLISEUM_RANKED_NOTIFICATION_BODY", Data.MinPoints),
        ButtonConfigs = [Alert.GetGenericButton("ID_COLISEUM_RANKED_NOTIFICATION_BUTTON", 0)],
        ShowClose = false,
        UILayer = UILayer.POPUP,
    });

    /// <summary>
    /// Runs when the active timer reaches the season's end. IsCurrent isn't changed here, so the
    /// card keeps its running layout and button until Init is called with a new config.
    /// </summary>
    private void OnSeasonEnd()
    {
        ActiveTimerWidget?.TimeLabel.SafeSetText(LocalizeText("ID_COLISEUM_OVER"));
        config.TimerCallback?.Invoke();
    }

    private void ShowTime()
    {
        ActiveTimerWidget.SafeSetActive(config.IsCurrent);
        CompletedTimerWidget.SafeSetActive(!config.IsCurrent);
        // Both timers use the season's end: a running season counts down to it and reports when it
        // is reached, a finished one shows the time since and needs no callback.
        if (config.IsCurrent)
            ActiveTimerWidget?.Init(config.Coliseum.End, OnSeasonEnd, LocalizeText("ID_COLISEUM_CELL_ACTIVE_TIME_TEXT_FORMAT"));
        else
            CompletedTimerWidget?.ShowTimeSince(config.Coliseum.End, LocalizeText("ID_COLISEUM_CELL_PREVIOUS_TIME_TEXT_FORMAT"));
    }
}
