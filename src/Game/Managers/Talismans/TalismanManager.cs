using System.Diagnostics.CodeAnalysis;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam;

namespace Brask.Sarvik.Managers;

/// <summary>The player's talismans.</summary>
public sealed partial class TalismanManager
{
    private readonly HeldRecords<Talisman> owned = new(talisman => talisman.Id);

    public Talisman? GetTalismanById(string? id)
    {
        var talisman = owned.Find(id);
        if (talisman == null && id != null)
            LogManager.LogWarning("Talismans index does not contain the id: " + id);
        return talisman;
    }

    /// <returns>The owned talismans among the ids, in their order. Empty slots are left out.</returns>
    [return: NotNullIfNotNull(nameof(ids))]
    public List<Talisman>? GetTalismansByIds(IEnumerable<string?>? ids) =>
        ids?.Where(id => !string.IsNullOrEmpty(id)).Select(GetTalismanById).OfType<Talisman>().ToList();

    public List<Talisman> GetAllTalismans() => [.. owned.All];

    public List<IInventoryItem> GetAllTalismansAsInventoryItem() => [.. owned.All];

    public List<Talisman> GetAllTalismansForSlot(int slot) => owned.All.FindAll(talisman => talisman.GetGameData()?.SlotNumber == slot);

    /// <returns>Each set once for every time that the talismans complete it.</returns>
    public List<TalismanSetData> GetSetBonusData(IEnumerable<Talisman>? talismans)
    {
        var bonuses = new List<TalismanSetData>();
        foreach (var pieces in (talismans ?? []).GroupBy(talisman => talisman.GetGameData()?.SetId))
        {
            if (RecordContext.Current.Gamedata?.TalismanSets.FindByPK(pieces.Key) is { SetBonusCount: [> 0 and var needed, ..] } set)
                bonuses.AddRange(Enumerable.Repeat(set, pieces.Count() / needed));
        }

        return bonuses;
    }

    /// <summary>Merges the complete list: talismans that it lacks are removed. Of a repeated id the first counts.</summary>
    public void ReplaceTalismans(List<Talisman> talismans)
    {
        var distinct = talismans.DistinctBy(talisman => talisman.Id).ToList();
        if (distinct.Count < talismans.Count)
            LogManager.LogError("Trying to replace talismans with a duplicate id.");
        owned.MergeComplete(distinct);
    }

    /// <summary>Merges changed and new talismans, and removes none.</summary>
    public void UpdateTalismans(IEnumerable<Talisman> talismans) => owned.Merge(talismans);

    public void RemoveLocalTalismans(IEnumerable<string?> talismanIds) => owned.Remove(talismanIds.OfType<string>());
}
