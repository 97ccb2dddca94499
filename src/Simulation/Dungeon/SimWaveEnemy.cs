namespace Brask.Simulation.Dungeon;

/// <summary>One slot of a wave, or a template that fills such slots with a defender.</summary>
public sealed class SimWaveEnemy
{
    private readonly SimSystem? sim;

    public SimWaveEnemy()
    {
    }

    public SimWaveEnemy(SimMercenaryModle input, List<SimTalismanModel> talismans, int evo, int awakening)
    {
        this.input = input;
        talismanInput = talismans;
        WorldState.ID = input.GID;
        WorldState.Level = input.Level;
        WorldState.Rarity = input.Rarity;
        WorldState.IsPerfectEvo = input.IsPerfectEvo;
        WorldState.Evo = evo;
        WorldState.Awakening = awakening;
    }

    public SimWaveEnemy(string id, WaveEnemyConfig config, SimSystem sim)
    {
        this.sim = sim;
        WorldState.ID = id;
        SetConfig(config);
        Reset();
    }

    /// <summary>Null for templates.</summary>
    public WaveEnemyConfig? Config { get; private set; }

    /// <summary>The hero that a template was made from.</summary>
    public SimMercenaryModle? input { get; }

    public List<SimTalismanModel>? talismanInput { get; private set; }

    public WaveEnemyWorldState WorldState { get; } = new();

    public void SetConfig(WaveEnemyConfig config)
    {
        Config = config;
        WorldState.Level = config.Level;
        WorldState.Evo = config.Evo;
        WorldState.Rarity = config.Rarity;
    }

    public void Reset()
    {
        WorldState.Spawned = false;
        if (sim != null && Config != null)
            WorldState.SpawnTicks = sim.SecondsToTicks(Config.SpawnTime);
    }

    /// <summary>The defender takes the place; where and when it spawns stays as authored.</summary>
    public void ApplyTemplateData(SimWaveEnemy template)
    {
        var from = template.WorldState;
        WorldState.ID = from.ID;
        WorldState.Level = from.Level;
        WorldState.Rarity = from.Rarity;
        WorldState.Evo = from.Evo;
        WorldState.Awakening = from.Awakening;
        WorldState.IsPerfectEvo = from.IsPerfectEvo;
        WorldState.Mods = [.. from.Mods];
        WorldState.UseAffinity = from.UseAffinity;
        WorldState.TalentLevel = from.TalentLevel;
        talismanInput = template.talismanInput;
        if (template.input != null)
            WorldState.WeaponEnchant = template.input.WeaponEnchantment;
    }

    /// <summary>A new record for every spawn, so that what the level adds to it doesn't pile up.</summary>
    public SimMercenaryModle ToInput() => input ?? new()
    {
        GID = WorldState.ID,
        Level = WorldState.Level,
        EvoId = SimDungeonRoom.GetEvoId(WorldState.Evo),
        IsPerfectEvo = WorldState.IsPerfectEvo,
        Mods = [.. WorldState.Mods],
        Rarity = WorldState.Rarity,
        WeaponEnchantment = WorldState.WeaponEnchant,
    };
}
