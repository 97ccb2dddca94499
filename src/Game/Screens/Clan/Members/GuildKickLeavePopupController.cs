/*
 * Asks for confirmation and then sends one of two requests. InitKick or InitLeave must be called
 * after opening: it sets the texts, loads a cell that shows whom or what it is about, and stores
 * the request in _onConfirm. The confirm button runs that action, which goes through Send. Send
 * closes the popup whatever the answer, but reports success and calls the opener's callback only
 * if the server agreed.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Asks before a member is sent away, and before the player leaves the clan.</summary>
public sealed class GuildKickLeavePopupController : SarvikWindowController
{
    [Stored] private Label _Title = null!;
    [Stored] private Label _Message = null!;
    [Stored] private Transform _CellContainer = null!;
    [Stored] private ButtonBaseController _ConfirmButton = null!;

    /// <summary>
    /// Null until InitKick or InitLeave has run; a click on the button does nothing before that.
    /// </summary>
    private Action? _onConfirm;

    private static GuildManager Clan => ServiceLocator.Require<GuildManager>();

    [SampleScreen(Player = "Veteran")]
    public static void LeaveClan() =>
        WindowsManager.Open<GuildKickLeavePopupController>(Const.GUILD_KICK_LEAVE_POPUP_PREFAB, UILayer.POPUP)?.InitLeave(Clan.CurrentGuild!, null);

    [SampleScreen(Player = "Veteran")]
    public static void KickMember() =>
        WindowsManager.Open<GuildKickLeavePopupController>(Const.GUILD_KICK_LEAVE_POPUP_PREFAB, UILayer.POPUP)?.InitKick(UserInfo.GetLocalUserInfo()!, null);

    /// <param name="onKicked">Called after the member has gone.</param>
    public void InitKick(UserInfo user, Action? onKicked)
    {
        string name = User.GetDisplayName(user.Nickname) ?? "";
        SetText(LocalizeText("ID_KICK_PLAYER_TITLE_FORMAT", name), LocalizeText("ID_KICK_PLAYER_DESC_FORMAT", name), LocalizeText("ID_BUTTON_KICK"));
        // ListType is not set and so stays GuildMembers, the value 0. The cell therefore shows the
        // online state and opens the profile with the management controls.
        UIPrefabsManager.LoadInto<PlayerListCellController>(_CellContainer, Const.PLAYER_CELL_DEFAULT_PREFAB)?.Init(new() { PlayerInfo = user });
        // The callout quotes the name because a player chose it and it could otherwise be read as
        // rich text markup.
        _onConfirm = () => Send(done => Clan.KickUser(user.Id, done), LocalizeText("ID_GUILD_USER_KICKED_FORMAT", RichText.Quote(name)), onKicked);
    }

    /// <param name="onLeave">Called after the player has left.</param>
    public void InitLeave(Guild guild, Action? onLeave)
    {
        // Must be tested before the leader's case: a last member who is also leader would
        // otherwise read the leader's text instead of the one about deleting the clan. With
        // TotalUsers at 1 the button says delete, at 2 it says leave.
        if (guild.TotalUsers <= 1)
            SetText(LocalizeText("ID_GUILD_DELETION_CONFIRM_TITLE"), LocalizeText("ID_GUILD_DELETION_CONFIRM_MESSAGE"), LocalizeText("ID_BUTTON_DELETE_GUILD"));
        else if (guild.CheckStatus(ServiceLocator.Require<IUserProvider>().User?.Id ?? "", GuildUserStatus.LEADER))
            SetText(LocalizeText("ID_GUILD_DELETE_USER_IS_LEADER"), LocalizeText("ID_GUILD_DELETE_USER_IS_LEADER_MESSAGE"), LocalizeText("ID_BUTTON_LEAVE_GUILD"));
        else
            SetText(LocalizeText("ID_GUILD_LEAVE_CONFIRM_TITLE"), LocalizeText("ID_GUILD_LEAVE_CONFIRM_MESSAGE"), LocalizeText("ID_BUTTON_LEAVE_GUILD"));
        UIPrefabsManager.LoadInto<GuildCellController>(_CellContainer, Const.GUILD_CELL_DEFAULT_PREFAB)?.Init(new() { Guild = guild });

        // Built before the request, so the text does not depend on what leaving does to the clan
        // object.
        string farewell = LocalizeText("ID_GUILD_USER_LEFT_FORMAT", RichText.Quote(guild.Name));
        _onConfirm = () => Send(Clan.LeaveGuild, farewell, () =>
        {
            // The main window listens to this event to swap its tabs. It goes out before onLeave,
            // so the opener's own step comes last.
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_GUILD_PLAYER_GUILD_CHANGE);
            onLeave?.Invoke();
        });
    }

    /// <summary>Takes finished texts: they may contain a player's words.</summary>
    public void SetText(string title, string message, string button)
    {
        (_Title.Text, _Message.Text) = (title, message);
        _ConfirmButton.SetText(button);
    }

    [Handler]
    public void OnClickConfirm() => _onConfirm?.Invoke();

    /// <summary>
    /// On success the callout and onSuccess come before Close. On failure the popup closes without
    /// either, so the opener's view stays as it was.
    /// </summary>
    private void Send(Action<Action<ResponseError?>> request, string callout, Action? onSuccess) => CallServer(
        request,
        () =>
        {
            GlobalCalloutsController.ShowInMiddle(callout);
            onSuccess?.Invoke();
            Close();
        },
        _ => Close());
}
