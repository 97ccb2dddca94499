using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>The talismans that heroes wear.</summary>
public static class WornTalismans
{
    private static TalismanManager Talismans => ServiceLocator.Require<TalismanManager>();

    public static List<Talisman> Of(UserMercenary? hero) => Talismans.GetTalismansByIds(hero?.EquippedTalismans) ?? [];

    /// <returns>By the number of their slot; of several in one slot the last.</returns>
    public static Dictionary<int, Talisman> BySlot(UserMercenary? hero) => BySlot(Of(hero));

    public static Dictionary<int, Talisman> BySlot(IEnumerable<Talisman> talismans)
    {
        var slots = new Dictionary<int, Talisman>();
        foreach (var talisman in talismans)
            if (talisman.GetGameData() is { } kind)
                slots[kind.SlotNumber] = talisman;
        return slots;
    }

    /// <returns>Null if nobody wears it.</returns>
    public static UserMercenary? FindWearer(Talisman talisman) =>
        string.IsNullOrEmpty(talisman.EquippedOn) ? null : ServiceLocator.Require<MercenaryManager>().GetUserMercenaryById(talisman.EquippedOn);

    /// <returns>How many of the talisman's set the hero wears.</returns>
    public static int CountSet(UserMercenary? hero, Talisman talisman) =>
        Of(hero).Count(worn => worn.GetGameData()?.SetId == talisman.GetGameData()?.SetId);
}
