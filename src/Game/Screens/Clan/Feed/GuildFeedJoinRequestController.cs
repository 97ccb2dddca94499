/*
 * Shows a request to join with buttons to accept or reject it. Init sets the buttons and then lets
 * the base class fetch the applicant's profile. Both buttons lead to Answer, which locks them and
 * sends the manager's call; only a failure is handled here.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Somebody asks to join. The leader and the co-leaders decide.</summary>
public sealed class GuildFeedJoinRequestController : GuildFeedCellBaseController
{
    [Stored] private ButtonBaseController? _RejectButton = null;
    [Stored] private ButtonBaseController? _AcceptButton = null;

    private static GuildManager Clan => ServiceLocator.Require<GuildManager>();

    public override void Init(BaseMessage message, Action<List<string>, Action<List<UserInfo>>> getUserInfo)
    {
        // The counter must be 0 and the player must have the right to let people in. This runs for
        // each message, so a reused cell doesn't keep the buttons of the last one.
        EnableButtons(message.Payload is AskToJoinPayload { StatusCounter: 0 } && Clan.MayLetIn);
        base.Init(message, getUserInfo);
    }

    [Handler]
    public void OnClickAccept() => Answer(Clan.ApproveUser);

    [Handler]
    public void OnClickReject() => Answer(Clan.DenyUser);

    [Handler]
    public void OnClickInfo()
    {
        // Uses the id in the message, so it needn't wait for the profile.
        if (_feedItem is { } request)
            WindowsManager.Open<PlayerInfoController>(Const.PLAYER_INFO_POPUP_PREFAB, UILayer.POPUP)?.Init(request.From, false, true);
    }

    protected override void UpdateDisplayInfo()
    {
        displayPlayerName = LocalizeText("ID_GUILD_FEED_USER_JOIN_REQUEST_FORMAT", SenderName);
        displayMessage = (_feedItem?.Payload as AskToJoinPayload)?.Message ?? "";
    }

    private void EnableButtons(bool areEnabled)
    {
        var state = areEnabled ? ButtonState.ACTIVE : ButtonState.DISABLED;
        _RejectButton?.SetState(state);
        _AcceptButton?.SetState(state);
    }

    /// <summary>The manager takes an answered request out of the feed.</summary>
    private void Answer(Action<BaseMessage, Action<ResponseError?, GuildFeedItem?>> answer)
    {
        // The player's rank may have changed since Init, so the right is read again. The local
        // keeps hold of the request, as the cell may show another message when the answer comes.
        if (_feedItem is not { } request || !Clan.MayLetIn)
            return;
        EnableButtons(false);
        CallServer<GuildFeedItem?>(done => answer(request, done), onError: error =>
        {
            // With these two errors nothing is left to decide, so the request leaves the feed.
            // After others the buttons come back for another try, if the cell still shows this
            // request.
            bool isTooLate = error.message is "ID_ERROR_USER_ALREADY_IN_GUILD" or "ID_ERROR_GUILD_REQUEST_GONE";
            if (isTooLate)
                Clan.RemoveGuildFeedItemFromBaseMessage(request, (int)GuildFeedItemPayloadType.AskToJoin);
            else if (_feedItem == request)
                EnableButtons(true);
            // The connection has shown a failed rejection, but not a failed acceptance.
            if (error.silent)
                Alert.Show(new()
                {
                    Title = LocalizeText(isTooLate ? "ID_ERROR_USER_ALREADY_IN_GUILD_HEADER" : "ID_GLOBAL_ERROR"),
                    Message = LocalizeText(error.message),
                    UILayer = UILayer.POPUP,
                    ShowClose = false,
                    ButtonConfigs = [Alert.GetGenericCloseButton("ID_BUTTON_CONTINUE", 0)],
                });
        });
    }
}
