/*
 * Types the contest milestones, sharing MilestoneRewardsData with the coliseums.
 */
namespace Brask.Client.Gamedata;

public sealed class QuestEventMilestonesWrapper : BaseGameData<MilestoneRewardsData, string>;
