using Brask.Client.Gamedata;
using Brask.Client.Model;

namespace Brask.Client;

/// <summary>Makes items and drops of what the game data and the server name by key.</summary>
public static partial class Consumables
{
    /// <param name="overrideQuantity">Below 0 makes a single one.</param>
    public static InventoryItem? FindItemByKey(string key, int overrideQuantity) =>
        RecordContext.Current.Gamedata?.Items.FindByPK(key) is { } row
            ? new InventoryItem { ID = row.ID, Quantity = overrideQuantity < 0 ? 1 : overrideQuantity }
            : null;

    public static InventoryItem? FindByProduct(ProductDrop drop) => FindItemByKey(drop.Key, -1);

    /// <returns>One entry for each key; unknown ones are missing.</returns>
    public static List<IConsumable?> FindItems(List<string> keys) => keys.ConvertAll<IConsumable?>(key => FindItemByKey(key, -1));

    /// <summary>Drops of one hero stand together: its highest evolution is shown.</summary>
    /// <returns>Items, then talismans, then heroes. An unknown item leaves a gap.</returns>
    public static List<IConsumable?> GamedataToConsumables(
        List<GamedataKeyValueStringInteger>? rewardItems, List<Talisman>? rewardTalismans, List<UserMercenary>? rewardMercenaries) =>
        [.. StackItems(rewardItems ?? []), .. rewardTalismans ?? [], .. ChooseHeroes(rewardMercenaries ?? [])];

    public static List<ProductDrop> GamedataToProductDrops(List<GamedataKeyValueStringInteger>? rewardItems) =>
        (rewardItems ?? []).ConvertAll(row => new ProductDrop
        {
            Key = row.Key,
            Type = (FindItemByKey(row.Key, -1)?.ConsumableType() ?? Types.NONE).ToString(),
            Quantity = row.GetValue(),
        });

    /// <summary>Adds up drops of the same item. Heroes and talismans stay apart and come first.</summary>
    /// <returns>Copies of the drops.</returns>
    public static List<ProductDrop> StackProductDrops(List<ProductDrop> drops)
    {
        var single = new List<ProductDrop>();
        var stacks = new OrderedDictionary<string, ProductDrop>();
        foreach (var drop in drops)
        {
            if (drop.ConsumableType() is Types.NONE or Types.MERCENARY or Types.TALISMAN)
                single.Add(drop.Clone());
            else if (stacks.TryGetValue(drop.GetID(), out var stack))
                stack.Quantity += drop.Quantity;
            else
                stacks.Add(drop.GetID(), drop.Clone());
        }
        return [.. single, .. stacks.Values];
    }

    public static ProductDrop BuildMercenaryProductDrop(UserMercenary hero) => new()
    {
        Key = $"{hero.GID}:{hero.GetEvoLevel()}",
        Type = nameof(Types.MERCENARY),
        Payload = new() { Mercenary = hero },
    };

    public static bool IsCurrency(IConsumable consumable) => IsCurrency(consumable.ConsumableType());

    public static bool IsCurrency(Types type) => type is Types.SOFT_CURRENCY or Types.HARD_CURRENCY;

    /// <returns>NONE for a text that is no type's exact name.</returns>
    internal static Types ParseType(string name) => Enum.TryParse(name, out Types type) ? type : Types.NONE;

    private static IEnumerable<IConsumable?> StackItems(List<GamedataKeyValueStringInteger> rows)
    {
        var stacks = new OrderedDictionary<string, InventoryItem?>();
        foreach (var row in rows)
        {
            if (!stacks.TryGetValue(row.Key, out var stack))
                stacks.Add(row.Key, FindItemByKey(row.Key, row.GetValue()));
            else if (stack != null)
                stack.Quantity += row.GetValue();
        }
        return stacks.Values;
    }

    private static IEnumerable<ProductDrop> ChooseHeroes(List<UserMercenary> heroes)
    {
        var best = new OrderedDictionary<string, UserMercenary>();
        foreach (var hero in heroes)
        {
            if (!best.TryGetValue(hero.GID, out var shown) || hero.GetEvoLevel() > shown.GetEvoLevel())
                best[hero.GID] = hero;
        }
        return best.Values.Select(BuildMercenaryProductDrop);
    }
}
