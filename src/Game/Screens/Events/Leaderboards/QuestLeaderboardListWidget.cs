/*
 * Lists one ranking in a scroll view and repeats the player's or clan's own place in a separate
 * row. Init picks the source by kind, the ToRow overloads turn its entries into row configs, and
 * Show stores them for the scroll view, which reads them back through CellCount and SetCell. Both
 * ranked lists are ready at once, whereas the members' list waits for their profiles.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>One ranking of a contest.</summary>
public sealed class QuestLeaderboardListWidget : UIComponentBase, IScrollViewDelegate
{
    public enum LeaderboardType
    {
        SoloRanked = 0,
        ClanRanked = 1,

        /// <summary>The members of the player's clan.</summary>
        ClanParticipation = 2,
    }

    public sealed class Config
    {
        public LeaderboardType LeaderboardKind;
        public UserQuestEvent? UserQuest;
        public UserContestEventLeaderboard? UserLeaderboard;
        public GuildContestEventLeaderboard? GuildLeaderboard;
    }

    [Stored] private ScrollView ScrollView = null!;
    [Stored] private SceneObject? NoLeaderboards = null;

    /// <summary>The player's own place, always in view.</summary>
    [Stored] private QuestLeaderboardListCell? OwnRow = null;

    private List<QuestLeaderboardListCell.Config> rows = [];

    private static User? Player => ServiceLocator.Require<IUserProvider>().User;

    private static UserStat? Stat => ServiceLocator.Require<IUserStatProvider>().UserStat;

    public void Init(Config config)
    {
        // Each branch needs its own data besides the kind. If that is null, or the member list is
        // empty, the last branch shows the empty state without an own row.
        if (config is { LeaderboardKind: LeaderboardType.SoloRanked, UserLeaderboard: { } players })
            Show(players.Leaderboards.OrderByDescending(entry => entry.Score).Select(ToRow), ToOwnRow(players));
        else if (config is { LeaderboardKind: LeaderboardType.ClanRanked, GuildLeaderboard: { } clans })
            Show(clans.Leaderboards.OrderByDescending(entry => entry.Score).Select(ToRow), ToOwnRow(clans));
        else if (config is { LeaderboardKind: LeaderboardType.ClanParticipation, UserQuest.Users: [_, ..] members })
            ShowMembers(members);
        else
            Show([], null);
    }

    public int CellCount() => rows.Count;

    public string GetCellPath(int index) => Const.QUEST_LEADERBOARD_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => (cell as QuestLeaderboardListCell)?.Init(rows[index]);

    private static QuestLeaderboardListCell.Config ToRow(UserLeaderboardEntry entry) => new()
    {
        Rank = entry.Rank,
        MainName = entry.UserName,
        SubName = entry.GuildName,
        Score = entry.Score,
        IsUser = entry.UserId == Player?.Id,
        UserId = entry.UserId,
    };

    private static QuestLeaderboardListCell.Config ToRow(GuildLeaderboardEntry entry) => new()
    {
        Rank = entry.Rank,
        MainName = entry.GuildName,
        Score = entry.Score,
        IsUser = entry.GuildId == Stat?.GuildId,
        GuildId = entry.GuildId,
    };

    /// <summary>
    /// Built from the board's own rank and score, not by searching its entries, so a player who
    /// isn't among those listed still gets a row. Passing the player's id through ToRow marks it as
    /// the user's.
    /// </summary>
    private static QuestLeaderboardListCell.Config ToOwnRow(UserContestEventLeaderboard board) => ToRow(new UserLeaderboardEntry
    {
        Rank = board.Rank,
        UserName = Player?.Nickname ?? "",
        GuildName = Stat?.GuildName ?? "",
        Score = board.Score,
        UserId = Player?.Id ?? "",
    });

    /// <summary>
    /// Without a clan there is no place to show, and null makes Show hide the own row.
    /// </summary>
    private static QuestLeaderboardListCell.Config? ToOwnRow(GuildContestEventLeaderboard board) => string.IsNullOrEmpty(Stat?.GuildId)
        ? null
        : ToRow(new GuildLeaderboardEntry { Rank = board.Rank, GuildName = Stat.GuildName, Score = board.Score, GuildId = Stat.GuildId });

    private void ShowMembers(List<UserQuestEventInfo> members) =>
        ServiceLocator.Require<UserInfoCacheManager>().Get(members.Select(member => member.ID), (_, profiles) =>
        {
            // The answer can arrive after this widget was destroyed, when its views must no longer
            // be touched.
            if (Destroyed)
                return;
            var cache = ServiceLocator.Require<UserInfoCacheManager>();
            // A name is sought in the fetched profiles, then in the cache, and ToRow finally falls
            // back to the id. The members keep the order in which they were passed, unlike the
            // ranked lists.
            var rows = members.ConvertAll(member => ToRow(member, profiles?.Find(profile => profile.Id == member.ID) ?? cache.GetFromCache(member.ID)));
            // The own row reuses the config of the listed one; if the player isn't among the
            // members, Find returns null.
            Show(rows, rows.Find(row => row.IsUser));
        });

    /// <param name="profile">Null if it can't be fetched: the member is listed by his id.</param>
    private static QuestLeaderboardListCell.Config ToRow(UserQuestEventInfo member, UserInfo? profile) => new()
    {
        Rank = member.Rank,
        MainName = profile?.Nickname ?? member.ID,
        SubName = Stat?.GuildName,
        Score = member.Points,
        IsUser = member.ID == Player?.Id,
        UserId = member.ID,
    };

    private void Show(IEnumerable<QuestLeaderboardListCell.Config> rows, QuestLeaderboardListCell.Config? own)
    {
        // Copied into a list because the ranked sources are lazy queries, while SetCell needs
        // stable access by index. This comes before the scroll view is marked dirty, so that it
        // asks for the new rows.
        this.rows = [.. rows];
        NoLeaderboards.SafeSetActive(this.rows.Count == 0);
        OwnRow.SafeSetActive(own != null);
        if (own != null)
            OwnRow?.Init(own);
        ScrollView.Delegate = this;
        ScrollView.SetDirty();
    }
}
