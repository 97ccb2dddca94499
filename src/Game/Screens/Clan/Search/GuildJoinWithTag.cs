/*
 * Sends a join request for the typed tag, with the loading view held until the answer comes.
 */
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Joins the clan whose tag the player types.</summary>
public sealed class GuildJoinWithTag : UIComponentBase
{
    [Stored] private TextInputController _TagInput = null!;

    [Handler]
    public void OnClickJoin()
    {
        var loading = WindowsManager.HoldLoading(LoadingViewType.UI);
        ServiceLocator.Require<GuildManager>().JoinGuild(_TagInput.GetCurrentText(), "", (error, joined) =>
        {
            // Released before the outcome is looked at, so a failed request doesn't leave the
            // loading view up.
            loading.Dispose();
            // Without a joined clan there is either an error to tell or a request that now waits
            // for an answer.
            if (joined == null)
                GlobalCalloutsController.ShowInMiddle(LocalizeText(error?.message ?? "ID_GUILD_REQUEST_SENT"));
            // Sent after each outcome, since a mere request also changes what the clan lists show.
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_GUILD_PLAYER_GUILD_CHANGE);
        });
    }
}
