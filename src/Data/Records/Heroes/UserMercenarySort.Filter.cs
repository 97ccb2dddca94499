using System.Globalization;

namespace Brask.Client.Model;

public static partial class UserMercenarySort
{
    /// <param name="searchedText">A part of the hero's name, in any letter case.</param>
    /// <param name="filterSelections">A hero has to show one of the chosen values of each group.</param>
    /// <returns>The list itself when there is nothing to filter by.</returns>
    public static List<T> FilterMercenaries<T>(
        List<T>? listToFilter, string? searchedText, Dictionary<string, List<string>>? filterSelections)
        where T : IMercenarySortable
    {
        if (listToFilter == null)
            return [];
        if (string.IsNullOrEmpty(searchedText) && filterSelections is not { Count: > 0 })
            return listToFilter;
        return listToFilter.FindAll(item => Passes(item.GetUserMercenary(), searchedText ?? "", filterSelections ?? []));
    }

    /// <returns>False for an unknown group.</returns>
    public static bool FilterMercenary(UserMercenary merc, string filter, List<string> selectedOptions) => filter switch
    {
        "affinity" => selectedOptions.Contains(merc.GetGameData()?.Affinity.ToString().ToLowerInvariant() ?? ""),
        "rarity" => selectedOptions.Contains(merc.Rarity.ToString(CultureInfo.InvariantCulture)),
        "evo" => selectedOptions.Contains(merc.EvoId),
        "class" => selectedOptions.Contains(merc.GetGameData()?.Class.ToString().ToLowerInvariant() ?? ""),
        "race" => selectedOptions.Contains(merc.GetGameData()?.Race ?? ""),
        "awakened" => selectedOptions.Contains(merc.Awakening.ToString(CultureInfo.InvariantCulture)),
        _ => false,
    };

    private static bool Passes(UserMercenary hero, string searchedText, Dictionary<string, List<string>> filterSelections) =>
        hero.LocalizedCustomName.Contains(searchedText, StringComparison.CurrentCultureIgnoreCase)
        && filterSelections.All(group => FilterMercenary(hero, group.Key, group.Value));
}
