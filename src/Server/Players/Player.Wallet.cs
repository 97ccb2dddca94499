/*
 * Reads and changes what the player can spend, whether it is kept in the statistics, as energy or
 * as an item in the inventory. Pay compares the price with Balance and only then lets
 * ChangeBalance take it; Refund and the granting of items call ChangeBalance directly. Both
 * switches must know the same keys, because a key without a case of its own is taken for an
 * inventory item.
 */
namespace Brask.Server;

// Balances and paying. A key is a currency's or item's id in the game data.
public sealed partial class Player
{
    /// <returns>For energy, the points.</returns>
    public int Balance(string key) => key switch
    {
        ItemKeys.Soft => Stat.SoftCurrency,
        ItemKeys.Premium => Stat.TotalPremiumCurrency,
        ItemKeys.PvpCurrency => Stat.PVPCurrency,
        ItemKeys.SiegePoints => Stat.SiegePoints,
        ItemKeys.GuildCurrency => Stat.GuildCurrency,
        ItemKeys.RaidTickets => Stat.RaidTickets,
        ItemKeys.SoulDust => Stat.SoulDust,
        ItemKeys.PveEnergy or ItemKeys.PveEnergyRefill => Stat.PVE.EnergyLeft,
        ItemKeys.PvpEnergy or ItemKeys.PvpEnergyRefill => Stat.PVP.EnergyLeft,
        _ => CountItem(key),
    };

    /// <exception cref="Refusal">The player has less, or the amount is negative.</exception>
    public void Pay(string key, long amount)
    {
        // A negative price would pass the comparison below and add to the balance.
        if (amount < 0)
            throw Refusal.BadRequest();
        Refusal.Unless(amount <= Balance(key), "ID_ERROR_NOT_ENOUGH_FUNDS");
        // The amount is no higher than an int balance here, so the cast loses nothing.
        ChangeBalance(key, -(int)amount);
    }

    /// <inheritdoc cref="Pay(string, long)"/>
    public void Pay(IEnumerable<GamedataKeyValueStringInteger> costs, int times = 1)
    {
        // Costs are taken one after the other, so two of 60 with the same key need 120.
        // Multiplying as long keeps a huge number of times from wrapping around to a small or
        // negative price.
        foreach (var cost in costs)
            Pay(cost.Key, (long)cost.GetValue() * times);
    }

    /// <inheritdoc cref="Pay(string, long)"/>
    public void Pay(Consumables.Types currency, long amount) =>
        Pay(Tables.Items.Items.Find(item => item.Type == currency.ToString())?.ID ?? throw Refusal.NotAllowed(), amount);

    /// <summary>Gives back what was paid.</summary>
    public void Refund(string key, int amount)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(amount);
        ChangeBalance(key, amount);
    }

    internal int CountItem(string id) => Inventory.Recipes.Find(item => item.ID == id)?.Quantity ?? 0;

    /// <summary>
    /// Caps a gain at the highest int instead of wrapping around. The result may be negative, which
    /// the overload below uses to see how much the earned part lacks.
    /// </summary>
    private static int Add(int balance, int change) => (int)Math.Min((long)balance + change, int.MaxValue);

    /// <summary>What was earned is spent before what was bought.</summary>
    private static (int Earned, int Bought) Add(int earned, int bought, int change) =>
        (Math.Clamp(Add(earned, change), 0, int.MaxValue - bought), bought + Math.Min(0, Add(earned, change)));

    /// <summary>
    /// Doesn't check whether the balance covers a negative change; that is up to the caller.
    /// </summary>
    private void ChangeBalance(string key, int change)
    {
        switch (key)
        {
            // With 30 earned and 50 bought, a change of -40 leaves 0 and 40. A gain goes to the
            // earned part alone, capped so that both together still fit an int.
            case ItemKeys.Soft:
                (Stat.FreeSoftCurrency, Stat.PaidSoftCurrency) = Add(Stat.FreeSoftCurrency, Stat.PaidSoftCurrency, change);
                break;
            case ItemKeys.Premium:
                (Stat.PremiumCurrency, Stat.IAPCurrency) = Add(Stat.PremiumCurrency, Stat.IAPCurrency, change);
                break;
            case ItemKeys.PvpCurrency:
                Stat.PVPCurrency = Add(Stat.PVPCurrency, change);
                break;
            case ItemKeys.SiegePoints:
                Stat.SiegePoints = Add(Stat.SiegePoints, change);
                break;
            case ItemKeys.GuildCurrency:
                Stat.GuildCurrency = Add(Stat.GuildCurrency, change);
                break;
            case ItemKeys.RaidTickets:
                Stat.RaidTickets = Add(Stat.RaidTickets, change);
                break;
            case ItemKeys.SoulDust:
                Stat.SoulDust = Add(Stat.SoulDust, change);
                break;
            // A refill's key stands for the energy itself, since GrantItem passes it along with
            // the missing points.
            case ItemKeys.PveEnergy or ItemKeys.PveEnergyRefill:
                Stat.SetPVE(Stat.PVE.Add(change));
                break;
            case ItemKeys.PvpEnergy or ItemKeys.PvpEnergyRefill:
                Stat.SetPVP(Stat.PVP.Add(change));
                break;
            default:
                ChangeItem(key, change);
                break;
        }
    }

    /// <summary>
    /// An item has an entry only while its quantity isn't zero: the first gain adds the entry, and
    /// spending the last one removes it.
    /// </summary>
    private void ChangeItem(string id, int change)
    {
        var item = Inventory.Recipes.Find(item => item.ID == id);
        if (item == null)
            Inventory.Recipes.Add(item = new() { ID = id });
        item.Quantity = Add(item.Quantity, change);
        if (item.Quantity == 0)
            Inventory.Recipes.Remove(item);
    }
}
