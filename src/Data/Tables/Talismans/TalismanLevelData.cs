using Brask.Simulation;
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>Chance and prices of a talisman's level.</summary>
public sealed record TalismanLevelData : SimTalismanLevelData
{
    [JsonIgnore] public float SuccessChance => Success;

    /// <returns>What the upgrade from this level costs a talisman of that evolution.</returns>
    public int GetUpgradeCost(int evo) => evo switch
    {
        1 => Evo1,
        2 => Evo2,
        3 => Evo3,
        4 => Evo4,
        5 => Evo5,
        6 => Evo6,
        _ => 0,
    };

    /// <returns>What taking off a talisman of this level and that evolution costs.</returns>
    public int GetUnequipCost(int evo) => evo switch
    {
        1 => RemoveEvo1,
        2 => RemoveEvo2,
        3 => RemoveEvo3,
        4 => RemoveEvo4,
        5 => RemoveEvo5,
        6 => RemoveEvo6,
        _ => 0,
    };
}
