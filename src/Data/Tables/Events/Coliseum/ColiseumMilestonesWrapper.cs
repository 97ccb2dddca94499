/*
 * Types the coliseum milestones, whose row type the contests use too.
 */
namespace Brask.Client.Gamedata;

public sealed class ColiseumMilestonesWrapper : BaseGameData<MilestoneRewardsData, string>;
