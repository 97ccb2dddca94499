/*
 * Bundles the configuration, the party, the optional opponents and the buffs of a battle. Its hash
 * is the XOR of the hashes of these parts.
 */
namespace Brask.Simulation;

/// <summary>All that decides a battle besides the game data and the player's commands.</summary>
public sealed class SimInput : ISimHashProvider
{
    public SimSystem.Config Config = new();
    public SimInputCreator.ColiseumInput? Coliseum;
    public SimInputCreator.SiegeV3Input? Siege;
    public SimInputCreator.PlayerInput PlayerInput = new();
    public List<SimBuffData>? Buffs;

    public long GetSimHash()
    {
        // Both parts are required; the optional ones below leave the hash as it is when they are
        // null.
        long hash = Config.GetSimHash() ^ PlayerInput.GetSimHash();
        if (Coliseum is not null)
            hash ^= Coliseum.GetSimHash();
        if (Siege is not null)
            hash ^= Siege.GetSimHash();
        if (Buffs is not null)
        {
            foreach (var buff in Buffs)
                hash ^= buff.GetSimHash();
        }
        return hash;
    }
}
