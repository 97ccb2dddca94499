/*
 * Keeps the district slots, finds them by index or by district, and updates them in place from a
 * newer fortress. CopyFortress leaves AccXP, Level and HasChanged as they are.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>The district slots.</summary>
public sealed class UserFortress
{
    [JsonProperty("acc_xp")] public int AccXP { get; set; }
    [JsonProperty("level")] public int Level { get; set; }
    [JsonProperty("district_slots")] public List<UserDistrictSlot> UserDistrictSlots { get; set; } = [];
    [JsonIgnore] public bool HasChanged { get; set; }

    /// <summary>
    /// Searches from the end, so the last slot wins if an index occurs twice.
    /// </summary>
    public UserDistrictSlot? GetUserDistrictSlot(int index) => UserDistrictSlots.FindLast(slot => slot.Index == index);

    /// <summary>
    /// An empty id finds the first slot without a district.
    /// </summary>
    public UserDistrictSlot? GetUserDistrictSlotByGid(string gid) => UserDistrictSlots.Find(slot => slot.EquippedDistrictGid == gid);

    public List<string> GetEquippedDistrictGids() =>
        [.. UserDistrictSlots.Where(slot => slot.IsEquipped()).Select(slot => slot.EquippedDistrictGid)];

    /// <summary>Copies only the slots that both have.</summary>
    public void CopyFortress(UserFortress newFortress)
    {
        // Pairs by position in the list, not by Index, so both lists need the same order.
        foreach (var (slot, update) in UserDistrictSlots.Zip(newFortress.UserDistrictSlots))
            slot.CopyDistrictSlot(update);
    }
}
