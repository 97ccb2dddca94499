/*
 * Turns a level's drop data into one row config per talisman and serves the rows to a scroll view.
 * Init builds the configs and becomes the view's delegate; CellCount, GetCellPath and SetCell then
 * answer from that list, so an index must lie below its count.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The talismans that a level can drop.</summary>
public sealed class TalismanRewardList : Component, IScrollViewDelegate
{
    [Stored] private ScrollView _ScrollView = null!;
    [Stored] private SceneObject _EmptyContainer = null!;

    /// <summary>What a press on the list's button shows and hides.</summary>
    [Stored] private SceneObject? _Board = null;

    private readonly List<TalismanRewardWidget.Config> _talismanWidgetConfigs = [];

    public void Init(ChapterLevelData levelData)
    {
        List<string> evolutions = levelData.RewardTalismanEvos.ConvertAll(entry => entry.Key);
        List<int> rarities = levelData.RewardTalismanRarities.ConvertAll(entry => entry.Key);
        _talismanWidgetConfigs.Clear();
        // Entries with an empty id are dropped. The remaining configs share the same two lists, so
        // changing one in a row would change it for the others.
        _talismanWidgetConfigs.AddRange(levelData.RewardTalismans
            .Where(entry => !string.IsNullOrEmpty(entry.Key))
            .Select(entry => new TalismanRewardWidget.Config { TalismanId = entry.Key, PossibleEvoIds = evolutions, PossibleRarityIds = rarities }));
        _EmptyContainer.Active = _talismanWidgetConfigs.Count == 0;
        _ScrollView.Object.Active = _talismanWidgetConfigs.Count > 0;
        _ScrollView.Delegate = this;
        _ScrollView.SetDirty();
    }

    /// <summary>
    /// An inactive board is shown and an active one hidden.
    /// </summary>
    [Handler]
    public void OnClickToggle() => _Board.SafeSetActive(_Board is { Active: false });

    public int CellCount() => _talismanWidgetConfigs.Count;

    public string GetCellPath(int index) => Const.LEVEL_TALISMAN_REWARD_WIDGET_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<TalismanRewardWidget>()?.Init(_talismanWidgetConfigs[index]);
}
