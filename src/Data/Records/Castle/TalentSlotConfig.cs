using Brask.Client.Gamedata;
using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>A hero or talent slot, as shown by the castle's screens.</summary>
public sealed class TalentSlotConfig
{
    public enum SlotState
    {
        Locked = 0,
        Buy = 1,
        Empty = 2,
        Equipped = 3,
        Hidden = 4,
    }

    public TalentSlotConfig()
    {
    }

    public TalentSlotConfig(Castle? castle, int id)
    {
        Id = id;
        UpdateFromCastle(castle);
    }

    public int Id { get; set; }
    public SlotState State { get; set; }

    /// <summary>Valid only in the state <see cref="SlotState.Equipped"/>.</summary>
    public string EquippedTalentId { get; set; } = "";

    public void UpdateFromCastle(Castle? castle)
    {
        State = castle == null ? SlotState.Locked : CastleHelper.GetTalentSlotState(castle, Id);
        if (State == SlotState.Equipped)
            EquippedTalentId = castle!.Talents.Equipped[Id];
    }

    /// <returns>Null for an id that the tables don't know.</returns>
    public CastleTalentSlotsData? GetGamedata() => RecordContext.Current.Gamedata?.CastleTalentSlots.FindByPK(Id);
}
