/*
 * Plays the same kind of day thirty times and checks that every goal has been met at least once on
 * the way. A day collects rewards, on battle days shops, improves the party and fights, and then
 * turns to the clan and the achievements. The order carries the means forward: rewards pay for the
 * shopping, and its heroes and talismans strengthen the party before the battles. Each step also
 * checks the managers against a fresh sign-in, so a failure can come from any day.
 */
using Brask.Server;

namespace Brask.Tests.Month;

/// <summary>A new player lives through thirty days. Nothing is arranged for him: he owns only what he has earned.</summary>
public sealed class WholeMonthTests() : MonthTest(PlayerPreset.New)
{
    private const int Days = 30;

    // Checked every evening, since seasons and resets take some of them away again.
    private static readonly Dictionary<string, Func<bool>> goals = new()
    {
        ["clear both chapters"] = () => HasWon("campaign_normal_ch1_5") && HasWon("campaign_normal_ch2_5"),
        ["win on hard"] = () => HasWon("campaign_hard_ch1_1"),
        ["win the daily dungeon"] = () => HasWon("timedungeon_normal_oilcellar_1"),
        ["summon ten heroes"] = () => Achievements.IsAchievementUnlocked("ten_heroes"),
        ["buy"] = () => Store.GetRotatingStoreProducts().Exists(offer => offer.Bought),
        ["raise the party"] = () => Achievements.IsAchievementUnlocked("first_evolve") && Party.TrueForAll(hero => hero.Level >= 20),
        ["equip a talisman"] = () => Talismans.GetAllTalismans().Exists(talisman => talisman.EquippedOn != ""),
        ["man the castle"] = () => Castle.Castle.MercenaryIds.Count >= 3 && Castle.Castle.Talents.Unlocked.Count > 0,
        ["win a siege"] = () => Stat.PVPStreak > 0,
        ["win a floor of the tower"] = () => Tower.UserPitOfDespair!.BattleTimeMap.Count > 0,
        ["score in the coliseum"] = () => Coliseums.UserColiseum.Progress.Values.Any(progress => progress.Points > 0),
        ["claim a daily quest"] = () => HasClaimed("DAILY"),
        ["claim a weekly quest"] = () => HasClaimed("WEEKLY"),
        ["claim an achievement"] = () => HasClaimed("NEVER"),
        ["lead a clan with a member"] = () => Clans.CurrentGuild is { TotalUsers: > 1 } clan && clan.Leader == PlayerId,
        ["earn loyalty"] = () => Stat.GuildCurrency > 0,
    };

    [Fact]
    public void A_new_player_lives_through_a_month()
    {
        // The names of the goals not met so far. A name once removed never returns, so a goal that
        // is lost again later still counts, and a failing test shows the names left over.
        var open = goals.Keys.ToHashSet();
        for (int day = 1; day <= Days; day++)
        {
            CollectRewards();
            // After his first week he has time for battles only every fourth day.
            if (day <= 7 || day % 4 == 2)
            {
                // Battle days are 1 to 7 and then 10, 14, 18, 22, 26 and 30, which makes 13 of the
                // 30.
                Shop();
                ImproveParty();
                FightBattles();
            }
            MeetOthers();
            ClaimAchievements();
            // Has to run before PassDays, while the day's results still stand.
            open.RemoveWhere(goal => goals[goal]());
            PassDays(1);
        }
        // The goals aren't looked at again after the loop, so this step can only fail by itself
        // and fulfils none of them.
        ChatWithFriend();

        Assert.Empty(open);
    }

    /// <summary>
    /// One claimed row with this frequency is enough. Rows with AutoClaim don't count, as they
    /// would say nothing about what the player claims.
    /// </summary>
    private static bool HasClaimed(string resetFrequency) =>
        Tables.Achievements.Items.Exists(row => row.ResetFreq == resetFrequency && !row.AutoClaim && Achievements.GetAchievementById(row.Id).Claimed);

    private void CollectRewards()
    {
        ClaimDailyRewards();
        ClaimMilestones();
        ClaimMail();
    }

    private void Shop()
    {
        // Selling comes first, so that the proceeds can be spent in the same visit.
        SellOddments();
        Buy("clan_oil");
        // Summons until no lamp can be bought any more, so the stall gets only what is left over.
        Summon();
        BuyAtTheStall();
    }

    private void ImproveParty()
    {
        // Must come first, as the three steps after it work on whoever is in the main party.
        FormStrongestParty();
        RaiseParty();
        RefineParty();
        EquipParty();
    }

    private void FightBattles()
    {
        AdvanceCampaign();
        AdvanceCampaign("hard");
        FightDailyDungeon();
        Raid();
        Train(battles: 2);
        ClimbTower();
        BuildCastle();
        LaySiege();
        FightInColiseum();
    }

    private void MeetOthers()
    {
        // Founding is tried each evening until it is possible. The level and the coins are checked
        // here because FoundClan doesn't check them itself and would fail without them.
        if (Clans.CurrentGuild != null)
            HelpClanMates();
        else if (Stat.Level >= 5 && Stat.SoftCurrency >= 2000)
            FoundClan();
    }
}
