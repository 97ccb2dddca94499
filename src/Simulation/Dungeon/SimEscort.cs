namespace Brask.Simulation.Dungeon;

/// <summary>A friend that its schedule brings into the room.</summary>
public sealed class SimEscort(EscortConfig config)
{
    public EscortConfig Config { get; } = config;

    public bool Spawned { get; private set; }

    public void SetSpawned(bool spawned) => Spawned = spawned;

    public SimMercenaryModle ToInput(SimMercenaryData hero) =>
        SimDungeonRoom.CreateInput(hero, Config.Level, Config.Evo, Config.Rarity);
}
