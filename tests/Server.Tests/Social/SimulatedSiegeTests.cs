/*
 * Checks that a veteran who has just signed in finds three sieges in his defence history, each
 * with a party that is not empty.
 */
using Brask.Client.Model;

namespace Brask.Server.Tests.Social;

public sealed class SimulatedSiegeTests : ServerTest
{
    [Fact]
    public async Task The_defence_history_names_the_player_whose_heroes_have_fought()
    {
        var defender = await SignInAsync("defender", PlayerPreset.Veteran);
        var defenses = (await defender.RequestAsync("/siege/get-defense-history")).Result<List<Battle<SiegeBattlePayload>>>();

        Assert.Equal(3, defenses.Count);
        Assert.All(defenses, defense => Assert.NotEmpty(defense.Party));
    }
}
