namespace Brask.Sarvik.UI;

/// <summary>A hero or talent slot, as shown by the castle's screens.</summary>
public static class TalentSlotConfig
{
    public enum SlotState
    {
        Locked = 0,
        Buy = 1,
        Empty = 2,
        Equipped = 3,
        Hidden = 4,
    }
}
