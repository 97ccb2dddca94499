using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Engine;

namespace Brask.Sarvik.Managers;

// The search for an opponent. He is paid for, so he waits until he is attacked or left, even if the game ends meanwhile.
public sealed partial class SiegeManager
{
    private OpenSiegeSearch? openSearch;

    public void RegisterPartyAndGetOpponent(List<string> partyIds, List<string> attackTalentsIds, Action<ResponseError?, Siege?>? callback) =>
        FindTarget(() => Service.RegisterPartyAndGetOpponent(partyIds, attackTalentsIds), callback);

    public void GetNextSiege(Action<ResponseError?, Siege?>? callback) => FindTarget(() => Service.GetNextSiege(), callback);

    /// <summary>Takes up the search that the player has neither fought nor left.</summary>
    /// <returns>Null if there is none.</returns>
    public OpenSiegeSearch? ResumeSearch()
    {
        if (openSearch is not { } search || search.Siege.OpponentInfo?.Id == Prefs.GetText(Const.SIEGE_LEFT_KEY))
            return null;
        StoreTarget(search.Siege);
        if (search.Sections.Count > 0)
            (EspionagedSiege, EspionagedSections) = (search.Siege, search.Sections);
        EquippedTalents.Clear();
        foreach (var (slot, talent) in search.Siege.AttackTalents.Index())
            EquippedTalents[slot] = talent.ID;
        return search;
    }

    public void LeaveOpponent()
    {
        Prefs.SetText(Const.SIEGE_LEFT_KEY, Siege?.OpponentInfo?.Id ?? "");
        Prefs.Save();
    }

    private void FindTarget(Func<Task<Siege?>> request, Action<ResponseError?, Siege?>? callback) =>
        ManagerRequests.Run(request, SIEGE_FAILED, StoreFound, (error, siege) => AnnounceTarget(callback, error, siege));

    private void StoreFound(Siege siege)
    {
        StoreTarget(siege);
        Prefs.Delete(Const.SIEGE_LEFT_KEY);
        Prefs.Save();
    }

    private void StoreTarget(Siege siege)
    {
        (Siege, EspionagedSiege, EspionagedSections) = (siege, null, null);
        openSearch = null;
    }
}
