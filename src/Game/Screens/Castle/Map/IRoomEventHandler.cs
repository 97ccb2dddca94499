namespace Brask.Sarvik.UI;

/// <summary>Follows the pointer over the rooms of a castle map.</summary>
public interface IRoomEventHandler
{
    void OnRoomDown(CastleOverviewRoomWidget room);

    /// <summary>Called for the room on which the press began.</summary>
    void OnRoomUp(CastleOverviewRoomWidget room);

    void OnPointerEnter(CastleOverviewRoomWidget room);

    void OnPointerExit(CastleOverviewRoomWidget room);
}
