/*
 * Shows a member's request for help and sends the help. Init prepares the time left, the text and
 * the button, then the base class fetches the asker's profile and shows the text. A click disables
 * the button and makes the call that fits the payload; success takes the request out of the feed,
 * and failure gives the button back.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A member asks for help with something that rests.</summary>
public sealed class GuildFeedRequestHelpCellController : GuildFeedCellBaseController
{
    [Stored] private ButtonBaseController? _SendHelpButton = null;
    [Stored] private Label? _TimeRemaining = null;

    private static GuildManager Clan => ServiceLocator.Require<GuildManager>();

    public override void Init(BaseMessage message, Action<List<string>, Action<List<UserInfo>>> getUserInfo)
    {
        if (message.Payload is HelpPayload request)
        {
            var timeLeft = message.ExpiresAt - ServiceLocator.Require<ITimeProvider>().GetUTCDateTime();
            // Whole minutes, cut off and not below zero: 90 seconds give 1, and a request past its
            // time gives 0.
            _TimeRemaining.SafeSetText(LocalizeText("ID_HELP_TIME_LEFT", Math.Max(0, (int)timeLeft.TotalMinutes)));
            // Set here because the base class works out only the name. It stays hidden until the
            // sender is known.
            displayMessage = LocalizeText(GetTextId(request), request.GetHelpCount(), request.MaxHelps, GetSubject(request));
            // A reused cell may still be disabled from a click on its last message.
            _SendHelpButton?.SetState(ButtonState.ACTIVE);
            _SendHelpButton.SafeSetActive(!Clan.IsLocalUser(message.From));
        }
        base.Init(message, getUserInfo);
    }

    [Handler]
    public void OnClickSendHelp()
    {
        if (_feedItem is not { Payload: HelpPayload request } message)
            return;
        // Read now, because the cell may show another sender when the answer arrives.
        string asker = SenderName;
        _SendHelpButton?.SetState(ButtonState.DISABLED);
        SendHelp(request, message.MessageId, error =>
        {
            // Success doesn't touch the cell, so it needs no check whether the cell still exists
            // or shows this message.
            if (error == null)
            {
                GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_HELP_SENT_CALLOUT", RichText.Quote(asker)));
                Clan.RemoveGuildFeedItemFromBaseMessage(message, (int)request.Type);
            }
            else if (!Destroyed && _feedItem == message)
            {
                _SendHelpButton?.SetState(ButtonState.ACTIVE);
            }
        });
    }

    /// <summary>
    /// Other types count as attack talents, as in SendHelp, so a new kind of help needs a case in
    /// both.
    /// </summary>
    private static string GetTextId(HelpPayload request) => request switch
    {
        AskPodHelpPayload => "ID_HELP_POD_REQUEST",
        AskColiseumHelpPayload => "ID_HELP_COLISEUM_REQUEST",
        _ => "ID_HELP_ATTACK_TALENT_REQUEST",
    };

    private static void SendHelp(HelpPayload request, string messageId, Action<ResponseError?> onDone)
    {
        switch (request)
        {
            case AskPodHelpPayload:
                Clan.HelpPod(messageId, onDone);
                break;
            case AskColiseumHelpPayload:
                Clan.HelpColiseum(messageId, onDone);
                break;
            default:
                ClientUtils.RunAsync(() => Clan.HelpAttackTalent(messageId), onDone);
                break;
        }
    }

    /// <returns>The name of the hero or talent that rests.</returns>
    private string GetSubject(HelpPayload request) => LocalizeText(request switch
    {
        MercenaryHelpPayload forHero => Gamedata.Mercenaries.FindByPK(forHero.MercGameDataId)?.GetLocalizedName(),
        AskAttackTalentHelpPayload forTalent => Gamedata.CastleTalents.FindByPK(forTalent.TalentId)?.GetLocalizedName(),
        _ => null,
    } ?? "");
}
