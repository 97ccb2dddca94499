using Brask.Client.Gamedata;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The places of one kind in a room.</summary>
public abstract class CastleRoomSlots : UIComponentBase, IScrollViewDelegate
{
    [Stored] private ScrollView ScrollView = null!;

    private List<CastleTalentSlotsData> slots = [];

    protected CastleSectionData Room { get; private set; } = new();

    /// <summary>The player's own castle, and not the opponent's.</summary>
    protected bool IsLocal { get; private set; }

    public void Init(CastleSectionData room, bool isLocal)
    {
        (Room, IsLocal) = (room, isLocal);
        slots = [.. GetSlots(room).OrderBy(slot => slot.Order)];
        ScrollView.Delegate = this;
        Refresh();
    }

    public virtual void Refresh() => ScrollView.SetDirty();

    public int CellCount() => CastleRooms.GetCastle(IsLocal) == null ? 0 : slots.Count;

    public abstract string GetCellPath(int index);

    public void SetCell(int index, ScrollViewCell cell) => SetCell(slots[index], CastleRooms.GetCastle(IsLocal)!, cell);

    protected abstract List<CastleTalentSlotsData> GetSlots(CastleSectionData room);

    protected abstract void SetCell(CastleTalentSlotsData slot, Castle castle, ScrollViewCell cell);

    /// <param name="own">The slot's state on the player's own castle.</param>
    /// <param name="isFilled">Whether somebody or something is in the opponent's slot.</param>
    protected TalentSlotConfig.SlotState GetState(Func<TalentSlotConfig.SlotState> own, bool isFilled) =>
        IsLocal ? own()
        : !CastleRooms.IsSpiedOn(Room) ? TalentSlotConfig.SlotState.Hidden
        : isFilled ? TalentSlotConfig.SlotState.Equipped
        : TalentSlotConfig.SlotState.Empty;
}
