/*
 * Stands in for the castle service with a castle built in memory from the loaded game data. The
 * first read of Castle calls CreateCastle, which unlocks some talents at random levels and puts
 * them into the default slots; GetCastle and IsMercenaryInCastleParty then work on that same
 * object. NameCastle is the exception and goes to the registered CastleService.
 */
using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam.Services;

namespace Brask.Sarvik.Managers;

/// <summary>A castle with random talents, for trying tools without a signed-in player. Most requests do nothing and never answer.</summary>
public sealed class MockCastleManager : ICastleManager
{
    /// <summary>
    /// The order counts, as slots take the first talent that fits. The length also limits the
    /// fallback in CreateCastle.
    /// </summary>
    private static readonly string[] talentIds =
        ["siege_catapult", "talent_attack", "leader_vitality", "siege_shockcannon", "talent_stun", "leader_fortify"];

    private Castle? _castle;

    /// <summary>
    /// Created on first use and then kept, so the random levels stay the same for this instance.
    /// Game data must be loaded by then.
    /// </summary>
    public Castle Castle => _castle ??= CreateCastle();

    public string CastleName => "";

    public Dictionary<string, Dictionary<int, CastleSectionData>> GetOrderedSectionMap() => [];

    public List<CastleSectionData> GetOrderedSectionList() => [];

    public bool IsMercenaryInCastleParty(string mercenaryId) =>
        Enumerable.Range(0, Castle.MercenaryIds.Count).Any(slot => Castle.MercenaryIds.GetValueOrDefault(slot) == mercenaryId);

    public void BuyTalentSlot(int slot, Action<ResponseError?, Castle?>? callback)
    {
    }

    public void UpdateCastle(Castle? castle)
    {
    }

    public void LevelUpTalent(string talentId, Action<ResponseError?, Castle?>? callback)
    {
    }

    public void UnlockTalent(string talentId, Action<ResponseError?, Castle?>? callback)
    {
    }

    public void SaveCastle(Castle castle, Action<ResponseError?, Castle?>? callback)
    {
    }

    public void EquipMercenaries(Dictionary<int, string> mercenaryIds, Action<ResponseError?, Castle?>? callback)
    {
    }

    /// <summary>Renames the real castle.</summary>
    public Task<Castle?> NameCastle(string newName) => ServiceLocator.Require<CastleService>().NameCastleAsync(newName);

    public void CheckNotifications()
    {
    }

    /// <summary>
    /// Answers before it returns, and without an error.
    /// </summary>
    public void GetCastle(Action<ResponseError?, Castle?>? onCastleReceived) => onCastleReceived?.Invoke(null, Castle);

    private static Castle CreateCastle()
    {
        var tables = RecordContext.Current.Gamedata!;
        var castle = new Castle();
        // OfType drops the nulls of ids that the game data lacks.
        var candidates = talentIds.Select(tables.CastleTalents.FindByPK).OfType<CastleTalentData>().ToList();
        // Game data without these talents has others.
        if (candidates.Count == 0)
            candidates = [.. tables.CastleTalents.Items.Take(talentIds.Length)];
        // The upper bound is exclusive, so levels run from 1 to 3. This must come before the loop,
        // which removes candidates that should still count as unlocked.
        castle.Talents.Unlocked = candidates.ToDictionary(talent => talent.ID, _ => Random.Shared.Next(1, 4));
        foreach (int id in tables.Constants.GetIntListConstant("default_unlocked_talent_slots") ?? [])
        {
            if (tables.CastleTalentSlots.FindByPK(id) is not { } slot || candidates.Find(slot.CanEquipTalent) is not { } talent)
                continue;
            castle.Talents.Equipped[id] = talent.ID;
            // Keeps one talent from being equipped in two slots. A slot that no remaining
            // candidate fits stays empty.
            candidates.Remove(talent);
        }
        return castle;
    }
}
