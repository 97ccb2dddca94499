using System.Globalization;

namespace Brask.Server;

/// <summary>Draws heroes with the very odds that the product shows. Within a rarity, every hero of the pool is equally likely.</summary>
internal static class Summons
{
    public static List<ProductDrop> Draw(Player player, Product product) =>
        [.. Enumerable.Range(0, product.TotalDrops).Select(_ => Player.ToDrop(DrawHero(player, product)))];

    private static UserMercenary DrawHero(Player player, Product product)
    {
        var (random, lamps) = (player.Call.Random, player.Call.Content.Read<Lamps>("lamp_odds"));
        var rates = product.Payload!.DropRates.ConvertAll(DropRate.Parse);
        var rate = rates[random.PickWeighted(rates.ConvertAll(rate => rate.Percent))];
        string kind = lamps.Fixed.GetValueOrDefault(product.ID) ?? random.Pick(lamps.Pool[rate.Rarity]);
        var hero = player.AddHero(kind, level: 1, rate.Stars, rate.Rarity);
        player.Report(PlayerActivity.GachaProgression, new { product = product.ID, hero = kind, rarity = rate.Rarity });
        return hero;
    }

    /// <param name="Pool">The heroes of each rarity.</param>
    /// <param name="Fixed">The products that always give the same hero.</param>
    private sealed record Lamps(Dictionary<int, List<string>> Pool, Dictionary<string, string> Fixed);

    private sealed record DropRate(int Rarity, int Stars, double Percent)
    {
        /// <param name="text">"rarity:stars:percent".</param>
        public static DropRate Parse(string text)
        {
            string[] parts = text.Split(':');
            return new(int.Parse(parts[0]), int.Parse(parts[1]), double.Parse(parts[2], CultureInfo.InvariantCulture));
        }
    }
}
