/*
 * Switches a reward cell between the look of a milestone and that of a rank, and paints the
 * progress. ShowParts comes first and resets the backgrounds; then ShowTrack sets the line, the
 * seal and the claimed or waiting look, or ShowRank sets the medal. ShowTrack and
 * HighlightFirstClaim read the stored config, so Init must have set it.
 */
using Brask.Client.Gamedata;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

// How far the player is: a track joins the milestones, ranks have medals.
public sealed partial class QuestRewardListCell
{
    private static readonly Color cream = Palette.Get("cream"), quiet = Palette.Get("quiet");

    [Stored] private SceneObject? Track = null;
    [Stored] private SceneObject? TrackAbove = null;
    [Stored] private SceneObject? TrackAboveDone = null;
    [Stored] private SceneObject? TrackBelow = null;
    [Stored] private SceneObject? TrackBelowDone = null;
    [Stored] private SceneObject? Seal = null;
    [Stored] private SceneObject? ClaimedBackground = null;
    [Stored] private SceneObject? WaitingBackground = null;
    [Stored] private OpacityGroup? Rewards = null;
    [Stored] private SceneObject? State = null;
    [Stored] private Image? Medal = null;
    [Stored] private Label? MedalText = null;

    private void ShowParts(bool isMilestone)
    {
        MilestoneWidget.SafeSetActive(isMilestone);
        Track.SafeSetActive(isMilestone);
        State.SafeSetActive(isMilestone);
        Medal.SafeSetActive(!isMilestone);
        // A rank doesn't call ShowState again, so a look left by an earlier milestone has to be
        // cleared here.
        ShowState(isClaimed: false, isWaiting: false);
    }

    private void ShowTrack(bool isReached, bool isWaiting)
    {
        int next = config.Index + 1;
        TrackAbove.SafeSetActive(config.Index > 0);
        TrackAboveDone.SafeSetActive(isReached);
        TrackBelow.SafeSetActive(next < config.AllMilestones.Count);
        // Lit by the next milestone, not by this one. With milestones at 100 and 200 and a score
        // of 150, the first cell has this off and TrackAboveDone on; at 200 both are on. The count
        // check also keeps the last cell from reading past the end.
        TrackBelowDone.SafeSetActive(next < config.AllMilestones.Count && config.MilestoneScore >= config.AllMilestones[next].MilestonePoints);
        Seal.SafeSetActive(isReached);
        ShowState(isReached && !isWaiting, isWaiting);
        HighlightFirstClaim();
    }

    private void ShowState(bool isClaimed, bool isWaiting)
    {
        ClaimedBackground.SafeSetActive(isClaimed);
        WaitingBackground.SafeSetActive(isWaiting);
        Rewards?.Alpha = isClaimed ? 0.45f : 1;
        NameText.Color = isClaimed ? quiet : cream;
    }

    /// <summary>Only one button of the list is amber.</summary>
    private void HighlightFirstClaim()
    {
        if (ClaimButton is not { Object.Active: true })
            return;
        // The first milestone in list order whose reward still waits gets the selected button,
        // while later ones stay merely active.
        var first = config.AllMilestones.FirstOrDefault(milestone => QuestEventsManager.HasReward(config.EventId, milestone.MilestonePoints));
        ClaimButton.SetState(first == config.Milestone ? ButtonState.SELECTED : ButtonState.ACTIVE);
    }

    private void ShowRank(LeaderboardRewardsData reward)
    {
        bool isNumber = reward.RankType == LeaderboardRewardsData.RANK_TYPE_NUMBER;
        // Anything but a number rank gets the frame for 0 and a percent sign.
        Medal?.Sprite = LeaderboardListBaseCell.LoadRankFrame(isNumber ? reward.MinValue : 0);
        MedalText.SafeSetText(isNumber ? $"{reward.MinValue}" : "%");
    }
}
