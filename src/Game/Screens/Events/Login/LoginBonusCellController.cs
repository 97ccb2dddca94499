/*
 * Works out and draws one bonus for the total of days played. FindNext picks the bonus to take
 * next, CreateConfig joins a row of game data with the user's counts, and Init draws the result as
 * claimed, claimable, in progress or locked. The popup and the widget both go through these
 * methods, so they agree on which bonus is next.
 */
using System.Globalization;
using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A bonus for the total of days played.</summary>
public sealed class LoginBonusCellController : ScrollViewCell
{
    public sealed class Config
    {
        /// <summary>Null for a bonus without a reward.</summary>
        public IConsumable? Item;

        /// <summary>The days played so far.</summary>
        public int CurrentDay;

        /// <summary>Bonuses for up to that many days are claimed.</summary>
        public int ClaimedDays;
        public int RequiredDays;

        /// <summary>The bonus to take next.</summary>
        public bool CurrentReward;

        /// <summary>
        /// Claims are kept as a number of days and not per bonus: a ClaimedDays of 10 covers the
        /// bonuses for 5 and for 10 days.
        /// </summary>
        public bool IsClaimed => ClaimedDays >= RequiredDays;

        public bool IsClaimable => !IsClaimed && CurrentDay >= RequiredDays;
    }

    private const string ANIM_CLAIMABLE = "LoginBonusCell_Claimable";
    private const string ANIM_CLAIMED = "LoginBonusCell_Claimed";
    private const string ANIM_IN_PROGRESS = "LoginBonusCell_InProgress";
    private const string ANIM_LOCKED = "LoginBonusCell_Locked";

    [Stored] private ClipPlayer _Animation = null!;
    [Stored] private ItemInfoWidget _CardContainer = null!;
    [Stored] private Label _RewardName = null!;
    [Stored] private Label _DaysRequiredText = null!;
    [Stored] private ProgressWidgetsController _ProgressController = null!;

    /// <summary>
    /// The row given as next gets CurrentReward; if next is null, no row does.
    /// </summary>
    public static Config CreateConfig(LoginBonusRewardsData row, User user, LoginBonusRewardsData? next) => new()
    {
        Item = Consumables.GamedataToConsumables(row.Rewards, null, null).FirstOrDefault(),
        CurrentDay = user.TotalLogins,
        ClaimedDays = user.TotalLoginsClaimed,
        RequiredDays = row.RequiredDays,
        CurrentReward = row == next,
    };

    /// <returns>The first bonus that waits, or else the first that is still to be earned.</returns>
    public static LoginBonusRewardsData? FindNext(LoginBonusRewardsDataWrapper bonuses, User user) =>
        bonuses.GetNextClaimableReward(user.TotalLogins, user.TotalLoginsClaimed) ?? bonuses.GetNextBonusReward(user.TotalLogins);

    public void Init(Config config)
    {
        // The next bonus counts as in progress even though its days aren't reached. With 12 days
        // played and 10 claimed, the bonus for 10 is claimed, the one for 15 in progress and the
        // one for 20 locked.
        bool isLocked = config.CurrentDay < config.RequiredDays && !config.CurrentReward;
        _Animation.Play(isLocked ? ANIM_LOCKED : config.IsClaimed ? ANIM_CLAIMED : config.IsClaimable ? ANIM_CLAIMABLE : ANIM_IN_PROGRESS);
        _DaysRequiredText.Text = config.IsClaimed ? "" : LocalizeText("ID_LOGIN_BONUS_DAYS_REQUIRED_FORMAT", config.RequiredDays);
        // A claimed bonus shows its own number, such as 10/10, and not the 12 days played by now.
        if (isLocked)
            _ProgressController.Set(0, LocalizeText("ID_LOGIN_BONUS_DAYS_LOCK_FORMAT", config.RequiredDays));
        else
            ShowProgress(config.IsClaimed ? config.RequiredDays : config.CurrentDay, config.RequiredDays);

        _CardContainer.ShowItem(config.Item);
        _RewardName.Text = config.Item == null ? "" : LocalizeText(config.Item.GetLocalizedName());
    }

    /// <summary>
    /// A bonus left unclaimed can have more days than it needs: 17/15 stays in the text, while the
    /// bar stops at 1. The lower bound of 1 avoids a division by zero.
    /// </summary>
    private void ShowProgress(int days, int required) => _ProgressController.Set(
        Math.Min(1, (float)days / Math.Max(1, required)), string.Create(CultureInfo.InvariantCulture, $"{days}/{required}"));
}
