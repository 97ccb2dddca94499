/*
 * Shows one day's reward and switches its marks by state. Init sets the marks once; later
 * PlayCompleteAnimation completes today's cell, and OnCellRestored completes one that was bought
 * back. A click opens the restore window with the config kept from Init. Cells that only fill the
 * grid get SetBlankCell instead of Init.
 */
using Brask.Client;
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A day of a login streak.</summary>
public sealed class DailyChallengeRewardCell : ScrollViewCell
{
    public enum RewardState
    {
        Upcoming = 0,
        Complete = 1,

        /// <summary>Missed, but it can be bought back.</summary>
        Restore = 2,
        Missed = 3,

        /// <summary>Today, completed just now.</summary>
        Animate = 4,

        /// <summary>Today, not yet completed.</summary>
        Incomplete = 5,
    }

    public sealed class Config
    {
        /// <summary>Such as "Day 3".</summary>
        public required string Date;
        public required string EventId;
        public RewardState State;
        public List<IConsumable> Rewards = [];
        public string RestoreCostText = "";
        public List<GamedataKeyValueStringInteger> RestoreCost = [];

        /// <summary>The first day of the event is 1.</summary>
        public int Day;
    }

    private const string ANIM_COMPLETE = "DailyChallengeDayComplete";

    [Stored] private SceneObject _Body = null!;
    [Stored] private Label _Date = null!;
    [Stored] private ItemInfoWidget _InfoWidget = null!;
    [Stored] private SceneObject _Today = null!;
    [Stored] private SceneObject _CompleteState = null!;
    [Stored] private SceneObject _MissedState = null!;
    [Stored] private ButtonBaseController _RestoreButton = null!;
    [Stored] private ClipPlayer? _CompleteAnimation = null;

    private Config? config;

    /// <summary>
    /// The button's visibility serves as the flag, so it turns false once OnCellRestored has hidden
    /// the button.
    /// </summary>
    public bool CanBeRestored => _RestoreButton.Object.Active;

    public void Init(Config config)
    {
        this.config = config;
        _Date.Text = config.Date;
        // Only the first reward is shown, even if the day has several; an empty list passes null.
        _InfoWidget.ShowItem(config.Rewards.FirstOrDefault());
        // Animate looks like an uncompleted today at first. The completed mark is left off until
        // PlayCompleteAnimation runs, so that the change can be seen.
        _Today.Active = config.State is RewardState.Animate or RewardState.Incomplete;
        _CompleteState.Active = config.State == RewardState.Complete;
        // A day that can be bought back counts as missed too, and differs only by the button.
        _MissedState.Active = config.State is RewardState.Missed or RewardState.Restore;
        _RestoreButton.Object.Active = config.State == RewardState.Restore;
        _RestoreButton.SetText(config.RestoreCostText);
    }

    /// <summary>Only fills the grid.</summary>
    public void SetBlankCell() => _Body.Active = false;

    public void PlayCompleteAnimation()
    {
        // Set apart from the clip, so the day is marked as completed even if no animation is
        // stored.
        _CompleteState.Active = true;
        _CompleteAnimation?.Play(ANIM_COMPLETE);
    }

    public void OnCellRestored()
    {
        // The views alone change here; config keeps the State it was given in Init.
        _MissedState.Active = _RestoreButton.Object.Active = false;
        PlayCompleteAnimation();
    }

    [Handler]
    public void OnClick()
    {
        // A blank cell was never given a config, so clicking it does nothing.
        if (config != null)
            WindowsManager.Open<DailyChallengeRestoreWindowController>(Const.DAILY_CHALLENGE_RESTORE_WINDOW_PREFAB, UILayer.POPUP)?.Init(config);
    }
}
