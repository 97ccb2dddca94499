/*
 * Plays the social steps in one short run, with the level, coins and battles arranged on the
 * server in place of being earned. The steps build on each other: the clan must exist before its
 * mates are helped, and the asserts count what both days have brought.
 */
using Brask.Server;

namespace Brask.Tests.Month;

public sealed class SocialStretchTests() : MonthTest(PlayerPreset.AfterTutorial)
{
    [Fact]
    public void A_player_claims_his_rewards_founds_a_clan_and_chats()
    {
        ClaimDailyRewards();
        // What a week of battles would bring.
        Arrange(player =>
        {
            player.Grant("sc", 2000);
            // Small portions of experience end the loop soon after level 6, which is above the 5
            // that FoundClan needs.
            while (player.Stat.Level < 6)
                player.AddXp(10);
            player.Report(PlayerActivity.CompleteBattle, new { mode = "campaign", won = true }, 20);
        });
        ClaimMilestones();
        FoundClan();
        ClaimAchievements();
        HelpClanMates();
        ChatWithFriend();
        PassDays(1);
        ClaimDailyRewards();
        HelpClanMates();

        // The player himself and the one who joined after the founding.
        Assert.Equal(2, Clans.CurrentGuild!.TotalUsers);
        Assert.Equal(50 + 2 * 5, Stat.GuildCurrency);
        Assert.False(Achievements.HasClaimableAchievements());
    }
}
