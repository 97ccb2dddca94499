/*
 * Orders heroes for list sorting. Each public comparison fetches both heroes, compares one
 * property and hands the result to Decide, which settles ties and applies the direction. Might and
 * names are computed on first use and then kept in two dictionaries that are not refreshed, so an
 * instance should serve one sort and be dropped before heroes change.
 */
using Brask.Sarvik;
using Brask.Simulation;

namespace Brask.Client.Model;

/// <summary>
/// Compares heroes for one sort, breaking ties by might and then by kind. Might and names are cached, since they are
/// expensive to compute.
/// </summary>
/// <param name="direction">-1 reverses the order, including the tie-breakers.</param>
internal sealed class MercenaryComparer<T>(int direction) where T : IMercenarySortable
{
    /// <summary>
    /// Keys are matched by object identity, so two objects for the same hero have an entry each,
    /// and changing a hero during the sort doesn't lose its entry.
    /// </summary>
    private readonly Dictionary<UserMercenary, int> mights = new(ReferenceEqualityComparer.Instance);
    private readonly Dictionary<UserMercenary, string> names = new(ReferenceEqualityComparer.Instance);

    public int StarRatingComparison(T m1, T m2)
    {
        var (first, second) = (m1.GetUserMercenary(), m2.GetUserMercenary());
        return Decide(second.GetEvoLevel().CompareTo(first.GetEvoLevel()), first, second);
    }

    public int LevelComparison(T m1, T m2)
    {
        var (first, second) = (m1.GetUserMercenary(), m2.GetUserMercenary());
        return Decide(second.Level.CompareTo(first.Level), first, second);
    }

    /// <summary>
    /// Follows the numeric order of the affinity enum, lowest first, whereas the other number and
    /// date comparisons put the highest first.
    /// </summary>
    public int AffinityComparison(T m1, T m2)
    {
        var (first, second) = (m1.GetUserMercenary(), m2.GetUserMercenary());
        return Decide(GetAffinity(first).CompareTo(GetAffinity(second)), first, second);
    }

    public int RarityComparison(T m1, T m2)
    {
        var (first, second) = (m1.GetUserMercenary(), m2.GetUserMercenary());
        return Decide(second.Rarity.CompareTo(first.Rarity), first, second);
    }

    public int RecentComparison(T m1, T m2)
    {
        var (first, second) = (m1.GetUserMercenary(), m2.GetUserMercenary());
        return Decide(second.Created.CompareTo(first.Created), first, second);
    }

    public int NameComparison(T m1, T m2)
    {
        var (first, second) = (m1.GetUserMercenary(), m2.GetUserMercenary());
        return Decide(CompareTexts(GetName(first), GetName(second)), first, second);
    }

    /// <summary>
    /// Takes the result for direction 1. For levels 10 and 12, LevelComparison passes 1, so the
    /// level 12 hero comes first; direction -1 turns that into -1 and puts level 10 first.
    /// </summary>
    private int Decide(int compared, UserMercenary first, UserMercenary second)
    {
        if (compared == 0)
            compared = GetMight(second).CompareTo(GetMight(first));
        if (compared == 0)
            compared = CompareTexts(first.GID, second.GID);
        return direction * compared;
    }

    private int GetMight(UserMercenary hero)
    {
        if (!mights.TryGetValue(hero, out int might))
            mights.Add(hero, might = MightUtility.GetMight(hero, null));
        return might;
    }

    private string GetName(UserMercenary hero)
    {
        if (!names.TryGetValue(hero, out string? name))
            names.Add(hero, name = hero.LocalizedCustomName);
        return name;
    }

    /// <summary>
    /// A hero without game data sorts as the enum's zero value.
    /// </summary>
    private static SimMercenaryData.AffinityTypes GetAffinity(UserMercenary hero) => hero.GetGameData()?.Affinity ?? default;

    private static int CompareTexts(string first, string second) =>
        string.Compare(first, second, StringComparison.InvariantCultureIgnoreCase);
}
