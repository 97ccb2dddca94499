/*
 * Builds the map of a castle from the section map of the castle manager. Init loads one phase
 * widget for each entry, hands it the rooms and the prefab for their mode, and then places the
 * rooms and starts the intro of their signs. The phase widgets are kept by phase name, and the
 * later calls find their rooms through them, so before Init these calls do nothing. Refreshing
 * draws a room again from the config it holds, while the attack states reach only rooms that are
 * attack widgets.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using AttackState = Brask.Sarvik.UI.CastleOverviewAttackRoomWidget.State;

namespace Brask.Sarvik.UI;

/// <summary>The map of a castle with its rooms: to man the player's own, or to draw the path of an attack.</summary>
public sealed class CastleOverviewWidget : UIComponentBase
{
    /// <summary>
    /// Picks the prefab of the rooms in Init: Siege gets the attack widget, and any other value the
    /// defence widget.
    /// </summary>
    public enum RoomType
    {
        CastleManagement = 0,
        Siege = 1,
    }

    public sealed class Config
    {
        /// <summary>Decides which rooms are locked.</summary>
        public int OwnerLevel;

        /// <summary>The player's own castle, and not the opponent's.</summary>
        public bool IsLocal;
        public RoomType RoomType;
        public Action<CastleOverviewRoomWidget>? OnRoomClick;
        public IRoomEventHandler? RoomDelegate;
    }

    private const float SECONDS_BETWEEN_PHASES = 0.06f;

    [Stored] private SceneObject PhaseWidgetContainer = null!;

    /// <summary>Its children are the places of the rooms, called after them, and have the places of their signs as children.</summary>
    [Stored] private SceneObject Places = null!;

    private readonly Dictionary<string, CastleOverviewPhaseWidget> phaseWidgets = [];

    /// <summary>
    /// Evaluated anew at each use, so it follows the dictionary when Init has filled it again.
    /// </summary>
    private IEnumerable<CastleOverviewRoomWidget> Rooms => phaseWidgets.Values.SelectMany(phase => phase.Rooms);

    /// <summary>
    /// May be called again: the earlier phase widgets are destroyed and forgotten first, so that no
    /// room stands on the map twice.
    /// </summary>
    public void Init(Config config)
    {
        foreach (var phase in phaseWidgets.Values)
            phase.Object.Destroy();
        phaseWidgets.Clear();
        foreach (var (name, rooms) in ServiceLocator.Require<ICastleManager>().GetOrderedSectionMap())
        {
            // A phase whose prefab does not load is left out, and GetRoom then gives null for its
            // rooms.
            if (UIPrefabsManager.Load<CastleOverviewPhaseWidget>(Const.CASTLE_MANAGEMENT_PHASE_WIDGET_PREFAB) is not { } phase)
                continue;
            // Has to come before ShowOnMap, which takes the delay of the phase from the count of
            // this dictionary.
            phaseWidgets[name] = phase;
            phase.Object.SetParent(PhaseWidgetContainer);
            phase.Init(new()
            {
                OwnerLevel = config.OwnerLevel,
                PhaseName = name,
                IsLocal = config.IsLocal,
                RoomWidgetAsset = config.RoomType == RoomType.Siege
                    ? Const.CASTLE_MANAGEMENT_ATTACK_ROOM_WIDGET_PREFAB
                    : Const.CASTLE_MANAGEMENT_DEFENSE_ROOM_WIDGET_PREFAB,
                RoomsData = rooms,
                OnRoomClick = config.OnRoomClick,
                RoomDelegate = config.RoomDelegate,
            });
            ShowOnMap(phase);
        }
    }

    /// <param name="position">The room's order in its phase.</param>
    public CastleOverviewRoomWidget? GetRoom(string phaseId, int position) => phaseWidgets.GetValueOrDefault(phaseId)?.GetRoom(position);

    public void SetAttackRoomState(string phaseId, int position, AttackState state) =>
        (GetRoom(phaseId, position) as CastleOverviewAttackRoomWidget)?.ChangeState(state);

    public void SetAttackPhaseState(string phaseId, AttackState state) => SetState(phaseWidgets.GetValueOrDefault(phaseId)?.Rooms ?? [], state);

    public void SetAllAttackPhasesState(AttackState state) => SetState(Rooms, state);

    public void Refresh(string phaseId, int position) => GetRoom(phaseId, position)?.Refresh();

    public void RefreshAll()
    {
        foreach (var room in Rooms)
            room.Refresh();
    }

    private static void SetState(IEnumerable<CastleOverviewRoomWidget> rooms, AttackState state)
    {
        foreach (var room in rooms.OfType<CastleOverviewAttackRoomWidget>())
            room.ChangeState(state);
    }

    private void ShowOnMap(CastleOverviewPhaseWidget phase)
    {
        foreach (var room in phase.Rooms)
        {
            // A room without a place under its ID is not moved, but its intro still plays.
            if (Places.Child(room.RoomConfig.RoomData.ID)?.Rect is { } place)
                room.MoveTo(place);
            // The count already includes this phase, so the first starts at 0 seconds, the second
            // at 0.06 and the third at 0.12. The rooms of one phase start together.
            room.PlayIntro((phaseWidgets.Count - 1) * SECONDS_BETWEEN_PHASES);
        }
    }
}
