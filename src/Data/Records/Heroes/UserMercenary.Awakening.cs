/*
 * Works out the items needed to awaken a hero. The hero's own rows and those of its rarity are
 * merged by item key, and the list is kept until the hero id or rarity changes. Callers get the
 * kept list itself, so they must not modify it.
 */
using Brask.Client.Gamedata;

namespace Brask.Client.Model;

// Awakening costs what the hero asks for and what its rarity adds.
public sealed partial class UserMercenary
{
    private List<GamedataKeyValueStringInteger> AllAwakeningRequiredItems = [];
    private (string Hero, int Rarity) requiredFor;

    public List<GamedataKeyValueStringInteger> GetAwakeningRequiredItems()
    {
        // An empty list is never taken as cached, so a call made before the game data is loaded
        // doesn't block a later one.
        if (AllAwakeningRequiredItems.Count == 0 || requiredFor != (GID, Rarity))
        {
            AllAwakeningRequiredItems = AddUpAwakeningItems();
            requiredFor = (GID, Rarity);
        }
        return AllAwakeningRequiredItems;
    }

    private List<GamedataKeyValueStringInteger> AddUpAwakeningItems()
    {
        if (GetGameData() is not { } hero)
            return [];
        var items = new OrderedDictionary<string, GamedataKeyValueStringInteger>();
        foreach (var item in hero.AwakeningRequiredItems)
            items[item.Key] = item;
        foreach (var item in RecordContext.Current.Gamedata?.Rarity.FindByPK(Rarity)?.RequiredItems ?? [])
        {
            string key = NameItem(item.Key, hero);
            // If the hero asks for 5 and the rarity adds 3, a new row of 8 replaces the hero's at
            // the same position; the game data rows stay untouched.
            items[key] = new(key, item.GetValue() + (items.TryGetValue(key, out var own) ? own.GetValue() : 0));
        }
        return [.. items.Values];
    }

    // "awaken_{0}_{1}" is the item of the hero's class and affinity.
    private static string NameItem(string pattern, MercenaryData hero) => pattern
        .Replace("{0}", hero.Class.ToString(), StringComparison.Ordinal)
        .Replace("{1}", hero.Affinity.ToString(), StringComparison.Ordinal)
        .ToLowerInvariant();
}
