/*
 * Checks what the store gives out: the share of each rarity among many drawn heroes, and that a
 * free token works a single time.
 */
using Brask.Client.Model;

namespace Brask.Server.Tests;

public sealed class SummonTests : ServerTest
{
    [Fact]
    public async Task Heroes_are_drawn_with_the_odds_that_the_product_shows()
    {
        const int Draws = 2000;
        var heroes = WithPlayer(await SignInAsync(), player =>
        {
            // A copy, because the number of drops is changed below and the product itself must
            // stay as it is.
            var lamp = ServerJson.Copy(StoreFeature.Products(player.Call).Single(product => product.ID == "calling_lamp"));
            lamp.TotalDrops = Draws;
            return Summons.Draw(player, lamp).ConvertAll(drop => (drop.Payload!.Mercenary!.Rarity, drop.Payload.Mercenary.GetGameData()!.MinRarity));
        });

        Assert.All(heroes, hero => Assert.Equal(hero.MinRarity, hero.Rarity));
        // Allows four standard deviations: for a share of 0.6 that is 1200 heroes, give or take
        // about 88.
        foreach (var (rarity, share) in new[] { (2, 0.6), (3, 0.3), (4, 0.085), (5, 0.015) })
            Assert.Equal(share * Draws, heroes.Count(hero => hero.Rarity == rarity), tolerance: 4 * Math.Sqrt(share * (1 - share) * Draws));
    }

    [Fact]
    public async Task A_free_token_pays_once()
    {
        var client = await SignInAsync(preset: PlayerPreset.Veteran);
        var body = new { productId = "splinter_lamp_fragment", free_token = true };

        var tokens = (await client.RequestAsync("/products/buy", body)).Part<ProductDropWrapper>("result").Tokens!;
        await client.RequestAsync("/products/buy", body);

        // The tokens come from the first answer, while heroes and fragments are counted after both
        // purchases.
        Assert.Equal((0, 1), (tokens.Total, tokens.TotalUsedCount));
        Assert.Equal((501, 99), WithPlayer(client, player => (player.Heroes.Count, player.Balance("item_splinter_fragment"))));
    }
}
