/*
 * Checks on a veteran's game that BorrowSupport lends the first hero of a clan mate's main party
 * and refuses a player of another clan.
 */
namespace Brask.Server.Tests;

public sealed class ClanSupportTests : ServerTest
{
    [Fact]
    public async Task Only_a_clan_mate_lends_the_leader_of_his_party()
    {
        WithPlayer(await SignInAsync(preset: PlayerPreset.Veteran), player =>
        {
            var others = player.Call.MadeUpPlayers();
            // First throws if nobody matches, so the preset needs a clan mate.
            var mate = others.First(other => other.Stat.GuildId == player.Stat.GuildId);
            var stranger = others.First(other => other.Stat.GuildId != player.Stat.GuildId);

            Assert.Equal(mate.MainParty[0].ID, player.BorrowSupport(mate.Id).Merc!.ID);
            Assert.Throws<Refusal>(() => player.BorrowSupport(stranger.Id));
        });
    }
}
