/*
 * Fills the summary from the Config given to Init, then replays the change in points as a sequence
 * of steps. The sequence takes the player's present points, subtracts DeltaPoints to get the
 * earlier standing, and moves the bar from one to the other. The bar's callback, OnProgressBarSet,
 * reads _currentMilestone, so that field has to be set before each fill. The rewards, or a text in
 * their place, come last.
 */
using System.Globalization;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Gameplay.Combat;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Simulation.SimSystem;

namespace Brask.Sarvik.UI;

/// <summary>The summary after a coliseum battle: its points, and how far they lead towards the next milestone.</summary>
public sealed class ColiseumResultsScreenController : SarvikWindowController
{
    public sealed class Config
    {
        public ResultTypes MatchResult;

        /// <summary>In seconds.</summary>
        public int TimeTaken;

        /// <summary>That is why the battle is lost, though heroes still stand.</summary>
        public bool TimesUp;
        public List<ProductDrop> Rewards = [];

        /// <summary>What the battle has added to the player's points, or taken from them.</summary>
        public int DeltaPoints;

        /// <summary>How many wins in a row this defeat has ended.</summary>
        public int LostStreak;
        /// <summary>
        /// An id without a season or without progress leaves the summary without its animation and
        /// without the part on rewards.
        /// </summary>
        public string ColiseumId = "";
    }

    /// <summary>
    /// Time for each milestone whose bar is filled to the end; the last fill takes the bar's own
    /// time.
    /// </summary>
    private const float FILL_SECONDS = 0.25f;

    [Stored] private SceneObject? _VictoryLabel = null;
    [Stored] private SceneObject? _DefeatLabel = null;
    [Stored] private SceneObject? _RewardsGroup = null;
    [Stored] private SceneObject? _TextNoRewards = null;
    [Stored] private UIItemRewardListView? _ItemRewardListView = null;
    [Stored] private Label? _TimeTaken = null;
    [Stored] private Label? _DeltaPoints = null;
    [Stored] private Label? _TextMilestone = null;
    [Stored] private Label? _MilestoneScoreText = null;
    [Stored] private ProgressWidgetsController _ProgressBarWidget = null!;

    private Config _config = new();

    /// <summary>The milestone whose bar is shown.</summary>
    private MilestoneRewardsData? _currentMilestone;

    public void Init(Config config)
    {
        _config = config;
        // Both stay hidden until ShowRewards picks one after the animation.
        _RewardsGroup.SafeSetActive(false);
        _TextNoRewards.SafeSetActive(false);
        _VictoryLabel.SafeSetActive(config.MatchResult == ResultTypes.WIN);
        _DefeatLabel.SafeSetActive(config.MatchResult == ResultTypes.LOSS);
        _TimeTaken.SafeSetText(BattleTime.FormatResult(config.TimeTaken, config.TimesUp));
        WindowsManager.Instance?.BackButtonEnabled = true;

        if (ServiceLocator.Get<ColiseumManager>() is { } coliseums
            && coliseums.GetColiseumById(config.ColiseumId) is { } coliseum
            && coliseums.UserColiseum.GetUserColiseumProgress(config.ColiseumId) is { } progress)
            Run(AnimateColiseumResults(coliseum, progress.Points));
    }

    [Handler]
    public void OnClickContinue() => Close(_ => CombatGameManager.Instance?.Cleanup(changeMode: true));

    /// <param name="value">How full the bar is.</param>
    public void OnProgressBarSet(float value)
    {
        // Turns the bar's fraction back into points, cut to a whole number: 0.5 of a milestone at
        // 300 points gives 150. Without a milestone the text stays.
        if (_currentMilestone is { } milestone)
            _MilestoneScoreText.SafeSetText(QuestMilestoneWidget.FormatScore((int)(milestone.MilestonePoints * value), milestone));
    }

