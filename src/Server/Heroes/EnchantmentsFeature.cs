/*
 * Puts a random enchantment on a hero's weapon and lets the player draw again for a rising price.
 * Enchant charges for a scroll and Reroll for another draw, and both leave the result to Apply.
 * Apply writes the enchantment and the scroll it came from together, because Reroll needs both:
 * the count of rerolls from the one, the prices and odds from the other.
 */
namespace Brask.Server;

/// <summary>Enchanting weapons with scrolls. content/server/enchantments.json holds each scroll's odds of the qualities.</summary>
public sealed class EnchantmentsFeature : ServerFeature
{
    public override void MapRoutes(Routes routes)
    {
        routes.Add("/user-mercenary/enchant-weapon", Enchant);
        routes.Add("/user-mercenary/reroll-enchantment", Reroll);
    }

    /// <summary>
    /// The scrolls are stored by hero ID, apart from the hero, so they have to be removed
    /// separately.
    /// </summary>
    public override void OnHeroRemoved(Player player, UserMercenary hero) => player.State<ScrollsByHero>().Remove(hero.ID);

    /// <summary>The veteran's party has enchanted weapons.</summary>
    public override void SetUpPlayer(Player player, PlayerPreset preset)
    {
        // Takes the last scroll in the table and charges nothing.
        if (preset == PlayerPreset.Veteran)
            player.MainParty.ForEach(hero => Apply(player, hero, player.Call.Tables.EnchantmentScrolls.Items[^1], rerolls: 0));
    }

    private static UserMercenary Enchant(PlayerCall call, string mercenary, string scroll)
    {
        var hero = call.Player.GetHero(mercenary);
        var row = call.Tables.EnchantmentScrolls.FindByPK(scroll) ?? throw Refusal.NotFound();
        // Idols are refused before the scroll and its price are taken.
        Refusal.Unless(!HeroRules.Kind(hero).IsIdol, "ID_ERROR_HERO_HAS_NO_WEAPON");
        call.Player.Pay(row.Id, 1);
        call.Player.Pay(ItemKeys.Soft, row.ApplyCost);
        // A new scroll starts the count again, so the next reroll costs the first price.
        Apply(call.Player, hero, row, rerolls: 0);
        call.Player.Report(PlayerActivity.MercenaryProgression, new { kind = "enchant", hero = hero.GID });
        return hero;
    }

    private static UserMercenary Reroll(PlayerCall call, string mercenary)
    {
        var hero = call.Player.GetHero(mercenary);
        var scroll = call.Tables.EnchantmentScrolls.FindByPK(call.Player.State<ScrollsByHero>().GetValueOrDefault(hero.ID));
        // Either may be missing, and without both there is no price to ask, so this comes before
        // the payment.
        if (scroll == null || hero.WeaponEnchantment is not { Rerolls: var rerolls })
            throw new Refusal("ID_ERROR_NO_ENCHANTMENT");
        // The last price holds for all further rerolls: with costs of 10, 20 and 50, the first
        // takes 10, the third 50 and the eighth 50 too. The list must not be empty.
        call.Player.Pay(ItemKeys.Premium, scroll.RerollCosts[Math.Min(rerolls, scroll.RerollCosts.Count - 1)]);
        Apply(call.Player, hero, scroll, rerolls + 1);
        return hero;
    }

    /// <summary>
    /// Kind and quality are drawn separately. If both equal what the weapon has, only the kind is
    /// drawn again, from the others: a weapon with kind A at quality 2 that draws the same gets
    /// another kind at quality 2. This needs at least two kinds in the table.
    /// </summary>
    private static void Apply(Player player, UserMercenary hero, EnchantmentScrollsData scroll, int rerolls)
    {
        var call = player.Call;
        var qualityOdds = call.Content.Read<Dictionary<string, List<double>>>("enchantments")[scroll.Id];
        var kind = call.Random.Pick(call.Tables.WeaponEnchantments.Items);
        int quality = call.Random.PickWeighted(qualityOdds);
        // Nobody pays for what is on the weapon already.
        if (hero.WeaponEnchantment is { } before && (before.Id, before.Quality) == (kind.Id, quality))
            kind = call.Random.Pick(call.Tables.WeaponEnchantments.Items.FindAll(other => other != kind));
        hero.WeaponEnchantment = new() { Id = kind.Id, Quality = quality, Rerolls = rerolls };
        player.State<ScrollsByHero>()[hero.ID] = scroll.Id;
    }

    /// <summary>The scroll that each hero's enchantment came from: it sets the price and the odds of a reroll.</summary>
    private sealed class ScrollsByHero : Dictionary<string, string>;
}
