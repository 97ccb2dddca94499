namespace Brask.Simulation.Dungeon;

/// <summary>An object that its schedule puts into the room.</summary>
public sealed class SimInteractable(InteractableConfig config)
{
    public InteractableConfig Config { get; } = config;

    public bool Spawned { get; private set; }

    public void SetSpawned(bool spawned) => Spawned = spawned;

    public SimMercenaryModle ToInput(SimMercenaryData hero) =>
        SimDungeonRoom.CreateInput(hero, Config.Level, Config.Evo, Config.Rarity);
}
