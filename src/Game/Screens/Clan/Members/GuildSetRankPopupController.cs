/*
 * Lets the player pick a rank for one member and sends it after a second question. Init must run
 * first: it fills the selector with the ranks that the player's own rank may give and remembers
 * the member's present one. Confirming maps the selector's index back to a rank through _ranks,
 * and SetRank tells the opener and the other listeners once the server has agreed.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Gives a member another rank.</summary>
public sealed class GuildSetRankPopupController : SarvikWindowController
{
    [Stored] private Label _PlayerName = null!;
    [Stored] private ArrowListSelectorController _RankSelector = null!;

    private Action<GuildUserStatus>? _onRankChange;
    private string _userId = "";
    /// <summary>
    /// The member's rank at opening. Confirming the same rank closes the popup without a request.
    /// </summary>
    private GuildUserStatus _startRank;

    /// <summary>In the order of the selector.</summary>
    private List<GuildUserStatus> _ranks = [];

    [SampleScreen(Player = "Veteran")]
    public static void SetRank() => WindowsManager.Open<GuildSetRankPopupController>(Const.GUILD_SET_RANK_POPUP_PREFAB, UILayer.POPUP)
        ?.Init(UserInfo.GetLocalUserInfo()!, GuildUserStatus.LEADER, null);

    public void Init(UserInfo playerInfo, GuildUserStatus localRank, Action<GuildUserStatus>? onRankChange)
    {
        _userId = playerInfo.Id;
        _startRank = playerInfo.GuildUserStatus;
        _onRankChange = onRankChange;
        _PlayerName.Text = User.GetDisplayName(playerInfo.Nickname) ?? "";
        _ranks = GuildRankRights.GetRanksToGive(localRank);
        // The texts keep the order of _ranks, on which the way back from index to rank depends.
        // IndexOf gives -1 if the member's rank may not be given, as when a CO_LEADER opens this
        // for another CO_LEADER; Max turns that into 0, the lowest rank.
        _RankSelector.Init(_ranks.ConvertAll(rank => LocalizeText($"ID_GUILD_TYPE_{rank}")), Math.Max(0, _ranks.IndexOf(_startRank)));
    }

    [Handler]
    public void OnClickConfirm()
    {
        // The list is empty if the player has no rank below his own. The start rank then stands
        // in, and the popup just closes.
        var rank = _ranks.Count > 0 ? _ranks[_RankSelector.GetCurrentIndex()] : _startRank;
        if (rank == _startRank)
            Close();
        else
            Alert.AskToConfirm("ID_GUILD_SET_RANK_CONFIRM_TITLE", $"ID_GUILD_SET_RANK_MESSAGE_{rank}", "ID_BUTTON_CONFIRM", () => SetRank(rank));
    }

    private void SetRank(GuildUserStatus rank) => CallServer(
        done => ServiceLocator.Require<GuildManager>().SetRank(_userId, rank, done),
        () =>
        {
            _onRankChange?.Invoke(rank);
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_GUILD_MEMBERS_UPDATE);
            Close();
        },
        _ => Close());
}
