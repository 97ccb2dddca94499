using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.SiegeLeaderboardListCell;

namespace Brask.Sarvik.UI;

/// <summary>The ranking page of the siege home: this season and the last one, and the player's own row below.</summary>
public sealed class SiegeLeaderboardListController : UIComponentBase, IScrollViewDelegate, ITopBarTabManager
{
    /// <summary>The values are the ids of the tabs.</summary>
    public enum RankingType
    {
        Current = 0,
        Previous = 1,
    }

    private const string format = Const.INLINE_ICON_TROPHY + "{0:N0}";

    [Stored] private ScrollView ScrollView = null!;
    [Stored] private SceneObject EmptyObject = null!;
    [Stored] private SceneObject UserCellContainer = null!;
    [Stored] private SiegeLeaderboardListCell UserCell = null!;

    private bool hasLoaded;
    private RankingType currentTab = RankingType.Current;
    private List<SiegeConfig> currentConfigs = [];
    private List<SiegeConfig> previousConfigs = [];

    private List<SiegeConfig> ActiveConfigs => currentTab == RankingType.Previous ? previousConfigs : currentConfigs;

    private static SiegeManager Sieges => ServiceLocator.Require<SiegeManager>();

    /// <param name="defaultTab">The season to show; any other text keeps the one that is shown.</param>
    public void SetTabsWidget(TopBarTabWidgetController? tabs, string defaultTab)
    {
        if (Enum.GetNames<RankingType>().Contains(defaultTab))
            currentTab = Enum.Parse<RankingType>(defaultTab);
        tabs?.Init("ID_SIEGE_RANKING_TAB_", currentTab, this);
        Refresh();
    }

    public void TabClicked(int tabId, string tabName)
    {
        currentTab = (RankingType)tabId;
        Refresh();
    }

    public int CellCount() => ActiveConfigs.Count;

    public string GetCellPath(int index) => Const.SIEGE_LEADERBOARD_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<SiegeLeaderboardListCell>()?.Init(ActiveConfigs[index]);

    protected override void OnCreate()
    {
        ScrollView.Delegate = this;
        Listen(SiegeManager.SEASON_END_EVENT_ID, Init);
        Listen(SiegeManager.SIEGE_UPDATED_EVENT_ID, SetUserCell);
    }

    // The page is kept while the player looks at others.
    protected override void OnEnable() => Init();

    /// <summary>
    /// The board also comes when the player's rank could not be refreshed. That request replaces the current siege, so it isn't
    /// sent behind another window, which may show the opponent. The home sends it when it is in front again.
    /// </summary>
    private void Init()
    {
        if (GetInParents<WindowController>() is { TopMostWindow: false })
            Sieges.GetLeaderBoards(ShowBoards);
        else
            Sieges.CreateEmptySiege((_, _) => Sieges.GetLeaderBoards(ShowBoards));
    }

    private void ShowBoards(ResponseError? error, List<UserLeaderboardEntry>? current, List<UserLeaderboardEntry>? previous)
    {
        if (Destroyed)
            return;
        string? playerId = ServiceLocator.Require<IUserProvider>().User?.Id;
        if (error == null)
            (currentConfigs, previousConfigs) = (CreateRows(current), CreateRows(previous));
        hasLoaded = true;
        Refresh();

        List<SiegeConfig> CreateRows(List<UserLeaderboardEntry>? board) => (board ?? []).ConvertAll(entry => new SiegeConfig
        {
            Rank = entry.Rank,
            MainName = entry.UserName,
            SubName = entry.GuildName,
            Score = entry.Score,
            ScoreFormat = format,
            IsUser = entry.UserId == playerId,
            UserId = entry.UserId,
            CastleName = entry.GetCastleName(),
        });
    }

    private void Refresh()
    {
        EmptyObject.Active = hasLoaded && ActiveConfigs.Count == 0;
        ScrollView.SetDirty();
        SetUserCell();
    }

    private void SetUserCell()
    {
        if (UserInfo.GetLocalUserInfo() is not { } player)
            return;
        var previous = Sieges.PreviousUserEntry;
        var (rank, score) = currentTab == RankingType.Current ? (Sieges.Rank, player.Influences) : (previous?.Rank ?? 0, previous?.Score ?? 0);
        bool isRanked = rank > 0;
        UserCell.Init(new SiegeConfig
        {
            Rank = rank,
            MainName = player.Nickname,
            SubName = isRanked ? player.GuildName : LocalizeText("ID_SIEGE_SEASON_END_DESCRIPTION_TEXT"),
            Score = score,
            ScoreFormat = isRanked ? format : "",
            IsUser = true,
            UserId = player.Id,
            CastleName = player.GetCastleName(),
        });
        UserCellContainer.Active = true;
    }
}
