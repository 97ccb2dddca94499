/*
 * Shows one room with its name and a picture that can't be tapped, on top of what the base panel
 * shows, and runs Init again whenever the castle's edits, slots or talents change.
 */
using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Engine;
using static Brask.Events.GameEventsConstants;

namespace Brask.Sarvik.UI;

/// <summary>A room in the list of all rooms.</summary>
public sealed class CastleOverviewAdvancedRoomWidget : CastleRoomPanel
{
    [Stored] private Label NameText = null!;
    [Stored] private Transform RoomContainer = null!;

    private CastleOverviewRoomWidget? picture;

    public override void Init(CastleSectionData room, bool isLocal)
    {
        base.Init(room, isLocal);
        NameText.Text = LocalizeText(room.LocName);
        // Loaded only once, since Init runs repeatedly; later calls just refill it.
        picture ??= UIPrefabsManager.LoadInto<CastleOverviewRoomWidget>(RoomContainer, Const.CASTLE_MANAGEMENT_DEFENSE_ROOM_WIDGET_PREFAB);
        picture?.Init(new()
        {
            RoomData = room,
            IsLocal = isLocal,
            IsLocked = ServiceLocator.Require<IUserStatProvider>().UserStat?.Level < room.LevelRequirement,
            ShowExtraInfo = false,
            IsInteractible = false,
        });
    }

    protected override void OnStart()
    {
        // Room and IsLocal are read when the event arrives, so the room shown at that moment is
        // the one refreshed.
        foreach (string change in (string[])[ON_LOCAL_CASTLE_UPDATED, ON_CASTLE_SLOT_UNLOCKED, ON_TALENT_UPGRADED, ON_TALENT_UNLOCKED])
            Listen(change, () => Init(Room, IsLocal));
    }
}
