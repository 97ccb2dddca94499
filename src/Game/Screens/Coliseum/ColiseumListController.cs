/*
 * Lists the seasons of one tab, with a text in their place when there are none. Init stores its
 * Config and derives one cell configuration for each season, which the scroll view reads through
 * the delegate methods. When a season has been joined, an event runs Init again on the stored
 * Config, so that the open state is worked out afresh.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The seasons of one tab.</summary>
public sealed class ColiseumListController : UIComponentBase, IScrollViewDelegate
{
    public sealed class Config
    {
        public ColiseumWindowController? Parent;
        public List<Coliseum> Coliseums = [];
        public bool IsCurrent;
    }

    [Stored] private ScrollView _ScrollView = null!;
    [Stored] private Label _EmptyLabel = null!;

    /// <summary>
    /// Kept for RefreshView, which has no other source for the seasons.
    /// </summary>
    private Config _config = new();
    private List<ColiseumCellWidget.Config> _cellConfigs = [];

    public void Init(Config config)
    {
        _config = config;
        _EmptyLabel.Object.Active = config.Coliseums.Count == 0;
        _EmptyLabel.TextKey = config.IsCurrent ? "ID_COLISEUM_LIST_NO_ACTIVE" : "ID_COLISEUM_LIST_NO_HISTORY";
        var progress = ServiceLocator.Require<ColiseumManager>().UserColiseum.Progress;
        // A season is open if the tab is the current one and the player has progress under its id.
        // A past season with progress therefore stays closed. The timer callback reloads the
        // parent, if there is one.
        _cellConfigs = config.Coliseums.ConvertAll(coliseum => new ColiseumCellWidget.Config
        {
            Coliseum = coliseum,
            IsCurrent = config.IsCurrent,
            IsOpen = config.IsCurrent && progress.ContainsKey(coliseum.Id),
            TimerCallback = () => config.Parent?.Reload(),
        });
        _ScrollView.Delegate = this;
        _ScrollView.SetDirty();
    }

    public void RefreshView() => Init(_config);

    public int CellCount() => _cellConfigs.Count;

    public string GetCellPath(int index) => Const.COLISEUM_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<ColiseumCellWidget>()?.Init(_cellConfigs[index]);

    protected override void OnCreate() => Listen(GameEventsConstants.ON_COLISEUM_JOINED, RefreshView);
}
