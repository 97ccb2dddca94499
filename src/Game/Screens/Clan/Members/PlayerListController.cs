/*
 * Feeds a scroll view with one row for each config. Init swaps the data and marks the view dirty;
 * as its delegate, this class then answers how many cells there are, which template they use and
 * what goes into each.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A clan's members, in the given order.</summary>
public sealed class PlayerListController : UIComponentBase, IScrollViewDelegate
{
    public enum ListType
    {
        GuildMembers = 0,
    }

    public sealed class Config
    {
        public ListType ListType;
        public List<PlayerListCellController.Config> PlayerListConfigs = [];
        public string CellPath = Const.PLAYER_CELL_DEFAULT_PREFAB;
    }

    [Stored] private ScrollView _ScrollView = null!;

    private Config? _config;

    /// <summary>
    /// Leaves ListType at its default; Init writes the list's own type into each row.
    /// </summary>
    public static List<PlayerListCellController.Config> UserInfoToCellConfigs(List<UserInfo> players) =>
        players.ConvertAll(player => new PlayerListCellController.Config { PlayerInfo = player });

    /// <summary>Leaves the list where the player has scrolled it.</summary>
    /// <param name="config">Null empties the list.</param>
    public void Init(Config? config)
    {
        // Count and position must be read before _config is replaced. Going from 20 rows to 19
        // restores the position, while a first filling, from 0 rows, does not touch it.
        bool isRefresh = CellCount() > 0;
        float position = _ScrollView.GetPosition();
        _config = config;
        config?.PlayerListConfigs.ForEach(row => row.ListType = config.ListType);
        _ScrollView.SetDirty();
        if (isRefresh)
            _ScrollView.SetPosition(position);
    }

    public int CellCount() => _config?.PlayerListConfigs.Count ?? 0;

    public string GetCellPath(int index) => _config!.CellPath;

    /// <summary>
    /// The index must be below CellCount, which also guarantees that _config is set. A cell of
    /// another type is left unfilled.
    /// </summary>
    public void SetCell(int index, ScrollViewCell cell) => (cell as PlayerListCellController)?.Init(_config!.PlayerListConfigs[index]);

    protected override void OnCreate() => _ScrollView.Delegate = this;
}
