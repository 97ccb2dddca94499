using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;

namespace Brask.Sarvik.Managers;

/// <summary>
/// The player's parties: the main party, which the server stores, followed by the extra parties of this device.
/// The one chosen last is the one that every page shows, and that fights. A restart forgets the choice.
/// </summary>
public sealed partial class PartyManager : IPartyProvider
{
    public const int MAIN_PARTY_INDEX = 0;

    private int selectedParty;

    /// <summary>Chosen again after a look at an empty party.</summary>
    private int lastFullParty;

    public event Action<UserParties>? OnPartiesUpdate;

    /// <summary>Null until the set-up call has answered.</summary>
    public UserParties? UserParties { get; private set; }

    /// <summary>The held list of hero ids itself. An empty slot is an empty string.</summary>
    public List<string> MainParty
    {
        get
        {
            if (Parties.Count > 0)
                return Parties[MAIN_PARTY_INDEX].MercenaryIds;
            LogManager.LogError("Invalid user parties.");
            return [];
        }
    }

    private List<UserParty> Parties => UserParties?.Parties ?? [];

    private static MercenaryManager Heroes => ServiceLocator.Require<MercenaryManager>();

    public void Init()
    {
    }

    public int GetSelectedParty() => selectedParty;

    public void SetSelectedParty(int index) => selectedParty = index;

    /// <inheritdoc cref="IPartyProvider.GetCurrentParty"/>
    public List<UserMercenary?> GetMainParty(bool includeEmpty) => BuildPartyFromList(MainParty, includeEmpty);

    public List<UserMercenary?> GetCurrentParty(bool includeEmpty) => BuildPartyFromList(FindSelectedParty()?.MercenaryIds ?? [], includeEmpty);

    /// <inheritdoc cref="IPartyProvider.GetCurrentParty"/>
    public List<UserMercenary?> BuildPartyFromList(IEnumerable<string?> ids, bool includeEmpty) =>
        [.. ids.Select(Heroes.GetUserMercenaryById).Where(hero => includeEmpty || hero != null)];

    public bool IsPartyValid(out string message)
    {
        message = "";
        return true;
    }

    public bool IsMercenaryInMainParty(string? mercenaryId) => Parties.Count > 0 && Holds(Parties[MAIN_PARTY_INDEX], mercenaryId);

    public bool IsMercenaryInCurrentParty(string? mercenaryId) => Holds(Parties.ElementAtOrDefault(selectedParty), mercenaryId);

    /// <summary>Whether he can't be sold or used up: he is in the party that fights now, or in the main party, which the server protects.</summary>
    public bool IsMercenaryNeeded(string? mercenaryId) => IsMercenaryInCurrentParty(mercenaryId) || IsMercenaryInMainParty(mercenaryId);

    public bool IsMercenaryInParty(string? mercenaryId) => Parties.Exists(party => Holds(party, mercenaryId));

    /// <summary>The numbers of the hero's parties, as the player reads them: "2, 3". Empty if he is in none.</summary>
    public string DescribeParties(string? mercenaryId) =>
        string.Join(", ", Parties.Index().Where(party => Holds(party.Item, mercenaryId)).Select(party => party.Index + 1));

    /// <summary>Edits the selected party, padding it with empty slots as needed. <see cref="UpdateServerParties"/> saves it.</summary>
    public void ReplaceMercenaryPartySlot(int slot, string id)
    {
        if (FindSelectedParty()?.MercenaryIds is not { } ids)
            return;
        if (selectedParty == MAIN_PARTY_INDEX)
            UserParties!.HasChangedMain = true;
        else
            UserParties!.HasChangedSecondary = true;

        var previous = Heroes.GetUserMercenariesById(ids);
        while (ids.Count <= slot)
            ids.Add("");
        ids[slot] = id;
        Announce(previous, ids);
    }

    /// <summary>Edits the main party. A slot past its end appends the hero.</summary>
    public void ReplaceMercenaryMainPartySlot(int slot, string id)
    {
        if (Parties.Count == 0)
            return;
        UserParties!.HasChangedMain = true;
        var previous = Heroes.GetUserMercenariesById(MainParty);
        if (slot < MainParty.Count)
            MainParty[slot] = id;
        else
            MainParty.Add(id);
        Announce(previous, MainParty);
    }

    private static bool Holds(UserParty? party, string? mercenaryId) => !string.IsNullOrEmpty(mercenaryId) && party?.MercenaryIds.Contains(mercenaryId) == true;

    private static void Announce(List<UserMercenary> previous, List<string> currentIds) => GameEventsManager.Instance.BroadcastMessage(
        GameEventsConstants.ON_PARTY_UPDATED,
        new PartyUpdatedPayload { PreviousParty = previous, CurrentParty = Heroes.GetUserMercenariesById(currentIds) });

    private UserParty? FindSelectedParty()
    {
        if (Parties.Count == 0)
        {
            LogManager.LogError("No user parties set up");
            return null;
        }

        if (selectedParty < 0 || selectedParty >= Parties.Count)
            selectedParty = MAIN_PARTY_INDEX;
        if (Parties[selectedParty] is { } party)
            return party;
        LogManager.LogError($"Requested user party is null (index: {selectedParty})");
        return null;
    }
}
