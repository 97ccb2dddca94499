/*
 * Draws one day of a login calendar from a Config that holds the day's own index beside the
 * player's position. The config derives from these whether the day is claimed or ready, and Init
 * turns that into one of three animations.
 */
using Brask.Client;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A day of a calendar, with its reward.</summary>
public sealed class DailyLoginCellController : ScrollViewCell
{
    public sealed class Config
    {
        public int DayIndex;

        /// <summary>Has a frame of its own.</summary>
        public bool Special;

        /// <summary>Null if the game data names an unknown one.</summary>
        public IConsumable? Reward;
        public int CurrentDayIndex;
        public int LastClaimedIndex;

        /// <summary>
        /// Indices start at 0, so a LastClaimedIndex of 2 marks the first three days, and −1 marks
        /// none.
        /// </summary>
        public bool IsClaimed => DayIndex <= LastClaimedIndex;

        /// <summary>
        /// Once today's reward is claimed, CurrentDayIndex equals LastClaimedIndex, so no day is
        /// ready.
        /// </summary>
        public bool IsReady => !IsClaimed && DayIndex == CurrentDayIndex;
    }

    private const string ANIM_IDLE = "DailyRewardsCellIdle";
    private const string ANIM_READY = "DailyRewardsCellReady";
    private const string ANIM_CLAIMED = "DailyRewardsCellClaimed";

    [Stored] private ItemInfoWidget _CardContainer = null!;
    [Stored] private Label _HeaderText = null!;
    [Stored] private SceneObject _SpecialFrame = null!;
    [Stored] private ClipPlayer _StateAnimation = null!;

    public void Init(Config config)
    {
        _CardContainer.ShowItem(config.Reward);
        _HeaderText.Text = LocalizeText("ID_DAILY_REWARDS_DAY_FORMAT", config.DayIndex + 1);
        _SpecialFrame.Active = config.Special;
        _StateAnimation.Play(config.IsClaimed ? ANIM_CLAIMED : config.IsReady ? ANIM_READY : ANIM_IDLE);
    }
}
