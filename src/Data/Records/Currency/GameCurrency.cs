/*
 * Translates between the currency enum, the game data's ids and the consumable types. Balances and
 * price texts rest on these switches, so a new currency needs its entries here as well as in the
 * balance and icon switches.
 */
using Brask.Client;

namespace Brask.Sarvik.UI;

/// <summary>Currency names, formatting and the player's balances.</summary>
public static partial class GameCurrency
{
    /// <summary>
    /// None means that something is no currency: it has no id or icon, its balance is 0, and a cost
    /// list containing it can't be paid.
    /// </summary>
    public enum Type
    {
        None = 0,
        Soft = 1,
        Premium = 2,
        EnergyPVE = 3,
        PvpCurrency = 4,
        EnergyPVP = 5,
        SiegePoints = 6,
        GuildCurrency = 7,
        PodKeys = 8,
        RaidTickets = 9,
        SoulDust = 10,
        IAP = 11,
    }

    /// <returns>The currency's key in the game data. Real money has none.</returns>
    public static string GetCurrencyGamedataId(Type currency) => currency switch
    {
        Type.Soft => "sc",
        Type.Premium => "hc",
        Type.EnergyPVE => "pve_energy_refill",
        Type.PvpCurrency => "pc",
        Type.EnergyPVP => "pvp_energy_refill",
        Type.SiegePoints => "sp",
        Type.GuildCurrency => "gc",
        Type.PodKeys => "pod_keys",
        Type.RaidTickets => "rt",
        Type.SoulDust => "sd",
        _ => "",
    };

    /// <summary>
    /// Wider than the reverse of GetCurrencyGamedataId: besides the exact ids, which are tested
    /// first, any id starting with pve or pvp counts as that energy, so pve_energy_refill gives
    /// EnergyPVE. Matching is case-sensitive, and null or unknown ids give None. The id iap gives
    /// IAP, but IAP gives no id back.
    /// </summary>
    public static Type GetCurrencyForGamedataId(string? id) => id switch
    {
        "sc" => Type.Soft,
        "hc" => Type.Premium,
        "pc" => Type.PvpCurrency,
        "sp" => Type.SiegePoints,
        "gc" => Type.GuildCurrency,
        "pod_keys" => Type.PodKeys,
        "rt" => Type.RaidTickets,
        "sd" => Type.SoulDust,
        "iap" => Type.IAP,
        not null when id.StartsWith("pve", StringComparison.Ordinal) => Type.EnergyPVE,
        not null when id.StartsWith("pvp", StringComparison.Ordinal) => Type.EnergyPVP,
        _ => Type.None,
    };

    /// <summary>
    /// Types without a case here give None, so their amounts are shown without an icon.
    /// </summary>
    public static Type ConsumableTypeToCurrencyType(Consumables.Types type) => type switch
    {
        Consumables.Types.SOFT_CURRENCY => Type.Soft,
        Consumables.Types.HARD_CURRENCY => Type.Premium,
        Consumables.Types.PVP_CURRENCY => Type.PvpCurrency,
        Consumables.Types.GUILD_CURRENCY => Type.GuildCurrency,
        Consumables.Types.SIEGE_POINTS => Type.SiegePoints,
        Consumables.Types.PodKeys => Type.PodKeys,
        Consumables.Types.RaidTickets => Type.RaidTickets,
        Consumables.Types.SoulDust => Type.SoulDust,
        _ => Type.None,
    };
}
