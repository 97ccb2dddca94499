using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A room of a castle under attack: its defenders as far as they are known, its loot, and the way to choose it.</summary>
public sealed class CastleOverviewSiegeRoomWindowController : CastleOverviewRoomWindowController
{
    public sealed class SiegeConfig : Config
    {
        /// <summary>On the castle's map.</summary>
        public CastleOverviewAttackRoomWidget? RoomWidget;

        /// <summary>Adds the room to the path.</summary>
        public Action<CastleOverviewRoomWidget>? SelectPathCallback;
    }

    [Stored] private CastleOverviewRoomDetailsWidget? RoomDetailsWidget = null;
    [Stored] private Image Backdrop = null!;

    public override void Init(Config config)
    {
        base.Init(config);
        Backdrop.Sprite = CastleRooms.LoadBackdrop(Room);
        if (config is not SiegeConfig { RoomWidget: { } room } siege)
            return;
        RoomDetailsWidget.Live()?.Init(new()
        {
            RoomWidget = room,
            IsLocal = config.IsLocal,
            SelectPathCallback = () =>
            {
                siege.SelectPathCallback?.Invoke(room);
                Close();
            },
        });
    }
}
