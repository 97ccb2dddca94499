/*
 * Plays a new player's first days through the month's battle steps, until his level opens the
 * tower, castle, sieges and coliseum, and then visits each once.
 */
using Brask.Server;

namespace Brask.Tests.Month;

public sealed class BattlesStretchTests() : MonthTest(PlayerPreset.New)
{
    [Fact]
    public void A_new_player_fights_his_way_to_the_tower_the_sieges_and_the_coliseum()
    {
        AdvanceCampaign();
        // Stops at level 10 or after eight days, so slow progress ends in a failed check and not
        // in an endless loop.
        for (int day = 0; day < 8 && Stat.Level < 10; day++)
        {
            Raid();
            FightDailyDungeon();
            RaiseParty();
            EquipParty();
            AdvanceCampaign();
            Train(battles: 8);
            PassDays(1);
        }
        ClimbTower();
        BuildCastle();
        LaySiege();
        FightInColiseum();

        Assert.True(HasWon("campaign_normal_ch1_5") && HasWon("timedungeon_normal_oilcellar_1"));
        Assert.NotEmpty(Tower.UserPitOfDespair!.BattleTimeMap);
        Assert.Equal(3, Castle.Castle.MercenaryIds.Count);
        Assert.NotEqual(0, Stat.PVPStreak);
        Assert.Equal(2, Coliseums.GetMercenaryStatus(PartyIds[0])!.Energy);
    }
}
