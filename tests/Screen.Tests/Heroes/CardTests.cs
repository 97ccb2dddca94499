/*
 * Tests what a hero's card shows: its one marker, the stars and rarity read from an item's
 * reference, and the countdown of a rest. The cards are placed alone and given a config directly,
 * while the heroes come from the managers of a player after the tutorial. The countdown test
 * listens to game events and sends them itself, with Resting as the source of the hero's status.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;

namespace Brask.Tests.Heroes;

public sealed class CardTests() : HubTest(PlayerPreset.AfterTutorial)
{
    private static List<UserMercenary> Heroes => Get<MercenaryManager>().UserMercenaries.Mercenaries!;

    [Theory]
    [InlineData(true, true, true, "_IsEquippedObject")]
    [InlineData(false, true, true, "_IsLockedObject")]
    [InlineData(false, false, true, "_IsCastleEquippedObject")]
    [InlineData(false, true, false, null)]
    public void A_hero_shows_one_marker(bool isInParty, bool isLocked, bool isPlayersOwn, string? marker)
    {
        // The cases give the order of rank: the party's marker hides the lock, and the lock hides
        // the castle. A hero who isn't the player's own shows none, even when locked.
        var hero = Heroes[0];
        Get<PartyManager>().MainParty[0] = isInParty ? hero.ID : "";
        Get<ICastleManager>().Castle.MercenaryIds[0] = isPlayersOwn ? hero.ID : "";
        hero.Locked = isLocked;

        var card = Place<UICharacterCardView>(Const.CHARACTER_CARD_PREFAB);
        // Lists reuse their cards: nothing of the last hero may stay.
        card.Init(new UICharacterCardView.Config { UserMercenary = Heroes[1], IsSelected = true, IsHealing = true });
        card.Init(new UICharacterCardView.Config { UserMercenary = hero, IsUserMercenary = isPlayersOwn });

        string[] markers = ["_IsEquippedObject", "_IsLockedObject", "_IsCastleEquippedObject", "_SelectedOverlay", "_RestingOverlay"];
        // Hidden markers have to be found too, hence inactive: true. The list includes the two
        // overlays that the first Init asked for, so a leftover would show up here.
        Assert.Equal(marker == null ? [] : [marker], markers.Where(name => card.Object.FindDescendant(name, inactive: true)!.Active));
    }

    [Theory]
    [InlineData("runa_fire", "evo_1", 3)]
    [InlineData("runa_fire:2", "evo_2", 3)]
    [InlineData("runa_fire:x:3", "evo_3", 3)]
    [InlineData("runa_fire:4:3", "evo_3", 4)]
    public void A_hero_offered_as_an_item_has_the_stars_and_rarity_that_the_item_names(string reference, string evolution, int rarity)
    {
        // With one number the reference names the evolution: runa_fire:2 gives evo_2. With two
        // parts the rarity comes first, so runa_fire:4:3 is rarity 4 and evo_3. An x leaves the
        // hero's own rarity of 3, and a missing evolution means evo_1.
        var shown = UserMercenary.GetMercenaryFromReference(reference)!;
        Assert.Equal(("runa_fire", evolution, rarity, 1), (shown.GID, shown.EvoId, shown.Rarity, shown.Level));
    }

    [Fact]
    public void A_rest_counts_down_and_its_end_is_announced_once()
    {
        var hero = Heroes[0];
        var status = new MercenaryStatus { Hp = 40, RestUntil = Get<ITimeProvider>().GetUTCDateTime().AddSeconds(90) };
        int announced = 0;
        // Disposed at the end of the test, so the counter doesn't go on listening to the shared
        // event manager.
        using var listeners = new EventListeners();
        listeners.Listen(GameEventsConstants.ON_PARTY_UPDATED, () => announced++);
        var config = new UICharacterCardView.Config { UserMercenary = hero, MercenaryStatusProvider = new Resting(status) };
        Place<UICharacterCardHealthContainerView>(Const.CHARACTER_POD_CARD_PREFAB).Init(config);
        Assert.True(config.IsHealing);

        // The clan helps: one second is left.
        status.DecreaseRestUntil(89);
        // The message names another hero, so this card must not take up the shorter rest: 90 less
        // 89 seconds leaves one, yet nothing is announced during the frames that follow.
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_GUILD_HELP_TIME_UPDATED, "somebody else");
        Frame(120);
        Assert.Equal(0, announced);
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_GUILD_HELP_TIME_UPDATED, hero.ID);
        Until(() => !config.IsHealing);
        // Time for a second announcement, which must not come.
        Frame(180);
        Assert.Equal(1, announced);
    }

    /// <summary>
    /// Gives the same object for any id, so a change made to the status in the test is what the
    /// card reads next.
    /// </summary>
    private sealed class Resting(MercenaryStatus status) : IMercenaryStatusProvider
    {
        public MercenaryStatus GetMercenaryStatus(string mercenaryID) => status;
    }
}
