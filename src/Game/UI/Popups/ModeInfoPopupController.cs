/*
 * Shows a title and a scrolling list of paragraphs. Show turns text ids into a config, opens the
 * window and passes the config to Configure, which makes this popup the delegate of its scroll
 * view. The cell methods then answer for that list from the stored configs.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Explains a game mode in a few paragraphs.</summary>
public sealed class ModeInfoPopupController : SarvikWindowController, IScrollViewDelegate
{
    public sealed class Config
    {
        /// <summary>A text id.</summary>
        public string TitleText = "";
        public List<ModeInfoCellController.Config> CellConfigs = [];
    }

    [Stored] private Label? _TitleText = null;
    [Stored] private ScrollView? _ScrollView = null;

    private List<ModeInfoCellController.Config> _cellConfigs = [];

    /// <summary>Opens the popup with paragraphs that have no pictures.</summary>
    public static void Show(string titleId, params string[] paragraphIds) =>
        WindowsManager.Open<ModeInfoPopupController>(Const.MODE_INFO_POPUP_WINDOW_PREFAB, UILayer.POPUP)
            ?.Configure(new() { TitleText = titleId, CellConfigs = [.. paragraphIds.Select(id => new ModeInfoCellController.Config { DescriptionText = id })] });

    public void Configure(Config config)
    {
        _TitleText?.TextKey = config.TitleText;
        // Keeps the caller's list itself, not a copy, so later changes to it would alter what
        // CellCount and SetCell return.
        _cellConfigs = config.CellConfigs;
        _ScrollView?.Delegate = this;
        // Comes last, because a refresh needs both the new configs and the delegate.
        _ScrollView?.SetDirty();
    }

    public int CellCount() => _cellConfigs.Count;

    public string GetCellPath(int index) => Const.MODE_INFO_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<ModeInfoCellController>()?.Init(_cellConfigs[index]);
}
