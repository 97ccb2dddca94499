/*
 * Builds the room widgets of one phase from a config and keeps them by their order, so that the
 * screen around it can go through them or fetch one with GetRoom. Clicks and room events go
 * straight to the handlers given in the config.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The rooms of a castle's phase: a besieger has to win one of them.</summary>
public sealed class CastleOverviewPhaseWidget : Component
{
    public sealed class Config
    {
        public int OwnerLevel;
        public string PhaseName = "";

        /// <summary>The player's own castle, and not the opponent's.</summary>
        public bool IsLocal;
        /// <summary>
        /// The prefab decides which kind of room widget appears; it has to carry a
        /// CastleOverviewRoomWidget.
        /// </summary>
        public string RoomWidgetAsset = Const.CASTLE_MANAGEMENT_DEFENSE_ROOM_WIDGET_PREFAB;

        /// <summary>By their order.</summary>
        public Dictionary<int, CastleSectionData> RoomsData = [];
        public Action<CastleOverviewRoomWidget>? OnRoomClick;
        public IRoomEventHandler? RoomDelegate;
    }

    [Stored] private SceneObject RoomWidgetContainer = null!;

    private readonly Dictionary<int, CastleOverviewRoomWidget> roomWidgets = [];

    public IReadOnlyCollection<CastleOverviewRoomWidget> Rooms => roomWidgets.Values;

    public void Init(Config config)
    {
        foreach (var (order, room) in config.RoomsData)
        {
            // A room whose widget can't be loaded is left out, and GetRoom then returns null for
            // its order.
            if (UIPrefabsManager.Load<CastleOverviewRoomWidget>(config.RoomWidgetAsset) is not { } widget)
                continue;
            roomWidgets[order] = widget;
            widget.Object.Name = room.ID;
            widget.Object.SetParent(RoomWidgetContainer);
            // The owner's level decides the lock: a room requiring 10 is locked at 9 and open at
            // 10.
            widget.Init(new()
            {
                RoomData = room,
                OnRoomClick = config.OnRoomClick,
                RoomDelegate = config.RoomDelegate,
                IsLocal = config.IsLocal,
                IsLocked = config.OwnerLevel < room.LevelRequirement,
            });
        }
    }

    public CastleOverviewRoomWidget? GetRoom(int order) => roomWidgets.GetValueOrDefault(order);
}