    /// <param name="points">After the battle.</param>
    private IEnumerator<Wait> AnimateColiseumResults(Coliseum coliseum, int points)
    {
        // The points already include this battle: 460 after a gain of 460 give 0 before it, and
        // 100 after a loss of 12 give 112.
        var before = MilestoneProgress.Find(coliseum, points - _config.DeltaPoints);
        var after = MilestoneProgress.Find(coliseum, points);
        // The format writes a gain as +460, a loss as -12 and no change as a bare 0.
        _DeltaPoints.SafeSetText(Const.INLINE_ICON_POINTS + _config.DeltaPoints.ToString("+0;-0;0", CultureInfo.InvariantCulture));
        _ProgressBarWidget.OnAnimateCallback = OnProgressBarSet;
        _ProgressBarWidget.SafeSetActive(after.Current != null);
        ShowMilestone(before);
        _ProgressBarWidget.Set(before.Fraction, "");

        yield return Wait.Seconds(1);
        UISounds.Play("battle_results_stinger");
        yield return Wait.Seconds(0.5f);

        // Runs once for each milestone passed: from index 1 to 3 it fills the bars of rows 1 and
        // 2, titled 2 and 3. A loss, or a gain within one milestone, skips it.
        for (int reached = before.CurrentIndex; reached < after.CurrentIndex; reached++)
        {
            _TextMilestone.SafeSetText(LocalizeText("ID_REWARDS_MILESTONE", reached + 1));
            _currentMilestone = after.Rows[reached];
            yield return Fill(1, FILL_SECONDS);
        }
        // After a change of milestone in either direction the last fill starts from an empty bar;
        // otherwise it goes on from the earlier fraction.
        if (after.CurrentIndex != before.CurrentIndex)
            _ProgressBarWidget.Set(0, "");
        ShowMilestone(after);
        yield return Fill(after.Fraction, 0);
        // The fill's callback writes scores computed from fractions, so the exact ScoreText is set
        // again.
        ShowMilestone(after);
        ShowRewards(after.ReachedCount > before.ReachedCount ? after.ReachedCount : 0);
    }

    private void ShowMilestone(MilestoneProgress milestones)
    {
        _currentMilestone = milestones.Current;
        _TextMilestone.SafeSetText(LocalizeText("ID_REWARDS_MILESTONE", milestones.CurrentIndex + 1));
        _TextMilestone.SafeSetActive(milestones.Current != null);
        _MilestoneScoreText.SafeSetText(milestones.ScoreText);
    }

    /// <param name="seconds">0: the bar's own time.</param>
    private Wait Fill(float progress, float seconds)
    {
        bool isFilled = false;
        _ProgressBarWidget.Animate(progress, () => isFilled = true, seconds);
        return Wait.Until(() => isFilled);
    }

    /// <param name="milestone">The last that this battle has reached; 0: none.</param>
    private void ShowRewards(int milestone)
    {
        _RewardsGroup.SafeSetActive(_config.Rewards.Count > 0);
        _TextNoRewards.SafeSetActive(_config.Rewards.Count == 0);
        // These texts go to the label that is active only without rewards. A lost streak comes
        // first, then a season that is no longer available and brought no points, then a
        // milestone; where none applies, the label keeps its text.
        if (_config.LostStreak > 0)
        {
            var (before, now) = (ColiseumStatsWidget.FormatMultiplier(Gamedata, _config.LostStreak), ColiseumStatsWidget.FormatMultiplier(Gamedata, 0));
            _TextNoRewards?.Get<Label>().SafeSetText(LocalizeText("ID_COLISEUM_STREAK_LOST", _config.LostStreak, before, now));
        }
        else if (_config.DeltaPoints == 0 && ServiceLocator.Get<ColiseumManager>()?.IsColiseumAvailable(_config.ColiseumId) == false)
        {
            _TextNoRewards?.Get<Label>().SafeSetText(LocalizeText("ID_COLISEUM_ENDED_FIRST"));
        }
        else if (milestone > 0)
        {
            _TextNoRewards?.Get<Label>().SafeSetText(LocalizeText("ID_COLISEUM_MILESTONE_REACHED", milestone));
        }
        if (_config.Rewards.Count > 0)
            _ItemRewardListView?.Init([.. _config.Rewards], null);
    }
}
