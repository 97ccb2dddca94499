/*
 * Ties the reward list of a season to the life of its tab: Init subscribes to the parent window's
 * return callback and fills the list, and leaving the tab undoes both. In between, each return of
 * the window sets the top bar's tabs and title again.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The page with what the milestones and ranks of a season earn.</summary>
public sealed class ColiseumRewardsListController : SarvikTabViewCell
{
    [Stored] private ColiseumQuestRewardController _questRewardController = null!;

    private ColiseumInfoWindowController? _parentController;

    public override void Init(SarvikWindowController parent, object? tabConfig)
    {
        base.Init(parent, null);
        // The parent has to be a ColiseumInfoWindowController, or the cast throws.
        _parentController = (ColiseumInfoWindowController)parent;
        // Removing first keeps a single subscription when Init runs again before the tab was left.
        _parentController.OnReturnCallback -= OnReturn;
        _parentController.OnReturnCallback += OnReturn;

        var rewards = ColiseumQuestRewardController.Config.Of(_parentController.GetColiseumData());
        rewards.ScrollViewCellPrefab = Const.SMALL_QUEST_REWARD_CELL_PREFAB;
        _questRewardController.SetTitle = true;
        _questRewardController.Init(rewards);
    }

    public override void OnTabDidBecomeInactive()
    {
        base.OnTabDidBecomeInactive();
        _parentController?.OnReturnCallback -= OnReturn;
        _questRewardController.RemoveRewardList();
        _questRewardController.SetTitle = false;
    }

    /// <summary>The top bar was rebuilt and has lost its tabs.</summary>
    private void OnReturn()
    {
        _questRewardController.SetTopBarTabs(false);
        _questRewardController.ChangeTopBarTitle();
    }
}
