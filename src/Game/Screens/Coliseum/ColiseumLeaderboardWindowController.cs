/*
 * Shows a season's ranking in a window of its own. Configure and Init store the season and request
 * its entries, and Show hands them to the scroll view, which reads them back through the delegate
 * methods. The title needs both the season and the top bar, so Init and SetTopBarConfig each call
 * ShowTitle, and whichever comes later writes it.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The ranking of a season, without the points.</summary>
public sealed class ColiseumLeaderboardWindowController : SarvikWindowController, IWindowConfigurable, IScrollViewDelegate
{
    public sealed class Config : WindowConfig
    {
        public Coliseum? Coliseum;

        /// <summary>The season is running.</summary>
        public bool IsCurrent;
    }

    [Stored] private OverlayWidgetConfig.WidgetType TitleType = OverlayWidgetConfig.WidgetType.Title;
    [Stored] private ScrollView ScrollView = null!;
    [Stored] private SceneObject EmptyLabel = null!;

    private List<LeaderboardListBaseCell.Config> cellConfigs = [];
    /// <summary>
    /// Starts as an empty configuration, so that ShowTitle can run before Init and simply finds no
    /// season.
    /// </summary>
    private Config config = new();

    public WindowConfig WinConfig => config;

    /// <summary>
    /// A missing configuration or one of another type becomes an empty one; then no request is sent
    /// and no title is written.
    /// </summary>
    public void Configure(WindowConfig? config) => Init(config as Config ?? new());

    public void Init(Config config)
    {
        this.config = config;
        ShowTitle();
        var coliseums = ServiceLocator.Require<ColiseumManager>();
        if (config.Coliseum is { } coliseum)
            CallServer<GetColiseumLeaderboardResponse>(done => coliseums.GetLeaderboard(coliseum.Id, done), board => Show(board.Entries));
    }

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        ShowTitle();
    }

    public int CellCount() => cellConfigs.Count;

    public string GetCellPath(int index) => Const.COLISEUM_LEADERBOARD_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<LeaderboardListBaseCell>()?.Init(cellConfigs[index]);

    private void ShowTitle()
    {
        // Does nothing while the season, its game data or the top bar is missing.
        if (config.Coliseum?.GetGameData() is { } data)
            _topBar.Live()?.SetWidgetText(TitleType, LocalizeText("ID_HEADER_COLISEUM_LEADERBOARD", LocalizeText(data.LocName)));
    }

    private void Show(List<UserLeaderboardEntry> entries)
    {
        // With a null format CreateRow sets ShowScore to false, which keeps the points out of the
        // rows.
        cellConfigs = entries.ConvertAll(entry => ColiseumLeaderboardListController.CreateRow(entry, scoreFormat: null));
        EmptyLabel.Active = entries.Count == 0;
        ScrollView.Delegate = this;
        ScrollView.SetDirty();
    }
}
