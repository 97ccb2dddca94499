/*
 * Types the contest rewards, sharing LeaderboardRewardsData with the coliseums.
 */
namespace Brask.Client.Gamedata;

public sealed class QuestEventPayoutWrapper : BaseGameData<LeaderboardRewardsData, string>;
