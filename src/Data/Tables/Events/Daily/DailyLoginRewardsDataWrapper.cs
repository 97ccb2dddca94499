/*
 * Types the table of calendar days, with string keys.
 */
namespace Brask.Client.Gamedata;

public sealed class DailyLoginRewardsDataWrapper : BaseGameData<DailyLoginRewardsData, string>;
