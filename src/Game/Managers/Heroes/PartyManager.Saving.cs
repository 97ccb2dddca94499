using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.Managers;

// Loading and saving: the main party on the server, the extra parties in the preferences.
public sealed partial class PartyManager
{
    /// <summary>Parties are separated by ",", their slots by ":".</summary>
    public const string USER_EXTRA_PARTIES_KEY = "USER_EXTRA_PARTIES_KEY";

    private const string EmptyParty = "::";

    private readonly AnswerOrder answers = new();

    private static PartyService Service => ServiceLocator.Require<PartyService>();

    /// <summary>Takes the server's parties and appends the extra ones.</summary>
    public void UpdateParties(UserParties userParties)
    {
        SaveExtraParties();
        UserParties ??= userParties;
        var previous = Heroes.GetUserMercenariesById(Parties.ElementAtOrDefault(selectedParty)?.MercenaryIds ?? []);
        UserParties.CopyUserParties(userParties);
        OnPartiesUpdate?.Invoke(userParties);
        Parties.AddRange(LoadExtraParties());
        Announce(previous, FindSelectedParty()?.MercenaryIds ?? []);
    }

    public void GetParties(Action<ResponseError?>? callback = null) =>
        ManagerRequests.Replace(
            answers, () => BaseService.AsTask<UserParties>(Service.GetUserParties), null, UpdateParties, (error, _) => callback?.Invoke(error));

    /// <summary>Saves what has changed. After a failure the edits stay, and the next call sends them again.</summary>
    public void UpdateServerParties(Action<ResponseError?>? callback = null)
    {
        SaveExtraParties();
        LeaveEmptyParty();
        if (UserParties is { HasChangedMain: true } held)
            SaveMainParty(held, callback);
        else
            callback?.Invoke(null);
    }

    private void SaveMainParty(UserParties held, Action<ResponseError?>? callback)
    {
        held.HasChangedMain = false;
        ManagerRequests.Save(answers, SendMainParty, (error, saved) =>
        {
            if (error != null)
            {
                LogManager.LogError("Something went wrong updating the user parties", LogChannel.UI, LogColor.RED);
                held.HasChangedMain = true;
            }
            else if (saved != null && !held.HasChangedMain && !answers.IsWaiting)
            {
                // With an edit or another save made during the round trip, the reply would already be out of date.
                UpdateParties(saved);
            }

            callback?.Invoke(error);
        });
    }

    private Task<UserParties?> SendMainParty()
    {
        // A hero may have been consumed since he was put into the party; the server would refuse every save that names him.
        var slots = MainParty.ConvertAll(id => Heroes.HasMercenary(id) ? id : "");
        return BaseService.AsTask<UserParties>(done => Service.UpdateUserParties(new() { Parties = [new() { MercenaryIds = slots }] }, GetMainPartyMights(), done));
    }

    private static IEnumerable<UserParty> LoadExtraParties()
    {
        if (!Prefs.Has(USER_EXTRA_PARTIES_KEY))
            WriteExtraParties(Enumerable.Repeat(EmptyParty, GameConstants.GetInt("campaign_extra_parties", 4)));
        return Prefs.GetText(USER_EXTRA_PARTIES_KEY).Split(',').Select(party => new UserParty { MercenaryIds = [.. party.Split(':')] });
    }

    private static void WriteExtraParties(IEnumerable<string> parties)
    {
        Prefs.SetText(USER_EXTRA_PARTIES_KEY, string.Join(',', parties));
        Prefs.Save();
    }

    private void SaveExtraParties()
    {
        if (UserParties is not { HasChangedSecondary: true })
            return;
        UserParties.HasChangedSecondary = false;
        WriteExtraParties(Parties.Skip(1).Select(party => string.Join(':', party.MercenaryIds)));
    }

    /// <summary>An empty party can't fight. Then it is again the one that was chosen before, or the main party.</summary>
    private void LeaveEmptyParty()
    {
        int[] choices = [selectedParty, lastFullParty];
        lastFullParty = choices.FirstOrDefault(HasHeroes, MAIN_PARTY_INDEX);
        if (lastFullParty == selectedParty)
            return;
        selectedParty = lastFullParty;
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_PARTY_UPDATED);
    }

    private bool HasHeroes(int party) => Parties.ElementAtOrDefault(party)?.MercenaryIds.Exists(Heroes.HasMercenary) == true;

    private Dictionary<string, int> GetMainPartyMights() => Heroes.GetUserMercenariesById(MainParty.Distinct()).ToDictionary(
        hero => hero.ID,
        hero => MightUtility.GetMight(hero, ServiceLocator.Require<TalismanManager>().GetTalismansByIds(hero.EquippedTalismans)));
}
