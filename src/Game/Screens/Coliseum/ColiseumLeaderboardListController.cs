/*
 * Shows a season's ranking as a tab page. Init hides the player's row and asks ColiseumManager for
 * the ranking of the parent window's season. Show then turns the answer into row configurations
 * and makes this page the delegate of the scroll view, which reads them through CellCount,
 * GetCellPath and SetCell. CreateRow is static because ColiseumLeaderboardWindowController builds
 * its rows with it too.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The page with a season's ranking, and the player's own row.</summary>
public sealed class ColiseumLeaderboardListController : SarvikTabViewCell, IScrollViewDelegate
{
    [Stored] private ScrollView ScrollView = null!;
    [Stored] private SceneObject EmptyLabel = null!;
    [Stored] private LeaderboardListBaseCell UserLeaderboardCell = null!;

    /// <summary>
    /// Position in this list is the cell index. Show replaces the whole list at once.
    /// </summary>
    private List<LeaderboardListBaseCell.Config> cellConfigs = [];

    private static User Player => ServiceLocator.Require<IUserProvider>().User!;

    /// <summary>Creates the row of a ranking.</summary>
    /// <param name="scoreFormat">With {0} for the points; without a format they are not shown.</param>
    public static LeaderboardListBaseCell.Config CreateRow(UserLeaderboardEntry entry, string? scoreFormat) => new()
    {
        Rank = entry.Rank,
        MainName = entry.UserName,
        SubName = entry.GuildName,
        Score = entry.Score,
        ScoreFormat = scoreFormat ?? "",
        ShowScore = scoreFormat != null,
        IsUser = entry.UserId == Player.Id,
        UserId = entry.UserId,
    };

    public override void Init(SarvikWindowController parent, object? tabConfig)
    {
        base.Init(parent, null);
        // Stays hidden if the request fails or the answer has no entry for the player.
        UserLeaderboardCell.Object.Active = false;
        // The page works only inside a ColiseumInfoWindowController; the cast throws for another
        // parent.
        string coliseumId = ((ColiseumInfoWindowController)parent).GetColiseumData().Id;
        ServiceLocator.Require<ColiseumManager>().GetLeaderboard(coliseumId, (error, board) =>
        {
            // The answer can arrive after the page has been destroyed, when its labels and scroll
            // view must not be touched.
            if (error == null && board != null && !Destroyed)
                Show(board.Entries, board.UserEntry);
        });
    }

    public int CellCount() => cellConfigs.Count;

    public string GetCellPath(int index) => Const.COLISEUM_LEADERBOARD_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<LeaderboardListBaseCell>()?.Init(cellConfigs[index]);

    private void Show(List<UserLeaderboardEntry> entries, UserLeaderboardEntry? own)
    {
        string format = LocalizeText("ID_COLISEUM_INFO_SCORE_TEXT");
        cellConfigs = entries.ConvertAll(entry => CreateRow(entry, format));
        EmptyLabel.Active = entries.Count == 0;
        if (own != null)
        {
            // Name and mark come from the local player, so the row counts as his own whatever the
            // entry says.
            var row = CreateRow(own, format);
            (row.MainName, row.IsUser) = (Player.Nickname, true);
            UserLeaderboardCell.Init(row);
            UserLeaderboardCell.Object.Active = true;
        }
        // Comes after cellConfigs is filled, since the scroll view gets its rows from this object.
        ScrollView.Delegate = this;
        ScrollView.SetDirty();
    }
}
