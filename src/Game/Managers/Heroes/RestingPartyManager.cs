using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;

namespace Brask.Sarvik.Managers;

/// <summary>What the tower and the coliseum share: a party of their own, and heroes who rest and whom the clan can help.</summary>
public abstract class RestingPartyManager : IPartyProvider, IMercenaryStatusProvider, IPartyManagementProvider
{
    private PartyManagementWindowController? _partyManagementWindowController;

    /// <summary>Hero ids in slot order, an empty id being an empty slot. Null while there is no party to edit.</summary>
    protected abstract List<string>? PartyIds { get; }

    protected abstract MercStatsDict? Statuses { get; }

    /// <summary>For all that the server tells about the mode.</summary>
    protected AnswerOrder Answers { get; } = new();

    public abstract bool IsPartyValid(out string message);

    public List<UserMercenary?> GetCurrentParty(bool includeEmpty) => ServiceLocator.Require<PartyManager>().BuildPartyFromList(PartyIds ?? [], includeEmpty);

    /// <param name="oldMercId">Empty appends the new hero.</param>
    public void SwapMercenary(string? oldMercId, string newMercId)
    {
        int index = string.IsNullOrEmpty(oldMercId) ? PartyIds?.Count ?? -1 : PartyIds?.IndexOf(oldMercId) ?? -1;
        if (index >= 0)
            SwapMercenary(index, newMercId);
    }

    public void SwapMercenary(int index, string newMercId)
    {
        if (PartyIds is not { } party)
            return;
        while (party.Count <= index)
            party.Add("");
        party[index] = newMercId;
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_PARTY_UPDATED);
    }

    /// <returns>Null for a hero who has not fought here yet.</returns>
    public virtual MercenaryStatus? GetMercenaryStatus(string mercenaryID) => Statuses?.GetValueOrDefault(mercenaryID);

    public void SetMercenaryStatusMessageId(string mercenaryId, string messageId) => ChangeStatus(mercenaryId, status => status.MsgId = messageId);

    public void SetMercenaryStatusHelpCooldown(string mercenaryId, DateTime cooldown) => ChangeStatus(mercenaryId, status => status.HelpCooldown = cooldown);

    /// <summary>For what the server tells in a message. Does nothing for a hero who has not fought here yet.</summary>
    public bool ChangeStatus(string mercenaryId, Action<MercenaryStatus> change)
    {
        if (Statuses?.GetValueOrDefault(mercenaryId) is not { } status)
            return false;
        Answers.Changed();
        change(status);
        return true;
    }

    public void SetPartyManagementWindow(PartyManagementWindowController? window) => _partyManagementWindowController = window;

    public PartyManagementWindowController? GetPartyManagementWindow() => _partyManagementWindowController;

    /// <returns>The minutes that one help takes off the rest of a hero of this evolution.</returns>
    protected abstract int GetHelpBonus(string evoId);

    /// <summary>Shortens a rest after a clan mate's help. Requests of other members arrive too, and name no hero of the player.</summary>
    protected void UpdateMercenaryCoolDown(MercenaryHelpPayload? request)
    {
        if (request == null || GetMercenaryStatus(request.MercInstanceId) is not { } status
            || ServiceLocator.Require<MercenaryManager>().GetUserMercenaryById(request.MercInstanceId) is not { } hero)
        {
            return;
        }
        if (!status.IsRestUntilDefault())
            ChangeStatus(hero.ID, resting => resting.DecreaseRestUntil(GetHelpBonus(hero.EvoId) * 60));
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_GUILD_HELP_TIME_UPDATED, hero.ID);
    }
}
