/*
 * Shows the clans of a Config in a scroll view, or an empty state when there are none. OnCreate
 * makes this object the view's delegate; each Init then swaps the config and marks the view dirty,
 * and the view asks back for its cells.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Clans to choose from, in the given order.</summary>
public sealed class GuildsListController : UIComponentBase, IScrollViewDelegate
{
    public sealed class Config
    {
        public Guild? PlayersGuild;
        public List<Guild> GuildsList = [];
        public string CellPath = Const.GUILD_CELL_DEFAULT_PREFAB;
    }

    [Stored] private ScrollView _ScrollView = null!;
    [Stored] private SceneObject? _EmptyState = null;

    private Config? _config;

    /// <param name="config">Null empties the list.</param>
    public void Init(Config? config)
    {
        // Must be stored before the next line, since CellCount reads it.
        _config = config;
        _EmptyState.SafeSetActive(CellCount() == 0);
        _ScrollView.SetDirty();
    }

    public int CellCount() => _config?.GuildsList.Count ?? 0;

    /// <summary>
    /// The view asks for indexes below CellCount, which is 0 without a config, so _config is set
    /// whenever a cell is wanted.
    /// </summary>
    public string GetCellPath(int index) => _config!.CellPath;

    public void SetCell(int index, ScrollViewCell cell) => (cell as GuildCellController)?.Init(new() { Guild = _config!.GuildsList[index] });

    protected override void OnCreate() => _ScrollView.Delegate = this;
}
