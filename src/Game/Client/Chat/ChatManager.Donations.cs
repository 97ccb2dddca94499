/*
 * Finds the donations that came in since the last check by comparing the donors of the open
 * request with a list kept in Prefs under a key for each user. CheckForDonationsWhileAway counts
 * them, and a count that gets past its checks also saves the present donors, so the next call
 * reports only later ones. SetPrefsDonations saves them without counting.
 * ActiveUserDonationRequest must be set first: without it the counts are empty and the stored list
 * stays as it was.
 */
using Brask.Client.Service;
using Brask.Pellam;
using Engine;
using Newtonsoft.Json;

namespace Brask.Client;

// Which donations to the player's open request he has seen already.
public sealed partial class ChatManager
{
    public const string DONATIONS_PREFS_KEY_SUFFIX = "_LAST_DONATIONS_CHECK";

    public ServiceChatMessage? ActiveUserDonationRequest { get; set; }

    private static string DonationsKey => UserId + DONATIONS_PREFS_KEY_SUFFIX;

    /// <returns>The number of new donations, by the donor's nickname.</returns>
    public Dictionary<string, int> CheckForDonationsWhileAway(Action? onComplete)
    {
        var counts = CountNewDonations();
        onComplete?.Invoke();
        return counts;
    }

    public void SetPrefsDonations()
    {
        if (ActiveUserDonationRequest?.DonatedBy is not { } donors)
            return;
        Prefs.SetText(DonationsKey, JsonConvert.SerializeObject(donors));
        Prefs.Save();
    }

    private Dictionary<string, int> CountNewDonations()
    {
        Dictionary<string, int> counts = [];
        if (ActiveUserDonationRequest is not { DonatedBy: [_, ..] donors, DonationNicknames: { } nicknames } request)
            return counts;
        if (string.IsNullOrEmpty(request.Payload?.ItemId))
        {
            LogManager.LogError("Null payload or itemId for donation request");
            return counts;
        }
        var seen = JsonConvert.DeserializeObject<List<string>>(Prefs.GetText(DonationsKey)) ?? [];
        // Remove takes out one entry at a time, so repeated donations count singly: with a seen
        // list of [a] and donors [a, a, b], one from a and one from b are new.
        foreach (string donor in donors.Where(donor => !seen.Remove(donor)))
        {
            if (nicknames.TryGetValue(donor, out string? nickname))
                counts[nickname] = counts.GetValueOrDefault(nickname) + 1;
            else
                LogManager.LogError("Could not find hash key in nicknames. Skipping.");
        }
        // Saves the whole donor list, so a donor skipped for want of a nickname counts as seen
        // too.
        SetPrefsDonations();
        return counts;
    }
}
