/*
 * Feeds a scroll view with two reward lists as if they were one. Init stores both and marks the
 * view dirty, and the view then gets its cells through the delegate methods. Cell indices run
 * through the first-time rewards and then on into the ordinary ones.
 */
using Brask.Client;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>What a level can give: first the rewards of the first victory, then those of every one.</summary>
public sealed class LevelRewardList : UIComponentBase, IScrollViewDelegate
{
    public sealed class Config
    {
        public List<IConsumable> FirstTimeProductDrops = [];
        public List<IConsumable> ProductDrops = [];
        public bool HasBeenPlayed;
    }

    [Stored] private ScrollView? _ScrollView = null;
    [Stored] private SceneObject? _EmptyContainer = null;

    private Config _config = new();

    public void Init(Config config)
    {
        // This has to come first, since CellCount reads the stored lists.
        _config = config;
        _EmptyContainer.SafeSetActive(CellCount() == 0);
        _ScrollView.SafeSetActive(CellCount() > 0);
        _ScrollView?.Delegate = this;
        _ScrollView?.SetDirty();
    }

    public int CellCount() => _config.FirstTimeProductDrops.Count + _config.ProductDrops.Count;

    public string GetCellPath(int index) => Const.LEVEL_ITEM_REWARD_WIDGET_PREFAB;

    public void SetCell(int index, ScrollViewCell cell)
    {
        bool isFirstTime = index < _config.FirstTimeProductDrops.Count;
        // With two first-time and three ordinary rewards, index 1 is the second first-time reward,
        // and index 3 becomes 3 - 2 = 1, the second ordinary one.
        var item = isFirstTime ? _config.FirstTimeProductDrops[index] : _config.ProductDrops[index - _config.FirstTimeProductDrops.Count];
        cell.Get<LevelRewardWidget>()?.Init(new()
        {
            Item = item,
            // Talismans have screens of their own.
            OnClick = item.ConsumableType() == Consumables.Types.TALISMAN ? null : shown => RewardTooltip.OpenBeside(cell, shown),
            IsFirstTimeReward = isFirstTime,
            HasBeenPlayed = _config.HasBeenPlayed,
        });
    }
}
