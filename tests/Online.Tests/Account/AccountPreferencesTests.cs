/*
 * Checks that accounts on one device do not see each other's local data. Each test signs in as
 * guest, stores something, switches to a second account, stores something there too, and returns
 * to the guest. Customize makes the choices and Describe reads them back, so both accounts are
 * compared in the same form.
 */
using Brask.Client;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Pellam.UI.LoginMethodController;

namespace Brask.Tests.Account;

public sealed class AccountPreferencesTests : AccountTest
{
    private static bool HasSeasonEnded => SiegeSeasonEndWindowManager.HasSeasonEnded(Stat.SiegeSeason);

    [Fact]
    public void Each_account_on_a_device_has_its_own_extra_parties_muted_players_and_videos()
    {
        StartGame();
        var guest = Customize();
        Assert.Equal((1, 1, true), (guest.Party.Length, guest.Muted.Length, guest.NextVideo > 0));

        StartGame(GOOGLEPLAY, asksForAccount: true);
        var other = Describe();
        Assert.Equal((0, 0, 0), (other.Party.Length, other.Muted.Length, other.NextVideo));
        // The second account makes choices as well, so shared storage would overwrite the guest's
        // and show in the last comparison.
        Customize();

        StartGame();
        Assert.Equivalent(guest, Describe());
    }

    [Fact]
    public void Each_account_sees_the_end_of_its_own_season()
    {
        StartGame();
        SiegeSeasonEndWindowManager.StoreSeason();
        Pass(TimeSpan.FromDays(31));

        StartGame(GOOGLEPLAY, asksForAccount: true);
        Assert.False(HasSeasonEnded);
        // Stores the later season for the second account. If the guest shared this value, his
        // season would no longer count as ended below.
        SiegeSeasonEndWindowManager.StoreSeason();

        StartGame();
        Assert.True(HasSeasonEnded);
    }

    private Choices Customize()
    {
        Get<PartyManager>().SetSelectedParty(1);
        Get<PartyManager>().ReplaceMercenaryPartySlot(0, Get<MercenaryManager>().UserMercenaries.Mercenaries![0].ID);
        Get<PartyManager>().UpdateServerParties();
        Get<MessagingManager>().Mute("muted by " + PlayerId);
        Get<VideoAdsManager>().ShowVideo(RewardedVideoPlacement.ShopRefresh, null);
        // It would end, and be paid, while the next account is signed in.
        Until(() => Find<PretendedVideoController>() == null);
        // Lets open requests finish under this account before the caller signs in with the next.
        UntilIdle();
        return Describe();
    }

    private static Choices Describe()
    {
        // GetCurrentParty reads the selected party, so the one that Customize fills must be
        // selected first.
        Get<PartyManager>().SetSelectedParty(1);
        return new(
            [.. Get<PartyManager>().GetCurrentParty(includeEmpty: false).Select(hero => hero!.ID)],
            [.. Get<MessagingManager>().MutedUsers],
            Get<VideoAdsManager>().GetPlacementCooldown(RewardedVideoPlacement.ShopRefresh));
    }

    /// <summary>
    /// Compared with Assert.Equivalent, because a record's own equality would compare the arrays by
    /// reference and not by content.
    /// </summary>
    private sealed record Choices(string[] Party, string[] Muted, double NextVideo);
}
