/*
 * Closes BaseGameData over LoginBonusRewardsData and int, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class LoginBonusRewardsDataWrapper : BaseGameData<LoginBonusRewardsData, int>;
