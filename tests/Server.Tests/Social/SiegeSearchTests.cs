/*
 * Checks that three offers in a row differ in strength and that influence and loot rise with it.
 * The first offer comes from setting the party, the other two from asking for the next opponent.
 */
using Brask.Client.Model;

namespace Brask.Server.Tests.Social;

public sealed class SiegeSearchTests : ServerTest
{
    private const int Shielded = int.MaxValue;

    [Fact]
    public async Task One_search_offers_an_even_castle_a_risk_and_an_easy_one_and_pays_for_the_risk()
    {
        var client = await SignInAsync();
        // The elements are awaited from left to right, so an index in this list is the place in
        // the order of offers.
        List<Siege> offers = [await SearchAsync(client), await OfferNextAsync(), await OfferNextAsync()];

        // Indexes of the offers from weakest to strongest. With mights of 100, 120 and 80 the
        // order is 2, 0, 1: the third is easy, the first even, the second a risk.
        int[] byRisk = [2, 0, 1];
        Assert.Equal(byRisk, Order(siege => siege.OpponentInfo!.PartyInfo.Sum(hero => hero.Might)));
        Assert.Equal(byRisk, Order(siege => siege.SiegeRewards!.WinOutcome!.DeltaInfluences));
        Assert.Equal(byRisk, Order(siege => siege.SiegeRewards!.WinOutcome!.Rewards[0].Quantity));

        async Task<Siege> OfferNextAsync() => (await client.RequestAsync("/siege/get-next-opponent")).Result<Siege>();
        IEnumerable<int> Order(Func<Siege, int> getFigure) => Enumerable.Range(0, offers.Count).OrderBy(index => getFigure(offers[index]));
    }

    /// <summary>A player of some weeks. His shield keeps real players apart, who would be offered to one another first.</summary>
    private async Task<TestClient> SignInAsync()
    {
        var client = await SignInAsync("some weeks");
        WithPlayer(client, player =>
        {
            (player.Stat.Level, player.Stat.Influences, player.Castle.ShieldEnd) = (20, 400, Shielded);
            foreach (var hero in player.MainParty)
                (hero.Level, hero.EvoId) = (30, "evo_3");
        });
        return client;
    }

    private async Task<Siege> SearchAsync(TestClient client)
    {
        var party = WithPlayer(client, player => player.MainParty.ConvertAll(hero => hero.ID));
        var found = (await client.RequestAsync("/siege/set-party-and-get-opponent", new { party, attackTalents = new string[0] })).Result<Siege>();
        // Set anew after the search, so that the shield stands when the next opponents are asked
        // for.
        WithPlayer(client, player => player.Castle.ShieldEnd = Shielded);
        return found;
    }
}
