using Brask.Client;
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
        SetRewards(_OneStarItemRewardListView, levelData.GetStarReward(0));
        SetRewards(_TwoStarsItemRewardListView, levelData.GetStarReward(1));
        SetRewards(_ThreeStarsItemRewardListView, levelData.GetStarReward(2));
    }

    private static void SetRewards(UIItemRewardListView? list, List<GamedataKeyValueStringInteger>? rewards) =>
        list?.Init([.. Consumables.GamedataToConsumables(rewards, null, null).OfType<IConsumable>()], null);
}
