/*
 * Lists the players whose ids the messaging manager holds as muted. Init sets up the top bar and
 * asks the server for their user records; the answer fills _mutedUsers and makes the scroll view
 * draw its cells from that list. ON_PLAYER_MUTED, listened to from OnCreate on, closes the window.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Services;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>The players whose messages the player doesn't want to see.</summary>
public sealed class MutedPlayersWindowController : SarvikWindowController, IScrollViewDelegate
{
    [Stored] private ScrollView _ScrollView = null!;

    /// <summary>For battles, which have no top bar.</summary>
    [Stored] private SceneObject? _CombatTopBar = null;
    [Stored] private SceneObject? _NoBlockedUsersText = null;

    private List<UserInfo> _mutedUsers = [];

    public void Init()
    {
        // The title goes into the shared top bar; without a live one, NeedsOwnTopBar decides
        // whether the bar for battles shows.
        if (_topBar.Live() is { } bar)
            bar.SetWidgetText(WidgetType.Title, LocalizeText("ID_MUTED_PLAYER_WINDOW_TITLE_TEXT"));
        else
            _CombatTopBar.SafeSetActive(NeedsOwnTopBar);
        FetchPlayers();
    }

    /// <summary>Whoever has been unmuted is what the player came for, so the window closes.</summary>
    public override void Refresh() => Close();

    public int CellCount() => _mutedUsers.Count;

    public string GetCellPath(int index) => Const.BLOCKED_PLAYERS_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<MutedPlayerCellController>()?.Init(new() { User = _mutedUsers[index] });

    protected override void OnCreate()
    {
        base.OnCreate();
        Listen(GameEventsConstants.ON_PLAYER_MUTED, Refresh);
    }

    private void FetchPlayers() => CallServer<UserInfoResponse>(
        done => ServiceLocator.Require<UserService>().GetUserInfo([.. ServiceLocator.Require<MessagingManager>().MutedUsers], presence: false, done),
        answer =>
        {
            // A null answer, or one without users, counts as an empty list, so the text for nobody
            // muted appears.
            _mutedUsers = answer?.UserInfo ?? [];
            _NoBlockedUsersText.SafeSetActive(_mutedUsers.Count == 0);
            // The view gets its delegate after the list is filled, so it doesn't ask this window
            // for cells before the answer is in.
            _ScrollView.Delegate = this;
            _ScrollView.SetDirty();
        },
        view: LoadingViewType.UI);
}
