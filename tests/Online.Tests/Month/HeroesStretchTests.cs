/*
 * Takes a new player through the steps that gain and improve heroes, in an order where each step
 * uses what the earlier ones brought.
 */
using Brask.Server;

namespace Brask.Tests.Month;

public sealed class HeroesStretchTests() : MonthTest(PlayerPreset.New)
{
    [Fact]
    public void A_new_player_summons_buys_and_raises_his_party()
    {
        ClaimMail();
        Summon();
        FormStrongestParty();
        Assert.Equal(8, Heroes.UserMercenaries.Mercenaries!.Count);

        // What a week of battles would bring.
        Arrange(player => player.Grant(
        [
            new("sc", 40_000), new("hc", 300), new("sd", 150), new("idol_xp_large", 2), new("item_old_buckle", 2), new("crow_luck_5:2:3", 1),
        ]));
        PassDays(7);
        SellOddments();
        Buy("scholars_box");
        BuyAtTheStall();
        RaiseParty();
        RefineParty();
        EquipParty();

        Assert.Equal(2, Party[0].GetEvoLevel());
        Assert.NotNull(Party[0].WeaponEnchantment);
        // Whatever talismans were granted or bought, EquipParty must leave none of them without a
        // hero.
        Assert.All(Talismans.GetAllTalismans(), talisman => Assert.NotEqual("", talisman.EquippedOn));
    }
}
