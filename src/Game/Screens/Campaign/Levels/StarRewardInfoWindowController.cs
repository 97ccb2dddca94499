/*
 * Fills three reward lists, one for each star, from a level's star rewards. A missing level leaves
 * the lists as they are.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>What each of a level's three stars gives.</summary>
public sealed class StarRewardInfoWindowController : SarvikWindowController
{
    [Stored] private UIItemRewardListView? _OneStarItemRewardListView = null;
    [Stored] private UIItemRewardListView? _TwoStarsItemRewardListView = null;
    [Stored] private UIItemRewardListView? _ThreeStarsItemRewardListView = null;

    public void Configure(ChapterLevelData? levelData)
    {
        if (levelData == null)
            return;
        // Star rewards are counted from zero, so index 0 belongs to one star and index 2 to three.
        _OneStarItemRewardListView?.Init(levelData.GetStarReward(0));
        _TwoStarsItemRewardListView?.Init(levelData.GetStarReward(1));
        _ThreeStarsItemRewardListView?.Init(levelData.GetStarReward(2));
    }
}
