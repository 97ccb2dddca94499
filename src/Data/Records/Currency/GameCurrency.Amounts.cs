using Brask.Client.Gamedata;
using Brask.Client.Model;

namespace Brask.Sarvik.UI;

// What the player has and can pay.
public static partial class GameCurrency
{
    private static readonly Type[] _inventoryCurrencies =
    [
        Type.Soft, Type.Premium, Type.PvpCurrency, Type.GuildCurrency, Type.SiegePoints, Type.PodKeys, Type.RaidTickets, Type.SoulDust,
    ];

    /// <returns>0 for real money, and before the player's statistics arrive.</returns>
    public static int GetUserCurrencyValue(Type currency)
    {
        if (RecordContext.Current.UserStat is not { } stat)
            return 0;
        return currency switch
        {
            Type.Soft => stat.SoftCurrency,
            Type.Premium => stat.TotalPremiumCurrency,
            Type.EnergyPVE => stat.PVE.EnergyLeft,
            Type.PvpCurrency => stat.PVPCurrency,
            Type.EnergyPVP => stat.PVP.EnergyLeft,
            Type.SiegePoints => stat.SiegePoints,
            Type.GuildCurrency => stat.GuildCurrency,
            Type.PodKeys => RecordContext.Current.GetItemQuantity(GetCurrencyGamedataId(currency)),
            Type.RaidTickets => stat.RaidTickets,
            Type.SoulDust => stat.SoulDust,
            _ => 0,
        };
    }

    public static bool UserCanBuy(Type currency, int cost) => GetUserCurrencyValue(currency) >= cost;

    /// <summary>Each cost is checked separately against the player's balance, even if several use the same currency.</summary>
    public static bool UserCanBuy(List<GamedataKeyValueStringInteger>? costs) =>
        costs == null || costs.TrueForAll(cost =>
            GetCurrencyForGamedataId(cost.Key) is not Type.None and var currency && UserCanBuy(currency, cost.GetValue()));

    /// <returns>
    /// The balance of the last cost's currency after paying all costs with it; negative if it is short. int.MaxValue if
    /// that cost is no currency.
    /// </returns>
    public static GamedataKeyValueStringInteger GetCurrencyAmountAfterBuying(List<GamedataKeyValueStringInteger>? costs)
    {
        var currency = Type.None;
        int sum = 0;
        foreach (var cost in costs ?? [])
        {
            currency = GetCurrencyForGamedataId(cost.Key);
            if (currency == Type.None)
                return new("", int.MaxValue);
            sum += cost.GetValue();
        }
        return new(GetCurrencyGamedataId(currency), GetUserCurrencyValue(currency) - sum);
    }

    public static IInventoryItem GetCurrencyAsInventoryItem(Type currency) =>
        new InventoryItem { ID = GetCurrencyGamedataId(currency), Quantity = GetUserCurrencyValue(currency) };

    /// <returns>The player's non-zero balances, excluding energy.</returns>
    public static List<IInventoryItem> GetCurrenciesAsInventoryItem() =>
        [.. _inventoryCurrencies.Select(GetCurrencyAsInventoryItem).Where(item => item.GetQuantity() > 0)];
}
