/*
 * Checks that changes made only on the client reach the server through the hook that runs before
 * quitting: a hero's lock, a party slot and a room's affinity.
 */
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;

namespace Brask.Tests.Managers;

public sealed class ProgramEndTests() : OnlineTest(PlayerPreset.Veteran)
{
    [Fact]
    public void What_open_screens_have_changed_is_saved_before_the_program_ends()
    {
        var heroes = Get<MercenaryManager>().UserMercenaries.Mercenaries!;
        var newcomer = heroes.Last(hero => !Get<PartyManager>().IsMercenaryInMainParty(hero.ID));
        (newcomer.Locked, newcomer.HasChanged) = (true, true);
        Get<PartyManager>().ReplaceMercenaryMainPartySlot(2, newcomer.ID);
        Get<ICastleEditManager>().LocalChangeRoomAffinity("keep", "wind");

        // Nothing has been saved explicitly until here, so the stored values can only come from
        // this run.
        var saving = App.Run(App.BeforeQuit!());
        Until(() => saving.Done);

        Assert.Equal((true, newcomer.ID, "wind"), Stored(player =>
            (player.GetHero(newcomer.ID).Locked, player.Parties.Parties[0].MercenaryIds[2], player.Castle.SectionStats["keep"].AffinityOverride)));
    }
}
