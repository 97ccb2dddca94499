/*
 * Feeds a scroll view with hero cells by acting as its delegate. Init stores the Config, and the
 * view's questions about count, prefab and content are answered from it by index. Each cell is
 * then filled by CharacterInfoWidget.Init.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A scrolling list of heroes or foes.</summary>
public sealed class CharacterInfoWidgetList : UIComponentBase, IScrollViewDelegate
{
    public sealed class Config
    {
        public List<CharacterInfoWidget.Config> mercenaryConfigs = [];

        /// <summary>The template of a normal cell.</summary>
        public string cellPrefab = "";
        public string bossCellPrefab = "";
    }

    [Stored] private ScrollView? _ScrollView = null;
    private Config _config = new();

    public void Init(Config config)
    {
        // Stored before the view is marked dirty, so that its questions are answered from the new
        // list.
        _config = config;
        _ScrollView?.Delegate = this;
        _ScrollView?.SetDirty();
    }

    /// <summary>
    /// 0 before Init, because the initial Config has an empty list.
    /// </summary>
    public int CellCount() => _config.mercenaryConfigs.Count;

    public string GetCellPath(int index) => _config.mercenaryConfigs[index].BossLayout ? _config.bossCellPrefab : _config.cellPrefab;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<CharacterInfoWidget>()?.Init(_config.mercenaryConfigs[index]);
}
