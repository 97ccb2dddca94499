using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A phase of the castle, and the room that the siege's path takes there.</summary>
public sealed class SiegePathListCell : ScrollViewCell
{
    [Stored] private SceneObject? _FilledObject = null;
    [Stored] private SceneObject? _EmptyObject = null;
    [Stored] private Label? _PhaseText = null;
    [Stored] private Image? _RoomIcon = null;
    [Stored] private Label? _RoomNameText = null;
    [Stored] private Label? _RoomObjectiveText = null;

    /// <param name="previousRoomId">Where the besieger comes from. The room's objective depends on it.</param>
    /// <param name="room">Null while none is chosen.</param>
    public void Init(string phase, string previousRoomId, CastleSectionData? room)
    {
        _PhaseText.SafeSetText(phase);
        _FilledObject.SafeSetActive(room != null);
        _EmptyObject.SafeSetActive(room == null);
        if (room == null)
            return;
        _RoomIcon.Live()?.Sprite = CastleRooms.LoadIcon(room);
        _RoomNameText.SafeSetText(LocalizeText(room.LocName));
        string objective = room.GetObjectiveForRoom(previousRoomId);
        _RoomObjectiveText.SafeSetText(objective == "" ? "" : LocalizeText(objective));
    }
}
