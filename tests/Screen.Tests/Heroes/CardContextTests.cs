/*
 * Checks that the card templates follow the status provider that was set last, and that a reset
 * brings the plain ones back.
 */
using Brask.Sarvik.Managers;

namespace Brask.Tests.Heroes;

public sealed class CardContextTests : OnlineTest
{
    [Fact]
    public void The_feature_that_provides_the_status_chooses_the_cards()
    {
        var context = Get<CharacterCardContextProvider>();

        // The two providers share the template of the empty slot, but each has its own container
        // for the health and name cards.
        context.SetMercenaryStatusProvider(Get<PODManager>());
        Assert.Equal(("Sarvik/Cards/CardHealthContainer", "Sarvik/Cards/CardHealthContainer", "AddMercenarySlotPODColiseum"), Templates());
        context.SetMercenaryStatusProvider(Get<ColiseumManager>());
        Assert.Equal(("Sarvik/Cards/CardColiseumContainer", "Sarvik/Cards/CardColiseumContainer", "AddMercenarySlotPODColiseum"), Templates());
        // Runs after a provider was set, so it proves that the choice is undone and not only that
        // the defaults are right.
        context.ResetContext();
        Assert.Equal(("Sarvik/Cards/CharacterCard", "Sarvik/Cards/CardNameContainer", "AddMercenarySlot"), Templates());

        (string, string, string) Templates() => (context.GetCharacterCardTemplate(), context.GetCharacterCardNameTemplate(), context.GetEmptyCharacterCardTemplate());
    }
}
