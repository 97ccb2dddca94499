/*
 * Names the kinds of consumables that item rows and product drops carry as text. Letter case
 * matters, mixed as it is here, because parsing is case-sensitive: "PodKeys" is found, but
 * "PODKEYS" gives NONE.
 */
namespace Brask.Client;

public static partial class Consumables
{
    /// <summary>Stored and sent by name, so the names must not change.</summary>
    public enum Types
    {
        NONE = 0,
        SOFT_CURRENCY = 1,
        HARD_CURRENCY = 2,
        PVP_CURRENCY = 3,
        GUILD_CURRENCY = 4,
        SIEGE_POINTS = 5,
        IN_APP_PURCHASE = 6,
        PLAYER_EXP = 7,
        RECIPE = 8,
        MERCENARY = 9,
        TALISMAN = 10,
        CURRENCY = 11,
        GLORY = 12,
        ENERGY_REFILL = 13,
        CASTLE_SHIELD = 14,
        INFLUENCE = 15,
        PodKeys = 16,
        RaidTickets = 17,
        SoulDust = 18,
        ENERGY_ITEMS = 19,
        MODIFIER = 20,
    }
}
