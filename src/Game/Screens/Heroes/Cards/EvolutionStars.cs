using ItemRarity = Brask.Sarvik.UI.RarityHelper.ItemRarity;

namespace Brask.Sarvik.UI;

/// <summary>Stars as inline icons. Lists ask for the same few again and again.</summary>
public static class EvolutionStars
{
    private static readonly Dictionary<(ItemRarity Rarity, int Stars), string> texts = [];

    public static string GetText(ItemRarity rarity, int stars)
    {
        if (!texts.TryGetValue((rarity, stars), out string? text))
            texts[(rarity, stars)] = text = string.Concat(Enumerable.Repeat(RarityHelper.RarityTextEvoStarPaths[rarity], Math.Max(0, stars)));
        return text;
    }
}
