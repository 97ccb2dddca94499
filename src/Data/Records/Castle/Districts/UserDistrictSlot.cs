/*
 * Holds one district slot and answers questions about its stage. State stays the plain number from
 * the JSON and is compared through Is, while ReadyAt tells apart the stages within Unlocked and
 * Cleared.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

public sealed class UserDistrictSlot
{
    public enum SlotState
    {
        Locked = 0,
        Encounter = 1,
        Unlocked = 2,
        Cleared = 3,
        Owned = 4,
    }

    [JsonProperty("id")] public int Index { get; set; }
    [JsonProperty("state")] public int State { get; set; }
    [JsonProperty("d_id")] public string EquippedDistrictGid { get; set; } = "";
    [JsonProperty("m_id")] public List<string> EquippedMercenaryIds { get; set; } = [];
    [JsonProperty("r_at")] public long ReadyAt { get; set; }

    public bool IsEquipped() => EquippedDistrictGid != "";

    public bool IsLocked() => Is(SlotState.Locked);

    public bool HasEncounter() => Is(SlotState.Encounter);

    public bool OpenForClearing() => Is(SlotState.Unlocked) && ReadyAt == 0;

    /// <summary>
    /// Ignores ReadyAt, so it is also true during IsClearing.
    /// </summary>
    public bool IsCleared() => Is(SlotState.Cleared);

    public bool IsClearing() => Is(SlotState.Cleared) && ReadyAt != 0;

    /// <summary>
    /// State 3 with ReadyAt 0 and no district can be bought; with ReadyAt 500 it is still clearing.
    /// </summary>
    public bool CanBuy() => Is(SlotState.Cleared) && ReadyAt == 0 && !IsEquipped();

    public void CopyDistrictSlot(UserDistrictSlot updated)
    {
        Index = updated.Index;
        State = updated.State;
        EquippedDistrictGid = updated.EquippedDistrictGid;
        // Takes over the list itself, so both slots share it afterwards.
        EquippedMercenaryIds = updated.EquippedMercenaryIds;
        ReadyAt = updated.ReadyAt;
    }

    private bool Is(SlotState state) => State == (int)state;
}
