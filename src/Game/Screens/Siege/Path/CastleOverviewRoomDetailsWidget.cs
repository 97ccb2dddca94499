/*
 * Fills the details of one castle room: rewards, the button that chooses it, and objectives. Init
 * takes the room from the map's widget and stores it, because InitializeObjectives reads it from
 * the field. The scene objects are optional, and a missing one just drops its share of the
 * details.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>What a besieger wins in a room, and has to do there.</summary>
public sealed class CastleOverviewRoomDetailsWidget : UIComponentBase
{
    public sealed class Config
    {
        public required CastleOverviewAttackRoomWidget RoomWidget;

        /// <summary>The player's own castle: there is nothing to win.</summary>
        public bool IsLocal;
        public Action? SelectPathCallback;
    }

    [Stored] private UIItemRewardListView? ItemRewardListView = null;
    [Stored] private SceneObject? NoRewardsLabel = null;
    [Stored] private ButtonBaseController? SelectPathButton = null;
    [Stored] private SceneObject? ObjectivesParent = null;

    /// <summary>
    /// An empty room until Init, so the objectives are to be drawn after it.
    /// </summary>
    private CastleSectionData room = new();

    public void Init(Config config)
    {
        room = config.RoomWidget.RoomConfig.RoomData;
        NoRewardsLabel.SafeSetActive(config.IsLocal);
        ItemRewardListView.SafeSetActive(!config.IsLocal);
        if (!config.IsLocal)
            SetRewards(room.ItemDrops);

        if (SelectPathButton.Live() is { } button)
        {
            // Read once: a later change of the room's state on the map doesn't reach the button.
            bool isActive = config.RoomWidget.GetState() == CastleOverviewAttackRoomWidget.State.Active;
            button.SetState(isActive ? ButtonState.ACTIVE : ButtonState.DISABLED);
            if (config.SelectPathCallback is { } select)
                button.onClick.Add(select);
        }
        InitializeObjectives();
    }

    public void SetRewards(List<GamedataKeyValueStringInteger> rewards) => ItemRewardListView.Live()?.Init(rewards);

    public void InitializeObjectives()
    {
        if (ObjectivesParent.Live() is not { } parent)
            return;
        foreach (var objective in room.Objectives)
        {
            // A cell that can't be loaded costs only this objective.
            if (UIPrefabsManager.Load<SiegeRoomObjectiveComponent>(Const.SIEGE_ROOM_OBJECTIVE_CELL_PREFAB) is not { } cell)
                continue;
            cell.Object.SetParent(parent);
            // The key names a room: if it equals this room's ID, the objective is to be met here,
            // otherwise in the room named.
            cell.Initialize(new() { PreviousRoom = objective.Key, DescriptionLocKey = objective.Value, IsSameRoom = objective.Key == room.ID });
        }
    }
}
