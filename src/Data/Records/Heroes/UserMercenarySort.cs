namespace Brask.Client.Model;

/// <summary>Filters and sorts hero lists.</summary>
public static partial class UserMercenarySort
{
    /// <summary>The best comes first when ascending: the highest level, the newest hero, the first name.</summary>
    public enum SortOrder
    {
        ASCENDING = 0,
        DESCENDING = 1,
    }

    public enum SortOptions
    {
        STAR_RATING = 0,
        LEVEL = 1,
        AFFINITY = 2,
        RARITY = 3,
        RECENT = 4,
        NAME = 5,
    }

    /// <returns>A comparison for a single sort. It caches values per hero.</returns>
    public static Comparison<T> SortWithOption<T>(SortOptions option, SortOrder order) where T : IMercenarySortable
    {
        var comparer = new MercenaryComparer<T>(order == SortOrder.DESCENDING ? -1 : 1);
        return option switch
        {
            SortOptions.LEVEL => comparer.LevelComparison,
            SortOptions.AFFINITY => comparer.AffinityComparison,
            SortOptions.RARITY => comparer.RarityComparison,
            SortOptions.RECENT => comparer.RecentComparison,
            SortOptions.NAME => comparer.NameComparison,
            _ => comparer.StarRatingComparison,
        };
    }
}
