namespace Brask.Sarvik.UI;

/// <summary>A place for a hero or talent as the castle's screens show it.</summary>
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
