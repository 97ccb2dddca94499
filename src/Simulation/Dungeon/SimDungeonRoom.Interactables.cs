/*
 * Creates the room's objects and spawns each as an agent once its schedule fires.
 * InitInteractables builds the list, plain objects before loot containers, and SpawnInteractables
 * then walks it on a schedule, skipping what has already spawned. SpawnInteractable turns a config
 * into a strengthened agent on the team that fits its type.
 */
namespace Brask.Simulation.Dungeon;

// Objects to touch or to break, some of them with loot.
public sealed partial class SimDungeonRoom
{
    private readonly List<SimInteractable> interactables = [];

    /// <summary>Of the loot containers only as many stay as the battle has loot, drawn again for every battle.</summary>
    private void InitInteractables()
    {
        List<InteractableConfig> containers = [];
        foreach (var config in RoomData.Interactables ?? [])
        {
            if (config.HasLoot)
                containers.Add(config);
            else
                interactables.Add(new(config));
        }

        // Has to run before the loop below, which wraps only the containers that are left, and
        // before spawning, which reads their LootIndex.
        Sim.Loot.AssignLootIndex(containers);
        foreach (var config in containers)
            interactables.Add(new(config));
    }

    private void SpawnInteractables(int schedule, int value)
    {
        foreach (var interactable in interactables)
        {
            // An object on the default schedule spawns whatever the value; any other needs both
            // schedule and value to match.
            if (interactable.Spawned
                || !MatchesOrDefault(schedule, value, interactable.Config.Schedule, interactable.Config.ScheduleValue))
            {
                continue;
            }

            SpawnInteractable(interactable);
            // Set even when SpawnInteractable found no data, so an unknown DataID isn't looked up
            // again.
            interactable.SetSpawned(true);
        }
    }

    private void SpawnInteractable(SimInteractable interactable)
    {
        var config = interactable.Config;
        // Unknown object data leaves the object out without an error, while an unknown mercenary
        // in known data makes GetHero throw.
        if (Sim.GameDataProvider.GetSimInteractableData(config.DataID) is not { } data)
            return;

        var input = interactable.ToInput(GetHero(data.MercenaryDataID, config.Evo, 0, config.Level, config.Rarity));
        Strengthen(input);
        SimAgentFactory.CreateAgentAndCommand(
            new SimAgentFactory.ConfigTouch
            {
                Tick = Sim.TotalTicks + 1,
                AgentType = AgentTypes.INTERACTABLE,
                AIType = AITypes.INTERACTABLE,
                Input = input,
                Team = config.InteractableType == SimDungeon.INTERACTABLE_TOUCH
                    ? SimAgentController.INTERACTABLES_TEAM
                    : SimAgentController.OPPONENT_TEAM,
                Origin = new(config.PosX * 100, config.PosY * 100),
                Orientation = new(config.FacingX, config.FacingY),
                ObjectiveIndex = config.Index,
                CollisionObject = config.CollisionObject,
                InteractableType = config.InteractableType,
                CanDestroy = config.Destroy,
                TriggerCount = config.TriggerCount,
                HasLoot = config.HasLoot,
                LootIndex = config.LootIndex,
                LeaderOnly = config.LeaderOnly,
                CanAutoTarget = config.CanAutoTarget,
                LifeSpan = config.LifeSpan,
                InteractableID = config.DataID,
                WaveIndex = SimAgentController.WAVE_INDEX_INTERACT,
            },
            Sim, 0, false);
    }
}
