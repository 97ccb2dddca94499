/*
 * Lists the ranking that PODManager fetches, with the player's own row in a separate cell. Init
 * asks for new entries unless the last ones are still fresh, and PopulateList turns them into
 * CellConfigs once they arrive. The scroll view then pulls its rows through CellCount, GetCellPath
 * and SetCell, so CellConfigs must be filled before SetDirty.
 */
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The season's ranking, and the player's own row.</summary>
public sealed class PitOfDespairLeaderboardListController : SarvikTabViewCell, IScrollViewDelegate
{
    private const double MAX_AGE_SECONDS = 30;

    [Stored] private ScrollView ScrollView = null!;
    [Stored] private SceneObject NoLeaderboardsGO = null!;
    [Stored] private LeaderboardListBaseCell UserLeaderboardCell = null!;

    private List<LeaderboardListBaseCell.Config> CellConfigs = [];
    private double LastRefresh;

    private static PODManager Tower => ServiceLocator.Require<PODManager>();

    private static double Now => ServiceLocator.Require<ITimeProvider>().GetUTCTime();

    private static User? Player => ServiceLocator.Require<IUserProvider>().User;

    public override void Init(SarvikWindowController parent, object? tabConfig)
    {
        base.Init(parent, null);
        // An empty list or a missing own entry counts as outdated whatever its age, so the next
        // Init asks again. With both present, a list filled 30 seconds ago is still kept, and one
        // filled 31 seconds ago is fetched anew.
        bool isCurrent = CellConfigs.Count > 0 && Now - LastRefresh <= MAX_AGE_SECONDS && Tower.UserPODLeaderboardEntry != null;
        if (isCurrent)
            return;
        // The own row stays hidden until PopulateList has filled it, and so also after a failed
        // request.
        UserLeaderboardCell.Object.Active = false;
        Tower.GetLeaderboards(error =>
        {
            // The answer can come after this page is gone, when its labels and cells must no
            // longer be touched.
            if (error == null && !Destroyed)
                PopulateList();
        });
    }

    public void PopulateList()
    {
        LastRefresh = Now;
        // Times are cut to whole numbers and split by 60: a Timestamp of 125 gives 2 and 5 to the
        // time text.
        CellConfigs = (Tower.PODLeaderboardEntries ?? []).ConvertAll(GetConfigFromLeaderBoardEntry);
        NoLeaderboardsGO.Active = CellConfigs.Count == 0;
        // A player without an entry still gets a row, with rank -1 and the name from his profile.
        UserLeaderboardCell.Init(GetConfigFromLeaderBoardEntry(Tower.UserPODLeaderboardEntry));
        UserLeaderboardCell.Object.Active = true;
        ScrollView.Delegate = this;
        ScrollView.SetDirty();
    }

    /// <param name="entry">Null: the player has no rank yet.</param>
    public LeaderboardListBaseCell.Config GetConfigFromLeaderBoardEntry(PODLeaderboardEntry? entry) => entry == null
        ? new()
        {
            Rank = -1,
            MainName = Player?.Nickname,
            SubName = ServiceLocator.Require<IUserStatProvider>().UserStat?.GuildName,
            TimeText = Const.INLINE_ICON_TIME + " " + Const.NO_TIME_IN_POD,
            ScoreFormat = LocalizeText("ID_QUEST_LEADERBOARD_INFO_USER_NOT_RANKED"),
        }
        : new()
        {
            Rank = entry.Rank,
            MainName = entry.Username,
            SubName = entry.Guild,
            Score = entry.Score,
            IsUser = entry.ID == Player?.Id,
            TimeText = $"{Const.INLINE_ICON_TIME} {LocalizeText("ID_POD_TIME_FORMAT_TEXT", (int)entry.Timestamp / 60, (int)entry.Timestamp % 60)}",
            ScoreFormat = LocalizeText("ID_FLOOR_ID"),
            UserId = entry.ID,
        };

    public int CellCount() => CellConfigs.Count;

    public string GetCellPath(int index) => Const.POD_LEADERBOARD_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<LeaderboardListBaseCell>()?.Init(CellConfigs[index]);
}
