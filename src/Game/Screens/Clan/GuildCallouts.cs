/*
 * Listens for clan events and turns them into callouts in the middle of the screen. An applicant's
 * callout waits for a profile lookup; the others appear at once, from what the event or the guild
 * manager holds.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Tells the player who knocks at his clan and how clans treat him, whatever screen of the hub he looks at.</summary>
public sealed class GuildCallouts : UIComponentBase
{
    protected override void OnStart()
    {
        Listen<string>(GameEventsConstants.ON_GUILD_JOIN_REQUESTED, ShowApplicant);
        Listen(GameEventsConstants.ON_GUILD_JOIN_ANSWERED, ShowAnswer);
        Listen<GuildUserStatus>(GameEventsConstants.ON_GUILD_LOCAL_USER_RANKED, rank => Show("ID_CLAN_NEW_RANK", GuildsHelper.GetLocalizedGuildUserStatus(rank)));
        Listen(GameEventsConstants.ON_GUILD_LOCAL_USER_KICKED, () => Show("ID_GUILD_YOU_HAVE_BEEN_KICKED"));
    }

    private void ShowApplicant(string userId) => GuildFeedCellBaseController.RequestUserInfoForIds([userId], found =>
    {
        // The pattern needs exactly one player. An unknown applicant is left out of the list, so
        // no callout appears.
        if (!Destroyed && found is [var applicant])
            Show("ID_CLAN_SOMEBODY_KNOCKS", RichText.Quote(User.GetDisplayName(applicant.Nickname) ?? ""));
    });

    private void ShowAnswer()
    {
        // The event doesn't carry the answer, so the current clan tells it: having one means
        // accepted, having none means refused.
        if (ServiceLocator.Require<GuildManager>().CurrentGuild is { } guild)
            GlobalCalloutsController.ShowInMiddle($"{LocalizeText("ID_GUILD_JOINED")} {RichText.Quote(guild.Name)}");
        else
            Show("ID_CLAN_REFUSED");
    }

    private void Show(string textId, params object?[] args) => GlobalCalloutsController.ShowInMiddle(LocalizeText(textId, args));
}
