using Brask.Client.Gamedata;
using Engine;
using static Brask.Sarvik.UI.SiegeHistoryPathController;

namespace Brask.Sarvik.UI;

/// <summary>A room on the way of a past siege.</summary>
public sealed class SiegeHistoryPathWidget : UIComponentBase
{
    public sealed class Config
    {
        public CastleSectionData? Room;
        public RoomStatus Status;

        /// <summary>The room was the player's own, so that the attackers' loss is a win.</summary>
        public bool IsOwnRoom;

        /// <summary>The siege never took place, so nobody knows the room.</summary>
        public bool Quit;
    }

    [Stored] private Label RoomNameText = null!;
    [Stored] private SceneObject Success = null!;
    [Stored] private SceneObject Failure = null!;
    [Stored] private SceneObject Retreat = null!;
    [Stored] private SceneObject Unknown = null!;
    [Stored] private Image Image = null!;

    public void Init(Config config)
    {
        Unknown.Active = config.Quit;
        Success.Active = !config.Quit && config.Status == (config.IsOwnRoom ? RoomStatus.Fail : RoomStatus.Complete);
        Failure.Active = !config.Quit && config.Status == (config.IsOwnRoom ? RoomStatus.Complete : RoomStatus.Fail);
        Retreat.Active = !config.Quit && config.Status == RoomStatus.Retreat;
        Image.Object.Active = config.Room != null;
        Image.Sprite = config.Room == null ? null : CastleRooms.LoadIcon(config.Room);
        RoomNameText.Text = config.Room == null ? "" : LocalizeText(config.Room.LocName);
    }
}
