namespace Brask.Simulation.Dungeon;

/// <summary>The enemy in a wave slot, and whether it has spawned.</summary>
public sealed class WaveEnemyWorldState
{
    public string ID = "";

    /// <summary>The enemy takes the affinity of the siege's room.</summary>
    public bool UseAffinity;

    public int Level;
    public int Evo = 1;
    public int Rarity = 1;
    public int Awakening;
    public int TalentLevel;
    public bool IsPerfectEvo;
    public bool Spawned;
    public int SpawnTicks;
    public SimMercenaryWeaponEnchantment? WeaponEnchant;
    public List<SimMercenaryMod> Mods = [];
}
