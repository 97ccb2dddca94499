/*
 * Translates the counter chosen on a UserStatWidget into what is needed to show it: a currency
 * type, an inline icon and, for energies, the record with its amounts and recovery time. The
 * mappings hold no state.
 */
using Brask.Client.Model;
using static Brask.Sarvik.UI.UserStatWidget;

namespace Brask.Sarvik.UI;

/// <summary>Maps the top bar's counters to currencies and energies.</summary>
internal static class UserStatExtensions
{
    public static GameCurrency.Type GetCurrency(this Stat stat) => stat switch
    {
        Stat.SoftCurrency => GameCurrency.Type.Soft,
        Stat.PremiumCurrency => GameCurrency.Type.Premium,
        Stat.EnergyPVE => GameCurrency.Type.EnergyPVE,
        Stat.PvpCurrency => GameCurrency.Type.PvpCurrency,
        Stat.EnergyPVP => GameCurrency.Type.EnergyPVP,
        Stat.SiegePoints => GameCurrency.Type.SiegePoints,
        Stat.GuildCurrency => GameCurrency.Type.GuildCurrency,
        Stat.PODKeys => GameCurrency.Type.PodKeys,
        Stat.RaidTickets => GameCurrency.Type.RaidTickets,
        Stat.SoulDust => GameCurrency.Type.SoulDust,
        _ => GameCurrency.Type.None,
    };

    /// <summary>
    /// Trophies need a branch of their own because GetCurrency turns them into None.
    /// </summary>
    public static string GetInlineIcon(this Stat stat) =>
        stat == Stat.Trophies ? Const.INLINE_ICON_TROPHY : GameCurrency.GetInlineIconForCurrency(stat.GetCurrency());

    /// <summary>
    /// Null means that the counter is no energy or that the player's stats are missing.
    /// </summary>
    public static EnergyInfo? FindEnergy(this Stat stat, UserStat? userStat) => stat switch
    {
        Stat.EnergyPVE => userStat?.PVE,
        Stat.EnergyPVP => userStat?.PVP,
        _ => null,
    };
}
