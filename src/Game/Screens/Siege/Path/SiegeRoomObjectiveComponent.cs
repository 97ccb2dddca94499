using Engine;

namespace Brask.Sarvik.UI;

/// <summary>What besiegers have to do in a room, and where they must come from.</summary>
public sealed class SiegeRoomObjectiveComponent : UIComponentBase
{
    public sealed class Config
    {
        /// <summary>The room that the besiegers come from.</summary>
        public string PreviousRoom = "";
        public string DescriptionLocKey = "";

        /// <summary>The objective counts for all who enter the room.</summary>
        public bool IsSameRoom;
    }

    private const string SAME_ROOM_HEADER_LOC_KEY = "ID_LOC_SAME_ROOM_HEADER";
    private const string DIFFERENT_ROOM_HEADER_LOC_KEY = "ID_LOC_DIFFERENT_ROOM_HEADER";

    [Stored] private Label ObjectiveHeader = null!;
    [Stored] private Label ObjectiveDescription = null!;
    [Stored] private Image? RoomIcon = null;

    public void Initialize(Config config)
    {
        if (Gamedata.CastleSections.FindByPK(config.PreviousRoom) is not { } room)
            return;
        string header = config.IsSameRoom ? SAME_ROOM_HEADER_LOC_KEY : DIFFERENT_ROOM_HEADER_LOC_KEY;
        ObjectiveHeader.Text = LocalizeText(header, LocalizeText(room.LocName));
        ObjectiveDescription.Text = LocalizeText(config.DescriptionLocKey);
        RoomIcon?.Sprite = CastleRooms.LoadIcon(room);
    }
}
