using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>What a room is like, and who and what defends it. On the player's own castle all of it can be changed.</summary>
public abstract class CastleRoomPanel : UIComponentBase
{
    [Stored] private Label PhaseText = null!;
    [Stored] private Label TypeText = null!;
    [Stored] private CastleOverviewDefenderSelectionWidget DefenderSelectionWidget = null!;
    [Stored] private CastleOverviewTalentSelectionWidget TalentSelectionWidget = null!;
    [Stored] private CastleOverviewRoomAffinitySelectionWidget RoomAffinitySelectionWidget = null!;

    protected CastleSectionData Room { get; private set; } = new();

    /// <summary>The player's own castle, and not the opponent's.</summary>
    protected bool IsLocal { get; private set; }

    public virtual void Init(CastleSectionData room, bool isLocal)
    {
        (Room, IsLocal) = (room, isLocal);
        PhaseText.Text = room.Phase;
        TypeText.Text = CastleRooms.GetLocationIcon(room);
        DefenderSelectionWidget.Init(room, isLocal);
        TalentSelectionWidget.Init(room, isLocal);
        RoomAffinitySelectionWidget.Init(room, isLocal);
    }

    /// <summary>Shows the same room as it is now.</summary>
    public virtual void Refresh()
    {
        DefenderSelectionWidget.Refresh();
        TalentSelectionWidget.Refresh();
        RoomAffinitySelectionWidget.Refresh();
    }
}
