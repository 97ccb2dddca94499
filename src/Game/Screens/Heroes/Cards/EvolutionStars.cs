using ItemRarity = Brask.Sarvik.UI.RarityHelper.ItemRarity;

namespace Brask.Sarvik.UI;

/// <summary>Stars as inline icons. Lists ask for the same few again and again.</summary>
public static class EvolutionStars
{
    /// <summary>More than anybody has. A server may send any number.</summary>
    private const int MaxStars = 20;

    private static readonly Dictionary<(ItemRarity Rarity, int Stars), string> texts = [];

    public static string GetText(ItemRarity rarity, int stars)
    {
        stars = Math.Clamp(stars, 0, MaxStars);
        if (!texts.TryGetValue((rarity, stars), out string? text))
            texts[(rarity, stars)] = text = string.Concat(Enumerable.Repeat(RarityHelper.RarityTextEvoStarPaths[rarity], stars));
        return text;
    }
}
