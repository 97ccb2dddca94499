/*
 * Turns the party of a profile into heroes and feeds them to a scroll view as its delegate. Init
 * replaces the list and marks the view dirty; the view then asks for the count, the prefab and the
 * content of each cell.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The heroes of a player's first party.</summary>
public sealed class PlayerInfoMercenaryListController : UIComponentBase, IScrollViewDelegate
{
    [Stored] private ScrollView _ScrollView = null!;
    [Stored] private SceneObject _NoPartyBanner = null!;

    private List<UserMercenary> _party = [];

    public void Init(List<PartyMemberInfo>? partyInfo)
    {
        // A null party counts as an empty one, which shows the banner.
        _party = [.. (partyInfo ?? []).Select(UserMercenary.GetMercenaryPartyMember)];
        _NoPartyBanner.Active = _party.Count == 0;
        _ScrollView.Delegate = this;
        _ScrollView.SetDirty();
    }

    public int CellCount() => _party.Count;

    public string GetCellPath(int index) => Const.PLAYER_INFO_MERCENARY_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<PlayerInfoMercenaryCellController>()?.Init(_party[index]);
}
