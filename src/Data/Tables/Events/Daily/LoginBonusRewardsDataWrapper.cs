/*
 * Picks login bonuses by day count.
 */
namespace Brask.Client.Gamedata;

public sealed class LoginBonusRewardsDataWrapper : BaseGameData<LoginBonusRewardsData, int>
{
    public LoginBonusRewardsData? GetBonusRewardForCount(int days) => Items.Find(bonus => bonus.RequiredDays == days);

    /// <summary>
    /// With 7 days and 3 claimed, bonuses for 4 to 7 days qualify.
    /// </summary>
    public LoginBonusRewardsData? GetNextClaimableReward(int days, int claimedDays) =>
        Items.Find(bonus => claimedDays < bonus.RequiredDays && bonus.RequiredDays <= days);

    /// <summary>
    /// Takes the first match, which is the nearest only if rows ascend.
    /// </summary>
    public LoginBonusRewardsData? GetNextBonusReward(int days) => Items.Find(bonus => bonus.RequiredDays > days);
}
