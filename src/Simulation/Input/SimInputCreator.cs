/*
 * Builds the SimInput of a campaign, siege or coliseum battle from the objects the caller passes,
 * and folds hero and talisman lists into one number with XOR. The hash methods share no state with
 * the builders. XOR ignores order, so the same entries in another order give the same hash.
 */
namespace Brask.Simulation;

/// <summary>Puts the input of each battle mode together.</summary>
public static partial class SimInputCreator
{
    public static SimInput CreateCampaign(SimSystem.Config config, PlayerInput playerInput,
        ISimGameDataProvider? provider) => new() { Config = config, PlayerInput = playerInput };

    public static SimInput CreateSiege(SimSystem.Config config, SiegeV3Input siegeInput, PlayerInput playerInput,
        ISimGameDataProvider? provider) =>
        new() { Config = config, Siege = siegeInput, PlayerInput = playerInput, Buffs = [] };

    public static SimInput CreateColiseum(SimSystem.Config config, ColiseumInput coliseumInput,
        PlayerInput playerInput, ISimGameDataProvider? provider) =>
        new() { Config = config, Coliseum = coliseumInput, PlayerInput = playerInput };

    /// <summary>Two equal heroes cancel each other out.</summary>
    public static long GetMercenariesSimHash(List<SimMercenaryModle?>? mercenaries)
    {
        long hash = 0;
        // A null list gives 0, and a null slot leaves the hash as it is.
        foreach (var mercenary in mercenaries ?? [])
            hash ^= mercenary?.GetSimHash() ?? 0;
        return hash;
    }

    public static long GetTalismansSimHash(List<List<SimTalismanModel?>>? talismans)
    {
        long hash = 0;
        // All inner lists feed one flat XOR, so it makes no difference which of them a talisman
        // sits in.
        foreach (var ofHero in talismans ?? [])
        {
            foreach (var talisman in ofHero)
                hash ^= talisman?.GetSimHash() ?? 0;
        }
        return hash;
    }
}
