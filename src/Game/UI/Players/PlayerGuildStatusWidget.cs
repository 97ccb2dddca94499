/*
 * Shows a player's guild rank as localized text, or no text for a player without a guild, and
 * lights at most one rank icon.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A player's rank in the clan.</summary>
public sealed class PlayerGuildStatusWidget : UIComponentBase
{
    [Stored] private Label? _Rank = null;
    [Stored] private Label? _Donated = null;

    /// <summary>From the leader's on.</summary>
    [Stored] private List<SceneObject> _RankIcons = [];

    public void Init(UserInfo userInfo)
    {
        _Rank.SafeSetText(userInfo.IsInGuild() ? GuildsHelper.GetLocalizedGuildUserStatus(userInfo.GuildUserStatus) : "");
        _Donated.SafeSetText("");
        // Icon 0 stands for LEADER and icon 1 for the value after it. A status below LEADER gives
        // a negative number, which matches no icon.
        for (int i = 0; i < _RankIcons.Count; i++)
            _RankIcons[i].Active = i == userInfo.GuildUserStatus - GuildUserStatus.LEADER;
    }
}
