/*
 * Turns reward keys and experience into changes of the player's state. The overloads of Grant that
 * take lists end in the one for a single key, which looks for a hero, then for a talisman, and
 * treats anything else as an item. Heroes and talismans become new records, while GrantItem
 * changes a balance or moves the end of a shield or boost. AddXp sets each level that it reaches
 * and then grants its rewards on the same path.
 */
using System.Runtime.CompilerServices;
using static Brask.Client.Consumables;

namespace Brask.Server;

// Granting rewards and experience.
public sealed partial class Player
{
    /// <summary>Gives a currency, an item, heroes ("id", "id:stars" or "id:stars:rarity") or talismans (likewise).</summary>
    /// <returns>One drop, or one for each hero and talisman.</returns>
    public List<ProductDrop> Grant(string key, int quantity = 1)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(quantity);
        string[] parts = key.Split(':');
        if (Tables.Mercenaries.FindByPK(parts[0]) != null)
            return Repeat(() => ToDrop(AddHero(parts[0], 1, Number(1), Number(2))));
        if (Tables.Talismans.FindByPK(parts[0]) != null)
            return Repeat(() => ToDrop(AddTalisman(parts[0], Number(1) ?? 1, Number(2) ?? 0)));
        // Zero returns before the item is looked up, so an unknown key throws only with a higher
        // quantity.
        return quantity == 0 ? [] : [GrantItem(key, quantity)];

        // A part left out is null and leaves the choice to the defaults: "id:3" gives a hero three
        // stars and his lowest rarity. A part that is no number throws.
        int? Number(int index) => index < parts.Length ? int.Parse(parts[index]) : null;

        List<ProductDrop> Repeat(Func<ProductDrop> grant) => [.. Enumerable.Range(0, quantity).Select(_ => grant())];
    }

    /// <summary>
    /// An empty collection expression fits both overloads that take lists; the priority settles on
    /// this one.
    /// </summary>
    [OverloadResolutionPriority(1)]
    public List<ProductDrop> Grant(IEnumerable<GamedataKeyValueStringInteger> rewards) =>
        [.. rewards.SelectMany(reward => Grant(reward.Key, reward.GetValue()))];

    /// <summary>
    /// Only key and quantity count, not the payload: a promised talisman is made anew, with its own
    /// id and newly rolled stats.
    /// </summary>
    public List<ProductDrop> Grant(IEnumerable<ProductDrop> promised) => [.. promised.SelectMany(drop => Grant(drop.Key, drop.Quantity))];

    /// <summary>Joins the two lists in which the game data keep an event's rewards.</summary>
    public static IEnumerable<GamedataKeyValueStringInteger> JoinRewards(IEnumerable<GamedataKeyValueStringInteger> items, IEnumerable<string> talismans) =>
        items.Concat(talismans.Select(talisman => new GamedataKeyValueStringInteger(talisman, 1)));

    public static ProductDrop ToDrop(UserMercenary hero)
    {
        var drop = BuildMercenaryProductDrop(hero);
        drop.Quantity = 1;
        return drop;
    }

    public static ProductDrop ToDrop(Talisman talisman) => new()
    {
        Type = nameof(Types.TALISMAN),
        Key = $"{talisman.Gid}:{talisman.Evo}:{talisman.Rarity}",
        Quantity = 1,
        Payload = new() { Talisman = talisman },
    };

    /// <summary>Each new level grants its rewards and refills both energies. The experience counts anew at each level.</summary>
    public void AddXp(int xp)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(xp);
        Stat.XP = Add(Stat.XP, xp);
        // One call can pass several levels: if the next two take 100 and 150, 280 points leave 30.
        // At the highest level no row follows, and the experience just piles up.
        while (Tables.PlayerExperience.FindByPK(Stat.Level + 1) is { } next && Stat.XP >= next.XpReq)
        {
            Stat.XP -= next.XpReq;
            SetLevel(next);
            Grant(next.LevelUpRewardItems);
            Report(PlayerActivity.UserProgression, new { kind = "level", level = next.Level });
        }
    }

    internal void SetLevel(PlayerExperienceData level)
    {
        Stat.Level = level.Level;
        Stat.SetPVE(Stat.PVE.Refill(level.PveEnergy));
        Stat.SetPVP(Stat.PVP.Refill(level.PvpEnergy));
    }

    // Refills, energy items, shields and boosts take effect at once; the client has no way to use them later.
    private ProductDrop GrantItem(string key, int quantity)
    {
        var item = Tables.Items.FindByPK(key) ?? throw new KeyNotFoundException($"The game data has no item, hero or talisman '{key}'.");
        var drop = new ProductDrop { Type = item.Type, Key = key, Quantity = quantity };
        switch (drop.ConsumableType())
        {
            case Types.ENERGY_REFILL:
                // Adds just the points that are missing, whatever the quantity.
                ChangeBalance(key, (key == ItemKeys.PveEnergyRefill ? Stat.PVE : Stat.PVP).Missing);
                break;
            case Types.ENERGY_ITEMS:
                ChangeBalance(ItemKeys.PveEnergy, item.Amount * quantity);
                break;
            case Types.CASTLE_SHIELD:
                Castle.ShieldEnd = Extend(Castle.ShieldEnd, TimeSpan.FromHours(item.Quantity) * quantity);
                break;
            case Types.MODIFIER:
                int minutes = Tables.ConsumableModifiers.FindByPK(key)?.Duration ?? 0;
                Stat.Modifiers[key] = Extend(Stat.Modifiers.GetValueOrDefault(key), TimeSpan.FromMinutes(minutes) * quantity);
                break;
            default:
                ChangeBalance(key, quantity);
                break;
        }
        return drop;
    }

    /// <summary>
    /// Time still left is kept, and what has run out counts from now: at 400, another 600 seconds
    /// turn an end of 1000 into 1600, and one of 100 into 1000.
    /// </summary>
    private double Extend(double endSeconds, TimeSpan duration) => Math.Max(endSeconds, Call.NowSeconds) + duration.TotalSeconds;
}
