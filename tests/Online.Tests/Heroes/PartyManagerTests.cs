/*
 * Checks how PartyManager edits parties on the client and saves them. The main party goes to the
 * server with UpdateServerParties, and the extra ones are written to Prefs on the device. Edits
 * come first and a save follows, and several tests place another edit, a sale or a delay between
 * the two to see which state survives.
 */
using Brask.Events;
using Brask.Sarvik.Managers;
using Brask.Server;
using Engine;

namespace Brask.Tests.Heroes;

public sealed class PartyManagerTests : OnlineTest
{
    private static PartyManager Parties => Get<PartyManager>();
    private static string Fenn => Get<MercenaryManager>().UserMercenaries.Mercenaries![^1].ID;

    [Fact]
    public void The_main_party_is_saved_on_the_server_and_the_extra_ones_on_the_device()
    {
        var updates = Heard(GameEventsConstants.ON_PARTY_UPDATED);
        Parties.ReplaceMercenaryMainPartySlot(0, Fenn);
        Parties.SetSelectedParty(2);
        Parties.ReplaceMercenaryPartySlot(4, Fenn);

        Call(done => Parties.UpdateServerParties(done));

        var first = Assert.IsType<PartyUpdatedPayload>(updates[0]);
        Assert.Equal(("runa_fire", "fenn_wind", "fenn_wind"), (first.PreviousParty[0].GID, first.CurrentParty[0].GID, Stat.PartyInfo[0].GID));
        // Commas part the four extra parties and colons part the slots. Party 0 is the main one,
        // so party 2 is the second entry here, with four empty slots before Fenn.
        Assert.Equal($"::,::::{Fenn},::,::", Prefs.GetText(PartyManager.USER_EXTRA_PARTIES_KEY));
        SignIn();
        Parties.SetSelectedParty(2);
        Assert.Equal([null, null, null, null, Fenn], Parties.GetCurrentParty(includeEmpty: true).Select(hero => hero?.ID));
        // The parties are numbered 0 to 4, so 5 names none of them. The current party must still
        // be a usable one with Fenn as its first hero.
        Parties.SetSelectedParty(5);
        Assert.Equal(Fenn, Parties.GetCurrentParty(includeEmpty: false)[0]!.ID);
    }

    [Fact]
    public void A_refused_save_keeps_the_edit_and_the_extra_parties()
    {
        Parties.ReplaceMercenaryMainPartySlot(0, Parties.MainParty[1]);

        Assert.Equal("ID_ERROR_HERO_TWICE_IN_PARTY", Refused(done => Parties.UpdateServerParties(done)).message);

        // The main party and four extra ones remain, and the mark for unsaved changes stays on, so
        // the edit can be sent again.
        Assert.Equal((5, true), (Parties.UserParties!.Parties.Count, Parties.UserParties.HasChangedMain));
    }

    [Fact]
    public void A_hero_who_is_sold_before_the_save_leaves_an_empty_slot()
    {
        Parties.ReplaceMercenaryMainPartySlot(0, Fenn);
        Call(done => Get<MercenaryManager>().SellMercenary(Fenn, done));

        Call(done => Parties.UpdateServerParties(done));

        // The sold hero's slot is emptied instead of the save being refused. PartyInfo lists just
        // the two heroes who are left.
        Assert.Equal(("", 2), (Parties.MainParty[0], Stat.PartyInfo.Count));
    }

    [Fact]
    public void An_edit_during_a_save_is_not_lost()
    {
        Parties.ReplaceMercenaryMainPartySlot(0, "");
        Parties.UpdateServerParties();
        // The first save is still under way. Its answer must neither undo this edit nor clear the
        // mark that has it sent next time.
        Parties.ReplaceMercenaryMainPartySlot(1, Fenn);
        UntilIdle();

        Call(done => Parties.UpdateServerParties(done));

        Assert.Equal(["fenn_wind", "maren_wind"], Stat.PartyInfo.Select(member => member.GID));
    }

    [Theory]
    [InlineData(FaultStage.Request)]
    [InlineData(FaultStage.Answer)]
    public void The_last_save_counts_even_if_an_earlier_one_arrives_after_it(FaultStage stage)
    {
        var arrival = new TaskCompletionSource();
        Server.Faults.Next("/user-parties/update", stage, Fault.DelayUntil(arrival.Task));
        Parties.ReplaceMercenaryMainPartySlot(0, "");
        Parties.UpdateServerParties();
        // The frame lets the first save leave with the empty slot before Fenn is put there.
        Frame();
        Parties.ReplaceMercenaryMainPartySlot(0, Fenn);
        bool isSaved = false;
        Parties.UpdateServerParties(_ => isSaved = true);
        Until(() => isSaved);

        arrival.SetResult();
        UntilIdle();

        Assert.Equal((Fenn, Fenn), (Parties.MainParty[0], Stored(player => player.Parties.Parties[0].MercenaryIds[0])));
    }
}
