/*
 * Checks the records of a player's progress: campaign stars, the tower, stamps and arenas. Each
 * test reads records from server JSON and asks them a question or merges a later answer into them.
 * Only the star test needs a table, since a level's objectives come from there.
 */
using Brask.Client.Model;

namespace Brask.Tests.Model;

public sealed class ProgressTests : IDisposable
{
    private readonly PlayedGame game = new(
        """{"levels": {"pk": "id", "items": [{"id": "l1", "star_objectives": [{"k": "win"}, {"k": "fast"}, {"k": "unhurt"}]}]}}""");

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Only stars named by the level's objectives count, so "other" is ignored, and one that is
    /// true is enough. A level missing from the table has no objectives and therefore no star.
    /// </summary>
    [Theory]
    [InlineData("l1", """{}""", false)]
    [InlineData("l1", """{"win": false, "other": true}""", false)]
    [InlineData("l1", """{"unhurt": true}""", true)]
    [InlineData("gone", """{"win": true}""", false)]
    public void A_level_has_a_star_for_each_objective(string level, string stars, bool hasOne) =>
        Assert.Equal(hasOne, PlayedGame.Read<CampaignLevel>($$"""{"lid": "{{level}}", "stars": {{stars}} }""").HasAStar());

    [Fact]
    public void A_tower_keeps_the_party_that_an_answer_leaves_out()
    {
        var tower = new UserPitOfDespair { HighestLevel = "f1", CurrentParty = ["h1"] };

        // The answer's empty party leaves "h1" in place while its level replaces "f1". A null
        // answer changes nothing, and a party with members replaces the old one.
        tower.UpdateUserPOD(PlayedGame.Read<UserPitOfDespair>("""{"highestLevel": "f2", "currentParty": []}"""));
        Assert.Equal(("f2", "h1"), (tower.HighestLevel, Assert.Single(tower.CurrentParty)));
        tower.UpdateUserPOD(null);
        tower.UpdateUserPOD(new() { CurrentParty = ["h2"] });
        Assert.Equal(["h2"], tower.CurrentParty);
    }

    [Fact]
    public void Stamps_count_for_rewards_that_need_some()
    {
        // A required count of 0 means there is no such reward, so 4 stamps claim nothing. 5 of 5
        // is enough, and the chest count is missing where 1 is needed. One claimable kind makes
        // the overall answer true.
        var stamps = PlayedGame.Read<UserStampEvent>("""{"hc_count": 4, "sc_count": 5, "config": {"hc_count": 0, "sc_count": 5, "chest_count": 1}}""");

        Assert.Equal((false, true, false, true), (stamps.HasUnclaimedHCRewards(), stamps.HasUnclaimedSCRewards(), stamps.HasUnclaimedChestRewards(), stamps.HasUnclaimedRewards()));
    }

    [Fact]
    public void An_arena_knows_its_opponents()
    {
        var arenas = PlayedGame.Read<UserColiseum>("""{"coliseums": {"c1": {"pts": 3, "opponents": [{"opponentId": "ann", "opponentInfo": {"nickname": "Ann"}}]}}}""");

        Assert.Equal("Ann", arenas.GetOpponentUserInfo("c1", "ann")?.Nickname);
        // An unknown arena and an unknown opponent both give null instead of throwing.
        Assert.Null(arenas.GetOpponentUserInfo("c2", "ann"));
        Assert.Null(arenas.GetOpponentUserInfo("c1", "bob"));
    }
}
